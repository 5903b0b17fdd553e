import { Dimensions, PixelRatio, Platform } from 'react-native';
import { isTab } from '../../device';

const launchWindow = Dimensions.get('window');

export const ScreenWidth = launchWindow.width;
export const ScreenHeight = launchWindow.height;

/** A desktop browser is wider than any phone or tablet; past its peak the curve would make letters vanish. */
const fontFactor = Math.max(1, (ScreenWidth * (1.6 - 0.001 * ScreenWidth)) / 400);

/** A font size scaled to the width that the window had at launch. */
export const FontSize = (size: number | string): number => parseInt(String(size), 10) * fontFactor;

const wholePixels = (length: number) => Number(PixelRatio.roundToNearestPixel(length).toFixed(2));

export const Width = (percent: number | string): number => wholePixels((ScreenWidth * Number(percent)) / 100);
export const Height = (percent: number | string): number =>
  wholePixels((Dimensions.get('window').height * Number(percent)) / 100);

export const IS_IPHONE_X = Platform.OS === 'ios' && (ScreenHeight > 800 || ScreenWidth > 800);
export const isSmallDevice = (): boolean => ScreenHeight <= 736;

/** A tablet, whatever the size of its window. */
export const isTabFun = (): boolean => isTab();
