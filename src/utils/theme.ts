import { colors } from '#/utils/colors';
import { fonts } from '#/utils/fonts';

const ink = '#000000';
const regular = { fontFamily: fonts.MuliRegular, color: ink };
const bold = { fontFamily: fonts.MuliBold, color: ink };

/** Spacings, type and colours that screens are made of. */
export const theme = {
  space: { xs: 4, s: 8, m: 16, l: 24, xl: 32 },
  /** Between the blocks of a card, and beside a plate. */
  gap: 12,
  radius: { field: 10, card: 20, button: 24 },
  /** The smallest height of anything that takes a touch. */
  touch: 48,
  /** What lifts a card off the ground; nothing else has one. */
  shadow: '0 0 0 1px rgba(96, 64, 0, 0.07), 0 2px 10px rgba(96, 64, 0, 0.12)',
  text: {
    small: { ...regular, fontSize: 14, lineHeight: 20 },
    body: { ...regular, fontSize: 16, lineHeight: 24 },
    strong: { ...bold, fontSize: 16, lineHeight: 24 },
    large: { ...regular, fontSize: 18, lineHeight: 26 },
    name: { ...bold, fontSize: 18, lineHeight: 24 },
    heading: { ...bold, fontSize: 20, lineHeight: 28 },
    title: { ...bold, fontSize: 24, lineHeight: 32 },
    number: { ...bold, fontSize: 32, lineHeight: 36 },
  },
  colors: {
    /** Cards lie on the ground; words and fields on white. */
    ground: '#FAF6EE',
    white: '#FFFFFF',
    ink,
    muted: colors.darkGrey,
    line: colors.dividerGrey,
    /** With muted words: taken, locked or off. */
    grey: colors.backgroundbutton,
    done: '#1F8012',
    open: colors.fireBush,
    bad: colors.red_black,
    pressed: '#00000014',
    cover: '#00000080',
  },
};
