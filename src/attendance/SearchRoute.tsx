import type { ScreenProps } from '../base/screenBase';
import { ScannedResidents } from './ScannedResidents';
import { SearchResident } from './SearchResident';

/** Check-in from a list: people found by name, or those scanned in without a funding stream. */
export default function SearchRoute(props: ScreenProps<{ isScanned?: boolean }>) {
  return props.route.params?.isScanned ? <ScannedResidents {...props} /> : <SearchResident {...props} />;
}
