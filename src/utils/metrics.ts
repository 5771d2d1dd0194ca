import { Dimensions, Platform, StatusBar } from 'react-native';

/** On a wide browser window the app keeps a phone's width. */
export const MAX_WIDTH = 480;

const window = Dimensions.get('window');
const width = Math.min(window.width, MAX_WIDTH);
const statusBar = StatusBar.currentHeight ?? 0;

export const metrics = {
  isIOS: Platform.OS === 'ios',
  headerPadding: statusBar,
  headerHeight: 56 + statusBar,
};

export const HEIGHT_BUTTON = 60;
export const MARGIN_HORIZONTAL_BUTTON = 16;
export const FONTSIZE_BUTTON_TEXT = 20;
export const BORDER_WIDTH_BUTTON = 3;

/** Scale a size of the design, drawn on a screen of 375 by 812, to this screen. */
export const horizontalScale = (size: number) => (width / 375) * size;
export const verticalScale = (size: number) => (window.height / 812) * size;
export const moderateScale = (size: number, factor = 0.5) => size + (horizontalScale(size) - size) * factor;
