/** The app's widgets by name. */
export { Avatar } from './Avatar';
export { Badge } from './Badge';
export { bottomSheetStyles } from './bottomSheetStyles';
export { type BannerOptions, showMessage } from './banner';
export { Button, type ButtonProps } from './Button';
export { CachedImage, type CachedImageProps } from './CachedImage';
export { Checkbox } from './Checkbox';
export { actionSheet, type AlertButton, alertDialog, confirm, toast } from './dialogs';
export * from './dimensions';
export { Icon, IconFontAwesome, type IconName, IonIcon } from './icons';
export { images } from './images';
export { WebView } from './LazyWebView';
export { LoadFailed } from './LoadFailed';
export { Loader, Loadercomponent, LoadingImage } from './loaders';
export { MenuRow } from './MenuRow';
export { Modal } from './Modal';
export { ModalLayer } from './ModalLayer';
export { OverlayHost } from './OverlayHost';
export { Commonloaderwithmsgcomponent, Loaderwithmsgcomponent, ResultModal } from './ResultModal';
export {
  Header,
  type HeaderAction,
  IconButton,
  MenuButton,
  ScreenHeader,
  type ScreenHeaderProps,
} from './ScreenHeader';
export { Text } from './Text';
export { TitledField } from './TitledField';
export { TextInput, TextInputMultiline, type TextInputProps } from './TextInput';
export * from './textStyles';
export * from './tokens';
export { useAppFonts } from './useAppFonts';
export { type Chip, ChipRow } from './ChipRow';
export {
  DatePicker,
  DatePickerComponent,
  DatePickerComponentWithPlaceHolder,
  TimePicker,
  TimePickerComponent,
  TimePickerComponentWithPlaceHolder,
} from './dateFields';
export { DateTimeField, type DateTimeFieldProps } from './DateTimeField';
export { Filterbuttons } from './Filterbuttons';
export { OptionMenu } from './OptionMenu';
export { FieldRow, ListItem, PickerField, PickerList } from './PickerField';
export { SearchBar } from './SearchBar';
export { SelectSingleItemModal } from './SelectSingleItemModal';
export { Sheet } from './Sheet';
export { ErrorMessage } from './ErrorMessage';
export { Errormessagescomponent } from './Errormessagescomponent';
export type { Mentionable } from './mentions';
export { MentionTextInput, type MentionTextInputProps } from './MentionTextInput';
export { PersonTitle } from './PersonTitle';
export { PagedList, type PagedListProps } from './PagedList';
export { ShimmerLoading, ShimmerMedicine } from './Shimmer';
export { SwipeRow } from './SwipeRow';
export type { SwipeAction } from './swipeRowProps';
export { Button as ThemedButton } from './ThemedButton';
export { type TimeSpan, TimerComponent } from './TimerComponent';
export { Image, View } from 'react-native';
