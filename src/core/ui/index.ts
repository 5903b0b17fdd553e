/** The app's widgets by name. */
export { AuthorPhoto } from './basics/AuthorPhoto';
export { Avatar } from './basics/Avatar';
export { Badge } from './basics/Badge';
export { bottomSheetStyles } from './theme/bottomSheetStyles';
export { showMessage } from './over/banner';
export { Button, type ButtonProps } from './basics/Button';
export { CachedImage, type CachedImageProps } from './basics/CachedImage';
export { Attachments } from './fields/Attachments';
export { LettersLeft } from './fields/LettersLeft';
export { Checkbox } from './fields/Checkbox';
export { actionSheet, type AlertButton, alertDialog, confirm, forgetAlerts, isAlertOpen, toast } from './over/dialogs';
export * from './theme/dimensions';
export { type FontAwesomeName, Icon, IconFontAwesome, type IconName, IonIcon } from './theme/icons';
export { images } from './theme/images';
export {
  BodyMap,
  HtmlOrTextRenderer,
  loadHtmlCleaner,
  PdfPages,
  Richtextviewercomponent,
  SignaturePad,
  Video,
  WebView,
} from './onDemandWidgets';
export type { SignaturePadHandle } from './fields/SignaturePad';
export { BottomArea, BottomBar } from './page/BottomBar';
export { Cardforerror } from './page/Cardforerror';
export { LoadFailed } from './page/LoadFailed';
export { LongWait } from './basics/LongWait';
export { Loader, Loadercomponent, LoadingImage } from './basics/loaders';
export { MenuRow } from './lists/MenuRow';
export { Modal } from './over/Modal';
export { ModalLayer } from './over/ModalLayer';
export { OverlayHost } from './over/OverlayHost';
export { PictureViewer, ViewablePicture } from './over/PictureViewer';
export { Commonloaderwithmsgcomponent, Loaderwithmsgcomponent, PlaceLine, ResultModal } from './over/ResultModal';
export {
  Header,
  type HeaderAction,
  IconButton,
  MenuButton,
  ScreenHeader,
  type ScreenHeaderProps,
} from './page/ScreenHeader';
export { isWords, Text } from './basics/Text';
export { Field, type FieldProps, fieldStyles } from './fields/Field';
export { KeyboardArea } from './page/KeyboardArea';
export { FormPage, type FormPageHandle } from './page/FormPage';
export { ProgressBar } from './basics/ProgressBar';
export { TextInput, TextInputMultiline, type TextInputProps } from './fields/TextInput';
export * from './theme/textStyles';
export * from './theme/tokens';
export { useAppFonts } from './theme/useAppFonts';
export { type Chip, ChipRow } from './lists/ChipRow';
export {
  DatePicker,
  DatePickerComponent,
  DatePickerComponentWithPlaceHolder,
  TimePicker,
  TimePickerComponent,
  TimePickerComponentWithPlaceHolder,
} from './fields/dateFields';
export { DateAndTime } from './fields/DateAndTime';
export { DateTimeField, type DateTimeFieldProps } from './fields/DateTimeField';
export { Filterbuttons } from './page/Filterbuttons';
export { FloatingButton } from './over/FloatingButton';
export { OptionMenu } from './over/OptionMenu';
export { ListField, type ListFieldProps, type ListKind } from './fields/ListField';
export { PickedChips, ScrolledChips } from './fields/PickedChips';
export { FieldRow, ListItem, PickerField, PickerSheet, RequiredNote } from './fields/PickerField';
export { SearchBar } from './fields/SearchBar';
export { SearchLine } from './fields/SearchLine';
export { SelectSingleItemModal } from './fields/SelectSingleItemModal';
export { SelectStaffFeild } from './fields/SelectStaffFeild';
export { SelectList, toggled } from './lists/SelectList';
export { Sheet } from './over/Sheet';
export { ErrorMessage } from './page/ErrorMessage';
export { Errormessagescomponent } from './page/Errormessagescomponent';
export type { Mentionable } from './fields/mentions';
export { MentionTextInput, type MentionTextInputProps } from './fields/MentionTextInput';
export { PersonTitle } from './page/PersonTitle';
export { type EmptyList, PagedList, type PagedListProps } from './lists/PagedList';
export { FiltersNote } from './lists/FiltersNote';
export { TabBar } from './lists/TabBar';
export { Tabs } from './lists/Tabs';
export { ShimmerLoading, ShimmerMedicine } from './basics/Shimmer';
export { SwipeRow } from './lists/SwipeRow';
export type { SwipeAction } from './lists/swipeRowProps';
export { Button as ThemedButton } from './basics/ThemedButton';
export { type TimeSpan, TimerComponent } from './fields/TimerComponent';
export { Image, View } from 'react-native';
export { DrawingGuard } from './page/DrawingGuard';
export { Card, CardButton, Chips, Fact, FactRow, NoInformation, Rule, Unknown } from './page/Facts';
export { NotAllLoaded } from './page/NotAllLoaded';
export { MentionBox } from './page/MentionBox';
export { NotificationsButton } from './page/NotificationsButton';
export { SigningPage } from './page/SigningPage';
export { Tile, TileGrid } from './page/Tile';
export { type Comment, CommentBox, CommentThread } from './page/CommentThread';
export { type StoredDocument, StoredDocuments } from './page/StoredDocuments';
export { Pager } from './lists/Pager';
export { StaffCard } from './over/StaffCard';
