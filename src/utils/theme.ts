import { colors } from '#/utils/colors';
import { fonts } from '#/utils/fonts';

/** Spacings, type and colours that screens are made of. */
export const theme = {
  space: { xs: 4, s: 8, m: 16, l: 24, xl: 32 },
  radius: { small: 8, card: 16, pill: 30 },
  /** The smallest height of anything that takes a touch. */
  touch: 48,
  text: {
    small: { fontFamily: fonts.MuliRegular, fontSize: 14, lineHeight: 20, color: colors.black },
    body: { fontFamily: fonts.MuliRegular, fontSize: 16, lineHeight: 24, color: colors.black },
    large: { fontFamily: fonts.MuliRegular, fontSize: 18, lineHeight: 26, color: colors.black },
    heading: { fontFamily: fonts.MuliBold, fontSize: 20, lineHeight: 28, color: colors.black },
    title: { fontFamily: fonts.MuliBold, fontSize: 24, lineHeight: 32, color: colors.black },
  },
  colors: {
    muted: colors.darkGrey,
    border: colors.dividerGrey,
    surface: colors.whisperBlue,
    pressed: '#00000014',
    cover: '#00000080',
    error: '#C4230F',
    success: '#1F7A1F',
    link: '#1F4D93',
  },
};
