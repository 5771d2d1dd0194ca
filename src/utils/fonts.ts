/** The families as the app carries them. */
export const fonts = {
  MuliBold: 'Mulish_700Bold',
  MuliRegular: 'Mulish_400Regular',
};
