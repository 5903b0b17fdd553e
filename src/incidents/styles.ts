/** The common look of the report forms, by the names that all families of reports use. */
import { Dimensions, StyleSheet } from 'react-native';
import { fonts } from '../core/ui';

/**
 * Besides the screens, the tags of chosen names and the check box container are painted with it,
 * so a new value changes those too.
 */
const page = '#f4f8fd';
/**
 * Colours the search icon, the headings and the header icons. The blues of the step and action
 * buttons are written out where they stand and don't follow it.
 */
const blue = '#2164c4';
/**
 * Ties the picker's confirm text to the filter buttons: one is filled with it, the other uses it
 * for border and text on white. The save button has a green of its own.
 */
const green = '#0cae41';
/**
 * Reaches the styles only through `box`. Separators and other borders name their own greys, so a
 * change here touches just the framed fields.
 */
const line = '#c8c8c8';

/**
 * `as const` keeps 'row' and 'center' as literal types. Widened to plain strings, they would no
 * longer fit the style types that `StyleSheet.create` accepts.
 */
const row = { flexDirection: 'row', alignItems: 'center' } as const;
/**
 * Pushes the first child to the left edge and the last to the right, with the free space between.
 * It holds everything from `row`, so a style that spreads `ends` needs no direction of its own.
 */
const ends = { ...row, justifyContent: 'space-between' } as const;
/**
 * For tags of unknown number: those that no longer fit go on to the next line instead of running
 * out of the field.
 */
const wrap = { ...row, flexWrap: 'wrap' } as const;
/**
 * Sets no direction. In React Native's default column `alignItems` centres across and
 * `justifyContent` down; spread together with `row`, the two would swap their axes.
 */
const centred = { alignItems: 'center', justifyContent: 'center' } as const;
/**
 * Spread last in `dropdownBtn`, `searchBar` and `proListItem`. It names only the bottom border, so
 * the other three sides stay without a line.
 */
const ruled = { borderBottomWidth: 1, borderBottomColor: '#eeeeee' } as const;
/**
 * The base of `opener` and `typed`, and thus of nearly all fields. A change of border, radius or
 * background here shows in text inputs, pickers and the medication list alike.
 */
const box = { borderWidth: 1, borderColor: line, borderRadius: 3, backgroundColor: '#ffffff' } as const;
/**
 * Shares its full width and padding of 15 with `typed`, so that a field that opens a picker lines
 * up with one that is typed in. `ends` puts the text left and the arrow right.
 */
const opener = { ...box, ...ends, width: '100%', padding: 15 } as const;
/**
 * Sets no height, because each input adds its own, from 50 to 140. What follows the spread wins:
 * `inputResponseDetailOrder` ends up 60% wide, not 100%.
 */
const typed = { ...box, width: '100%', padding: 15, fontSize: 16, color: '#000000' } as const;
/**
 * The radius must stay half of the side, 25 of 50, or the circle turns into a rounded square. Two
 * other numbers depend on the size: `numberLineTextActive` has a `lineHeight` of 44, which is 50
 * less two borders of 3, and `numberInitial` moves up by 28, which puts the middle of the circles,
 * at 25, on the line of height 7 that then covers 21 to 28.
 */
const circle = { width: 50, height: 50, borderRadius: 25, ...centred } as const;
/**
 * Leaves the colour out, since the next button adds white and the back button black.
 */
const title = { fontSize: 18, textAlign: 'center' } as const;
/**
 * Two of them take 92% of the row, and `ends` in `tabContentView` leaves the other 8% as the gap.
 * The plain and the blue variant differ only in background, so switching between them moves
 * nothing.
 */
const choice = { width: '46%', padding: 12, borderRadius: 5, ...centred } as const;
/**
 * Two side by side take 98% and leave 2% between them. `backfilterBtn` overrides the width with
 * 15% and has to do so after the spread, or 49% would win.
 */
const barButton = { width: '49%', padding: 12, borderRadius: 3, ...centred } as const;
/**
 * Parent and child rows share the same padding. Only the parent adds the ruled line, and the
 * child's indentation comes from `childText`, not from the row.
 */
const treeRow = { ...row, paddingVertical: 12, paddingHorizontal: 10 } as const;

/**
 * Within an entry the order of keys matters: a spread placed after a key overwrites it, so own
 * values mostly follow the shared pieces. The width of `scrollableModalPrograms` is read from the
 * window once, when this module is loaded.
 */
export const styles = StyleSheet.create({
  // Fields and their texts
  formField: { marginHorizontal: 20, marginTop: 30, marginBottom: 0 },
  formFieldTextWrap: { marginTop: 10, marginBottom: 0 },
  formFieldDetailWrap: {
    marginHorizontal: 15,
    marginTop: 15,
    paddingBottom: 15,
    borderBottomWidth: 1,
    borderBottomColor: '#cccccc',
  },
  formFieldDetail: ends,
  formLabel: { fontFamily: fonts.medium, fontSize: 18, lineHeight: 22, marginBottom: 5, color: '#000000' },
  label: { fontSize: 16, color: '#333333' },
  value: { fontFamily: fonts.regular, fontSize: 16, marginTop: 2 },
  section: { marginVertical: 10 },
  requiredText: { color: '#d63384' },
  errorMessage: { marginTop: 3, lineHeight: 20, color: '#d63384' },
  addressnoti: { fontStyle: 'italic', fontSize: 12, textAlign: 'right', color: '#9FADB8' },
  containerforchecbox: { ...row, marginVertical: 10 },
  radioGroup: { ...row, marginBottom: 12 },

  // Inputs
  textarea: { ...typed, height: 80 },
  textareaPersonStatus: { ...typed, height: 140 },
  textareaNumber: { ...typed, height: 50 },
  inputResponseDetail: { ...typed, height: 55 },
  inputResponseDetailOrder: { ...typed, width: '60%' },
  commentTextArea: { ...box, width: '98%', height: 100, padding: 10, marginBottom: 20 },
  commentText: { marginTop: 15, fontSize: 22, fontWeight: '500', color: '#000000' },
  DatePickerItem: { ...box, padding: 5 },
  DatePickerItemDetailed: { ...box, padding: 5, marginVertical: 3, alignItems: 'flex-start' },

  // Fields that open a picker, and the picker's sheet
  formOption: opener,
  fieldIcon: { fontSize: 20 },
  assignBtn: opener,
  assignBtnTxt: { color: '#cccccc' },
  optionArrow: { fontSize: 20 },
  selectedOption: { ...wrap, width: '90%' },
  selectedName: { margin: 2, paddingVertical: 4, paddingHorizontal: 8, borderRadius: 3, backgroundColor: page },
  bottomModalProgram: { height: '50%', minHeight: 250, marginTop: 50 },
  scrollableModalPrograms: { width: Dimensions.get('window').width, backgroundColor: '#ffffff' },
  dropdownBtn: { ...ends, padding: 15, ...ruled },
  cancel: { fontSize: 14, color: '#000000' },
  confirm: { fontSize: 14, color: green },
  confirmClose: { fontSize: 14, color: '#d32f2f' },
  scrollModalProgram: { minHeight: 200, maxHeight: 350 },
  searchBar: { ...ends, padding: 10, ...ruled },
  inputBoxSearch: { ...box, width: '88%', padding: 10 },
  searchIcon: { fontSize: 30, color: blue },
  proListItem: { ...treeRow, ...ruled },
  proListItemChild: treeRow,
  childText: { marginLeft: 20 },
  dotsIcon: { fontSize: 16 },
  proListTxtNonSelective: { color: '#999999' },
  loaderBottom: { marginBottom: 60 },

  // The steps of a form
  numberWraps: { marginTop: 25, marginHorizontal: 20, marginBottom: 10 },
  lineUnderNumbers: { width: '80%', height: 7, marginTop: 20, marginLeft: 48, backgroundColor: '#cccccc' },
  numberInitial: { ...ends, marginTop: -28 },
  numberLineWrapper: { ...circle, backgroundColor: '#D0CFCF' },
  numberLineWrapperCompleted: { ...circle, backgroundColor: '#38B356' },
  numberLineTextInactive: { fontSize: 22, fontWeight: 'bold', color: '#ffffff' },
  numberLineTextActive: {
    ...circle,
    borderWidth: 3,
    borderColor: '#4E9FFE',
    backgroundColor: '#ffffff',
    fontSize: 20,
    lineHeight: 44,
    fontWeight: 'bold',
    textAlign: 'center',
    color: '#4E9FFE',
  },

  // Headers and screens
  headerstyle: { height: 60, paddingRight: 15, backgroundColor: '#ffffff', boxShadow: '0px 1px 4px rgba(0,0,0,0.12)' },
  topHeading: { marginTop: 5, fontSize: 26, color: blue },
  headericon: { marginTop: 7, fontSize: 32, color: blue },
  barsicon: { fontSize: 22, color: '#000000' },
  bellicons: { fontSize: 22, color: '#F6501C' },
  container: { flex: 1, backgroundColor: page },
  signContainer: { flex: 1, backgroundColor: page },
  containerSv: { flex: 1, backgroundColor: page },
  containerSupervisor: { flex: 1, backgroundColor: '#ffffff' },
  containerUpload: { flex: 1, backgroundColor: '#ffffff' },
  robotoFont: { fontFamily: 'Roboto' },

  // Buttons of the steps and saves
  buttonWrap: { ...row, marginTop: 16, marginBottom: 14 },
  secondThirdStepWrap: { ...row, justifyContent: 'space-evenly' },
  nextButton: { width: '40%', borderRadius: 5, alignSelf: 'center', backgroundColor: '#1486DF' },
  nextButtonText: { ...title, color: '#ffffff' },
  backButton: {
    ...centred,
    width: '40%',
    height: 42,
    alignSelf: 'flex-start',
    borderWidth: 1,
    borderColor: '#CFD4D8',
    borderRadius: 5,
    backgroundColor: '#ffffff',
  },
  backButtonText: { ...title, color: '#000000' },
  saveButton: { ...centred, minWidth: '40%', height: 42, borderRadius: 5, backgroundColor: '#38B356' },
  saveAsPrivateButton: { ...centred, width: '90%', alignSelf: 'center', borderRadius: 5, backgroundColor: '#32AC8D' },

  // Supervisor's action
  topContent: { marginTop: 30, fontSize: 18, fontWeight: '500' },
  tabContentView: ends,
  actionBtn: { ...choice, backgroundColor: '#D7D8E2' },
  actionBtnBlue: { ...choice, backgroundColor: '#217FD7' },
  actionBtnTxt: { fontSize: 16, textAlign: 'center' },
  actionBtnTxtBlue: { fontSize: 16, textAlign: 'center', color: '#ffffff' },
  actionBottom: { paddingHorizontal: 10 },

  // Signatures and documents
  signatureBox: { ...ends, marginTop: 20, borderTopWidth: 1, borderTopColor: '#cccccc' },
  signatureBoxTxt: { width: '100%', textAlign: 'center' },
  signatureBoxTxtTouch: { width: '100%', fontSize: 15, textAlign: 'center', color: '#222222' },
  signDocRow: { ...ends, padding: 10, ...ruled },
  signImg: { width: 60, height: 20 },
  signDocBox: { height: '50%', margin: 15 },
  titleStyle: { fontSize: 20, textAlign: 'center' },
  signature: { flex: 1, borderWidth: 1, borderColor: '#000033' },
  signaturePanel: { paddingHorizontal: 10 },
  buttonStyle: { ...centred, height: 50, margin: 10, backgroundColor: '#eeeeee' },
  chosseFilebox: { ...centred, width: '98%', padding: 15, borderRadius: 5, backgroundColor: '#D7D8E2' },
  chosseFileTxt: { width: '50%', textAlign: 'center', backgroundColor: '#FBFBFB' },
  filesNamePanel: wrap,
  filesNameField: { ...ends, margin: 4, padding: 10, borderRadius: 20, backgroundColor: '#F2F2F2' },
  filesNameTxt: { marginRight: 10 },

  // The bar at the bottom
  applayFilter: { ...ends, position: 'absolute', bottom: 0, width: '100%', padding: 10, backgroundColor: '#ffffff' },
  filterBtn: { ...barButton, backgroundColor: green },
  filterBtnTxt: { fontSize: 18, color: '#ffffff' },
  resetfilterBtn: { ...barButton, borderWidth: 1, borderColor: green, backgroundColor: '#ffffff' },
  resetfilterBtnTxt: { fontSize: 18, color: green },
  backfilterBtn: { ...barButton, width: '15%', borderWidth: 1, borderColor: '#3b3b41', backgroundColor: '#ffffff' },
  backArrow: { fontSize: 25, color: '#3b3b41' },

  // Check boxes and medication
  checkboxcontainter: { padding: 0, borderWidth: 0, backgroundColor: page },
  checkBoxStyleOrder: { fontSize: 20, fontWeight: 'bold', color: '#5D9CEC' },
  checkboxContainer: { ...centred, marginRight: 4 },
  checkbox: { width: 12, height: 12, backgroundColor: 'transparent' },
  checkboxChecked: { backgroundColor: '#007AFF' },
  medicationContainer: { ...box, width: '100%' },
  medicationList: { ...ends, padding: 10, borderBottomWidth: 1, borderBottomColor: '#cccccc' },
  iconClear: { fontSize: 20, color: '#d32f2f' },
});
/**
 * The same object as the named export, so both ways of importing give identical styles.
 */
export default styles;
