import { StyleSheet } from 'react-native';
import { ScreenHeight, ScreenWidth } from './dimensions';
import { textFont } from './textStyles';
import { colors, palette } from './tokens';

/** The look of sheets that lay out their own rows. */
export const bottomSheetStyles = StyleSheet.create({
  modal: { margin: 0, justifyContent: 'flex-end' },
  modalView: {
    height: ScreenHeight * 0.52,
    borderTopLeftRadius: 8,
    borderTopRightRadius: 8,
    backgroundColor: palette.white,
  },
  reactionView: {
    width: 58,
    height: 4,
    marginTop: 20,
    alignSelf: 'center',
    borderRadius: 2,
    backgroundColor: colors.borderStrong,
  },
  scrollableModalPrograms: { width: ScreenWidth, marginTop: 50, backgroundColor: palette.white },
  dropdownBtn: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    padding: 15,
    borderBottomWidth: 1,
    borderColor: colors.border,
  },
  cancel: { ...textFont, fontSize: 17, color: palette.black },
  confirm: { fontSize: 14, color: colors.success },
  scrollModalProgram: { minHeight: 200, maxHeight: 350 },
  scrollview: { flex: 1, width: '100%' },
  titleStyle: { fontSize: 16, color: palette.black },
  listItem: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  emptyViewStyle: { alignItems: 'center', top: '25%' },
  selectBoxView: { height: 50, justifyContent: 'center', borderRadius: 5, backgroundColor: palette.white },
  formOption: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    backgroundColor: palette.white,
  },
  dateText: { marginLeft: 10, fontSize: 16 },
  textInputStyle: { padding: 10, borderWidth: 1, borderColor: colors.border, borderRadius: 5 },
  timeDateView: { flexDirection: 'row', justifyContent: 'space-between' },
  btnView: { flexDirection: 'row', justifyContent: 'space-between', marginTop: 'auto', marginBottom: 20 },
  placeholder: { flex: 1 },
});
