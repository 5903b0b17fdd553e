/*
 * Lists the people who were checked out, one PersonLine each, with stream, check-in and check-out.
 * AttendanceList carries the screen; this class supplies the title, the words, the load and the
 * look of a row. Nothing can be ticked or changed from a row here.
 */
import { StyleSheet } from 'react-native';
import { tidyText } from '../core/names';
import { colors, Text } from '../core/ui';
import { AttendanceList } from './AttendanceList';
import type { AttendanceFilters, FilterKind } from './filters';
import { PersonLine } from './PersonLine';
import { placeLine } from './places';
import type { AttendanceResidentRow } from './types';

/** Who has left, with where and when they came and went. */
export default class ManageCheckedOut extends AttendanceList {
  override startState() {
    return this.attendanceState();
  }
  /**
   * The base class's own componentDidMount is not called, so whatever this screen has to load must
   * be started here.
   */
  override componentDidMount() {
    void this.getAttendanceScan();
    void this.getSavedLocation();
  }

  selectWorkingLocation(filters: AttendanceFilters) {
    void this.checkedOutlistResidentsAgainstPrograms(filters, 'checkout');
  }
  /**
   * Only the funding stream has a wording of its own: it gives "fStream?", while "program" gives
   * "program?".
   */
  protected override removalWords(kind: FilterKind) {
    return kind === 'funding stream' ? 'fStream?' : `${kind}?`;
  }

  protected title() {
    return 'Summary';
  }
  protected showMsg() {
    return `No ${this.resLabel(1)} Checked Out`;
  }
  protected dataRander(row: AttendanceResidentRow) {
    return (
      <PersonLine name={row.name} imagePath={row.imagePath} photoSize={70}>
        <Line text={tidyText(row.fsTitle)} />
        <Line text={placeLine('Checkin', row.checkedInGeoLocation, row.checkInTime)} color="#229031" />
        <Line text={placeLine('Checkout', row.checkedOutGeoLocation, row.checkOutTime)} color="#cd3518" />
      </PersonLine>
    );
  }
}

/**
 * An empty text takes no room. A long place shrinks and may run over two lines.
 */
const Line = ({ text, color = colors.textSoft }: { text: string; color?: string }) =>
  text ? (
    <Text adjustsFontSizeToFit numberOfLines={2} style={[styles.line, { color }]}>
      {text}
    </Text>
  ) : null;

const styles = StyleSheet.create({ line: { fontSize: 12, lineHeight: 17 } });
