/*
 * Shows a filed report with nothing to edit. Two loads start side by side on mounting: the report
 * itself, and what surrounds it, namely settings, programs and users. The content is drawn from
 * the report, and names and optional cards fill in as the rest reaches the state. The two fail and
 * are retried separately, so a lost list of users doesn't hide the report.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { isEmpty, sameId } from '../../../core/helpers';
import type { SkinPoint } from '../../../core/skin/skinPoints';
import {
  Badge,
  ThemedButton,
  Card,
  Chips,
  colors,
  Fact,
  layout,
  NotAllLoaded,
  spacing,
  Text,
  type,
} from '../../../core/ui';
import { STAFF_OPTIONS } from '../../form/record';
import { getStaffByID } from '../../reportLists';
import { LongText } from '../../review/LongText';
import { RadioButtonGroup } from '../../review/RadioButtonGroup';
import type { IowaReportDetail } from '../detail';
import { getUsers, isDone } from '../sections';
import { notificationOf } from './answers';
import { getFormattedTypes, isValidDateTime, programName } from './communication';
import { NURSE_NOTIFICATION_TYPE_ID, SUPERVISOR_NOTIFICATION_TYPE_ID } from './constants';
import { DayAndTime, LongFact, NotificationFact } from './facts';
import { MedicationTable } from './MedicationTable';
import { LoadedReport } from './LoadedReport';
import { ReportHeader } from './ReportHeader';
import { SectionScreen } from './SectionScreen';

interface State {
  /**
   * Undefined until the report has been loaded.
   */
  data?: IowaReportDetail;
  isLost: boolean;
  /**
   * Undefined until the users have been loaded; until then the ids of staff can't be turned into
   * names.
   */
  staff?: { id: number; text: string }[];
  isStaffLost: boolean;
  /**
   * Kept beside `data` because the body map can replace the points while the report stays as
   * loaded.
   */
  skinPoints: SkinPoint[];
}

/** A report as it was filed, only to be read. */
export default class IncidentCommunication extends SectionScreen<State> {
  override startState() {
    return { isLost: false, isStaffLost: false, skinPoints: [] };
  }
  override componentDidMount() {
    // Not awaited, so the look-ups don't have to wait for the report.
    void this.getIRDetails();
    this.loadAround();
  }
  async getIRDetails(): Promise<void> {
    // Also runs as the retry, so the earlier failure is taken back before asking again.
    this.setState({ isLost: false });
    const data = await this.wholeReport();
    if (!data) return this.setState({ isLost: true });
    // Set together with the report, so no drawing pairs a new report with old points. Loading
    // again replaces what the body map handed back.
    this.setState({ data, skinPoints: data.woundDetailArray ?? [] });
  }
  /** What turns the report's ids into names, and tells what the agency uses. */
  loadAround(): void {
    // The three requests don't wait for one another. A retry repeats them all, even if only one of
    // them failed.
    void this.getFacilitySettings();
    void this.locationsAttendanceApi(this.loginUserInfo.loginId);
    void this.getUsersFunc();
  }
  async getUsersFunc(): Promise<void> {
    const users = await getUsers();
    // A failure leaves the staff loaded earlier in place and only raises the flag; a later success
    // takes the flag back.
    this.setState(isDone(users) ? { staff: users.data, isStaffLost: false } : { isStaffLost: true });
  }
  /** The body map hands back what it was given. */
  updateSkinPoints(skinPoints: SkinPoint[]): void {
    this.setState({ skinPoints });
  }

  override render() {
    const { data, isLost } = this.state;
    return (
      <View style={layout.screen}>
        <ReportHeader title="Incident Communication" report={{}} onBack={this.prevScreen} />
        <LoadedReport report={data} isLost={isLost} onRetry={this.getIRDetails} draw={this.content} />
      </View>
    );
  }

  private content(data: IowaReportDetail): ReactNode {
    const { isIcf } = this.variant;
    // These may not have arrived at the first drawing. The programs fall back to an empty list,
    // and without settings `Number(undefined)` is NaN, which isn't above 0, so the skin
    // observation stays hidden until the settings are there.
    const { notLoaded, isStaffLost, staff, locationsDataSource = [], skinPoints, facilitySettings } = this.state;
    const { incidentDate, reportedDate, otherLocation, address, medicationResponses } = data;
    // If no name comes out of this, the place is left out below.
    const place = programName(locationsDataSource, data.locationId);
    const types = getFormattedTypes(data.incidentTypesDetail);
    // The answer holds an id of no fixed type, so it is compared with `sameId`. Until the staff
    // has loaded, or if nobody matches, the result is undefined and the fact isn't drawn. It is
    // shown for HCBS reports only.
    const responsible = staff?.find(({ id }) => sameId(id, data.additionalInfo?.staffResponsible as string));
    // One string holds both the day and the time. If it isn't a valid date with a time, null is
    // passed for the time and the date is still handed on.
    const when = (date: string) => <DayAndTime date={date} time={isValidDateTime(date) ? date : null} />;
    return (
      <>
        {(isStaffLost || notLoaded?.settings || notLoaded?.programs) && <NotAllLoaded onRetry={this.loadAround} />}
        <Card>
          <View style={styles.person}>
            <Fact title={`${this.resLabel(1)} Name`}>
              <Text style={type.bodyStrong}>{`${data.firstName ?? ''} ${data.lastName ?? ''}`}</Text>
            </Fact>
            {data.isPrivate === true && <Badge label="Private" backgroundColor={colors.danger} />}
          </View>
          <Fact title="Date/Time Incident Occurred">{when(incidentDate)}</Fact>
          <Fact title="Date/Time Incident Reported">{when(reportedDate)}</Fact>
          {place && <Fact title="Place of Incident">{place}</Fact>}
          {isIcf && !isEmpty(otherLocation) && <Fact title="Other Program">{otherLocation}</Fact>}
          {!isEmpty(address) && <Fact title="Address">{address}</Fact>}
        </Card>
        {this.staffPresent(data)}
        {Number(facilitySettings?.irWoundChart) > 0 && skinPoints.length > 0 && (
          <Card>
            <Fact title="Skin Observation">
              <View style={styles.skin}>
                <Text style={type.body}>{`Total Marked Areas (${skinPoints.length})`}</Text>
                <ThemedButton
                  size="small"
                  title="View"
                  color={colors.success}
                  onPress={() => this.gotoMarkOnSkin(skinPoints, false)}
                />
              </View>
            </Fact>
          </Card>
        )}
        <Card>
          <LongFact title="Description of Incident">{data.description}</LongFact>
          {types !== '' && <Fact title="Incident Type">{types}</Fact>}
          {Boolean(medicationResponses?.length) && <MedicationTable medicationResponses={medicationResponses!} />}
          {!isIcf && responsible && <Fact title="Select Staff Responsible for Error">{responsible.text}</Fact>}
        </Card>
        <Card>
          {this.notification('Supervisor Notification', SUPERVISOR_NOTIFICATION_TYPE_ID, data)}
          {isIcf && this.notification('Nurse Notification', NURSE_NOTIFICATION_TYPE_ID, data)}
        </Card>
        <Card>
          <LongFact title="Staff response at the time of incident">{data.staffInitialResponse}</LongFact>
        </Card>
      </>
    );
  }

  private staffPresent(data: IowaReportDetail): ReactNode {
    const { staffOptionType: option, staffPresent, unknownStaffReason } = data;
    // The report keeps ids joined by commas, which are looked up in the loaded staff. If the
    // look-up gives nothing, an empty list lets the lines below read its length.
    const present = getStaffByID(staffPresent, this.state.staff) || [];
    // The card is left out only when there is neither an option nor a name. An option alone is
    // enough to draw it, so "nobody present" still shows while the list of people is empty.
    if (isEmpty(option) && present.length === 0) return null;
    return (
      <Card>
        <Fact title="Staff Present at the time of Incident">
          {!isEmpty(option) && (
            <RadioButtonGroup UnknownPermission NoStaffPresentPermission selectedOption={Number(option)} />
          )}
          {present.length > 0 && <Chips names={present.map(({ text }) => text)} />}
          {Number(option) === STAFF_OPTIONS.unknown && !isEmpty(unknownStaffReason) && (
            <LongText title={'Staff Present at the time of Incident: \nUnknown'} text={unknownStaffReason!} />
          )}
        </Fact>
      </Card>
    );
  }
  /**
   * Finds the report's entry for this type and leaves the drawing to `NotificationFact`, which
   * gets the staff list because the entry names the person by id.
   */
  private notification(title: string, typeId: number, data: IowaReportDetail): ReactNode {
    return <NotificationFact title={title} entry={notificationOf(typeId, data)} staff={this.state.staff} />;
  }
}

const styles = StyleSheet.create({
  person: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: spacing.md },
  skin: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: spacing.md },
});
