/** The text styles of the attendance screens: headings keep their size on every phone, and the filter bar stands higher. */
import { StyleSheet } from 'react-native';
import { commonstyles as sharedStyles, Headingstyle as sharedHeadings, mediumTextFont, textFont } from '../core/ui';

export { boldTextFont, defaultFont, Empty, mediumFont, mediumTextFont, textFont, utilStyle } from '../core/ui';

export const Headingstyle = {
  ...sharedHeadings,
  h4: { ...mediumTextFont, fontSize: 16 },
  h5: { ...textFont, fontSize: 14 },
} as const;

export const commonstyles = StyleSheet.create({
  ...sharedStyles,
  applayFilter: {
    position: 'absolute',
    bottom: 20,
    width: '100%',
    flexDirection: 'row',
    justifyContent: 'space-between',
    padding: 20,
  },
  filterBtn: { width: '48%', backgroundColor: '#217FD7', borderRadius: 5 },
  resetfilterBtn: { width: '48%', backgroundColor: '#ffffff', borderWidth: 1, borderColor: '#ffffff', borderRadius: 5 },
});
