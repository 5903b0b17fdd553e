import { ScreenHeader, type ScreenHeaderProps } from '../../core/ui';

/** The header of the transportation log's screens: all of them open the menu. */
export const HeaderMileageLog = (props: ScreenHeaderProps) => <ScreenHeader left="drawer" {...props} />;
