/*
 * Builds font pieces, headings, shadows and a few shared screen styles from the theme's tokens.
 * The font objects come before the headings, which spread them. Everything is worked out once,
 * when the module loads, so a window resized later changes nothing here.
 */
import { StyleSheet } from 'react-native';
import { FontSize } from './dimensions';
import { colors, fonts, palette, radius } from './tokens';

export const defaultFont = fonts.regular;
export const mediumFont = fonts.medium;

/**
 * These carry a family and no size, so they can be spread into a style without touching its
 * fontSize.
 */
export const textFont = { fontFamily: fonts.regular } as const;
export const mediumTextFont = { fontFamily: fonts.medium } as const;
export const boldTextFont = { fontFamily: fonts.bold } as const;

/**
 * Only h4 and h5 grow with the launch width. At 400 the factor is 400 * (1.6 - 0.4) / 400 = 1.2,
 * which makes them 15.6 and 13.2.
 */
export const Headingstyle = {
  h1: { ...boldTextFont, fontSize: 28 },
  h2: { ...mediumTextFont, fontSize: 24 },
  h3: { ...mediumTextFont, fontSize: 18 },
  h4: { ...textFont, fontSize: FontSize(13) },
  h5: { ...textFont, fontSize: FontSize(11) },
} as const;

/**
 * Android takes the depth from elevation and iOS from the other shadow fields, so a change of
 * depth has to touch both.
 */
export const utilStyle = StyleSheet.create({
  shadow: {
    shadowColor: 'rgba(127,136,144,.3)',
    shadowOffset: { width: 0, height: 3 },
    shadowRadius: 3,
    shadowOpacity: 0.5,
    elevation: 1,
  },
  shadow4: {
    shadowColor: palette.black,
    shadowOffset: { width: 0, height: 4 },
    shadowRadius: 5.62,
    shadowOpacity: 0.19,
    elevation: 3,
  },
});

/** The cover of an empty screen. */
export const Empty = StyleSheet.create({
  coverfill: {
    ...StyleSheet.absoluteFill,
    zIndex: 99,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: palette.white,
  },
  cover: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: palette.white },
  image: { width: 250, height: 250 },
});

/** The bar at the bottom of the filter screens. */
export const commonstyles = StyleSheet.create({
  applayFilter: {
    position: 'absolute',
    bottom: 4,
    width: '100%',
    flexDirection: 'row',
    justifyContent: 'space-evenly',
  },
  backfilterBtn: {
    width: '15%',
    backgroundColor: palette.white,
    borderWidth: 1,
    borderColor: colors.borderStrong,
    borderRadius: radius.md,
  },
  backArrow: { fontSize: 25, color: colors.text },
  resetfilterBtn: {
    width: '39%',
    backgroundColor: palette.white,
    borderWidth: 1,
    borderColor: colors.success,
    borderRadius: radius.md,
  },
  resetfilterBtnTxt: { fontSize: 18, color: colors.text },
  filterBtn: { width: '39%', backgroundColor: colors.accent, borderRadius: radius.md },
  filterBtnTxt: { fontSize: 18, color: palette.white },
});
