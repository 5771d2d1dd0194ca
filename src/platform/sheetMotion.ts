/** How a sheet comes into sight. */
export const sheetMotion: 'slide' | 'fade' = 'slide';
