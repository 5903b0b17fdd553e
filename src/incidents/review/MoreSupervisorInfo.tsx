/*
 * Shows one person's incident report for reading, with its signatures. The heading card is drawn
 * at once from the row that the list passed along, while the body waits for the detail that is
 * fetched on mounting. Staff names, rights, facility settings, medication setting and signatures
 * are separate requests that end up in the state, so a part that fails can offer its own retry
 * while the others stay. Saves made on the signature and supervisor action screens lead back to a
 * reload of the part concerned.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { ScreenProps } from '../../base/screenBase';
import { APP, TYPE } from '../../core/constants';
import { lastFirst } from '../../core/names';
import { getIRModuleSettings } from '../../core/storage/records';
import {
  Cardforerror,
  BodyMap,
  colors,
  DrawingGuard,
  Icon,
  IconButton,
  isWords,
  layout,
  Loadercomponent,
  LoadFailed,
  radius,
  ScreenHeader,
  spacing,
  Text,
  type,
} from '../../core/ui';
import type { Id } from '../../core/userInfo';
import { API } from '../API';
import { MedicationList } from '../form/MedicationBlock';
import { STAFF_OPTIONS } from '../form/record';
import { isEmpty } from '../helpers';
import { SUPERVISOR_SECTION } from '../records';
import { ClassificationBadge, IncidentDate, IncidentTypes, LastChange, StepAndStatus } from '../ReportFacts';
import type { IRListRow, ReportForm } from '../types';
import { LongText } from './LongText';
import { peopleNames, staffNames } from './names';
import { RadioButtonGroup } from './RadioButtonGroup';
import { LoadedRows, SignatureRows } from './RecordTable';

interface Params {
  irId?: Id;
  residentId?: Id;
  /** What the list knows of it. */
  report?: Partial<IRListRow>;
}
/**
 * The two ids are copied from the route parameters at the start and are what the requests below
 * use. The report's own id is read from the parameters each time.
 */
interface State {
  residentId: Id;
  irLogId: Id;
  isIndianaIRFacility: boolean;
  /** Not set when it could not be had. */
  showMedicationFields?: boolean;
}

/** One person's report, whole and to be read. */
export default class MoreSupervisorInfo extends API<ScreenProps<Params>, State> {
  /**
   * Missing ids start as 0. The medication flag starts as false, not undefined, because undefined
   * means a failed request and could bring up the retry notice before any answer is in.
   */
  override startState() {
    const { residentId = 0, report = {} } = this.params;
    return {
      residentId,
      irLogId: report.irLogId ?? 0,
      isIndianaIRFacility: false,
      showMedicationFields: false,
    };
  }

  /**
   * Nothing here waits for anything else, so the answers may arrive in any order and the drawing
   * has to cope with each one still being absent.
   */
  override componentDidMount() {
    this.loadReport();
    void this.getStaffListAll();
    void this.getPermissions();
    void this.getFacilitySettings();
    void getIRModuleSettings().then(
      (settings) => settings && this.setState({ isIndianaIRFacility: settings.isIndianaOpen === true }),
    );
    this.loadSignatures();
    void this.loadFields();
    // A new signature leaves the report as it is, so only the signatures are fetched again; a
    // supervisor action reloads the report instead.
    this.onLateSave(['addSignature'], this.loadSignatures);
    this.onLateSave(['supervisorAction'], this.loadReport);
  }
  loadReport(): void {
    void this.incedentReportDetailApi(this.params.irId ?? 0, this.state.residentId);
  }
  loadSignatures(): void {
    void this.signsListApi(this.state.irLogId, SUPERVISOR_SECTION);
  }
  /**
   * Ends in one of three values: true or false when the setting is known, undefined when the
   * request gave nothing. The retry notice in the report depends on that difference, so don't fold
   * undefined into false.
   */
  private async loadFields() {
    const answer = await this.getFacilitySetting(5, 1, 0);
    if (!answer) return this.setState({ showMedicationFields: undefined });
    // A 403 counts as an answer with no settings in it: both lookups then fail, the flag becomes
    // false and no retry is offered.
    const settings = answer === 403 ? {} : answer;
    // Both settings must be exactly true. With customValidation on and showMedicationFields
    // missing, the medication stays hidden.
    const isOn = (name: string) => settings[name]?.valueBit === true;
    this.setState({ showMedicationFields: isOn('customValidation') && isOn('showMedicationFields') });
  }

  override render() {
    const { report = {} } = this.params;
    const { residentId, irDetail, isIndianaIRFacility } = this.state;
    // Undefined until the detail has arrived; until then the person's page is opened with null for
    // the picture.
    const form = irDetail?.formObj;
    return (
      <View style={layout.screen}>
        <ScreenHeader
          title={lastFirst(report)}
          left="back"
          onLeft={this.prevScreen}
          right={
            <IconButton label="About the Person" onPress={() => this.resident(residentId, form?.imagePath ?? null)}>
              <Icon name="info-outline" size={26} color={colors.accent} />
            </IconButton>
          }
        />
        <ScrollView contentContainerStyle={styles.page}>
          <View style={styles.card}>
            <IncidentDate report={{ irDate: report.irDate ?? '', isPrivate: report.isPrivate === true }} />
            <View style={styles.status}>
              <StepAndStatus
                report={{ reportStage: report.reportStage ?? 0, reportStatus: report.reportStatus ?? 0 }}
              />
              <ClassificationBadge text={report.reportableStatus} isIndiana={isIndianaIRFacility} />
            </View>
            <IncidentTypes groups={report.irType} />
          </View>
          <DrawingGuard draw={() => this.report()} fallback={<Cardforerror msg="Something went wrong" />} />
          {this.signatures()}
          <LastChange
            name={report.userName}
            date={this.getDateObjectByTimeZone({ date: report.updatedOn, residentId: report.residentId })}
          />
        </ScrollView>
      </View>
    );
  }

  /**
   * The failure is checked before the missing detail. The other way round, a first load that
   * failed would show the loader for good, with no way to retry.
   */
  private report(): ReactNode {
    const { irDetail, notLoaded, showMedicationFields, facilitySettings } = this.state;
    if (notLoaded?.detail) return <LoadFailed text="The report could not be loaded." onRetry={this.loadReport} />;
    if (!irDetail) return <Loadercomponent showLoaderOverall />;
    const { formObj: form } = irDetail;
    const { residentObj: log } = form;
    const status = this.getCustomLabel(
      'StatusofIndividualAtTheTimeOfIncident',
      `Status of ${this.resLabel(1)} at the Time of Incident.`,
    );
    // Anything but an array counts as no wounds, which leaves out both the body map and its
    // failure notice.
    const wounds = Array.isArray(log.woundArray) ? log.woundArray : [];
    // With the setting unknown, two rows of medication bring up the retry notice, while an empty
    // list shows nothing, as there is nothing to miss. With the setting on, the list is drawn even
    // when empty.
    const medication = log.medicationList ?? [];
    return (
      <>
        {showMedicationFields && <MedicationList rows={medication} />}
        {showMedicationFields === undefined && medication.length > 0 && (
          <LoadFailed text="The medication could not be loaded." onRetry={this.loadFields} />
        )}
        {!isEmpty(log.crmIncidentTimeReport) && <Section title={status}>{log.statusOfIndividual}</Section>}
        {!isEmpty(form.description) && <Section title="Description of Incident.">{form.description}</Section>}
        {!isEmpty(form.staffInitialResponse) && (
          <Section title="Staff’s First Response.">{form.staffInitialResponse}</Section>
        )}
        {this.staffPresent(form)}
        <Section title={`Names of Supported ${this.resLabel(0)} Involved.`}>{peopleNames(form.residentsArray)}</Section>
        {notLoaded?.settings && wounds.length > 0 && (
          <LoadFailed text="The skin observation could not be loaded." onRetry={this.getFacilitySettings} />
        )}
        {Number(facilitySettings?.irWoundChart) > 0 && wounds.length > 0 && (
          <Section title="Skin Observation">
            <BodyMap points={wounds} />
          </Section>
        )}
      </>
    );
  }

  /**
   * The option that was recorded is offered whatever the reader's rights; the rights only decide
   * whether the unchosen ones appear too. A report recorded as unknown therefore still shows that
   * choice to someone without the right to it.
   */
  private staffPresent({ staffOptionType: option, staffPresent, unknownStaffReason }: ReportForm): ReactNode {
    const mayBeUnknown = this.checkPermission(APP.IRC_UNKNOWN_STAFF, TYPE.VIEW);
    const mayBeNobody = this.checkPermission(APP.IRC_NO_STAFF_PRESENT, TYPE.VIEW);
    // The names come from a request of their own, so the list is empty until it answers. A failure
    // matters only when staff were selected, since the other options name nobody.
    const { notLoaded, staffDataBasic = [] } = this.state;
    // Decides how the reason is shown. For an unknown option it appears to every reader, shortened
    // if long. For any other option a reason still on the record appears in full, but only to
    // those who may view unknown staff.
    const isUnknown = option === STAFF_OPTIONS.unknown;
    return (
      <Section title="Staff Present at the time of Incident.">
        <RadioButtonGroup
          selectedOption={option}
          UnknownPermission={mayBeUnknown || isUnknown}
          NoStaffPresentPermission={mayBeNobody || option === STAFF_OPTIONS.none}
        />
        {option === STAFF_OPTIONS.select &&
          (notLoaded?.staff ? (
            <LoadFailed text="The names could not be loaded." onRetry={this.getStaffListAll} />
          ) : (
            <Text style={type.body}>{staffNames(staffPresent, staffDataBasic)}</Text>
          ))}
        {isUnknown ? (
          <View style={styles.reason}>
            <LongText title={'Staff Present at the time of Incident: \nUnknown'} text={unknownStaffReason ?? ''} />
          </View>
        ) : (
          mayBeUnknown && Boolean(unknownStaffReason) && <Text style={type.body}>{unknownStaffReason}</Text>
        )}
      </Section>
    );
  }

  /**
   * The rows go to LoadedRows as they stand in the state, and the section is built only from what
   * it hands back. An empty list draws no heading.
   */
  private signatures(): ReactNode {
    // Without the right to delete, the rows get no handler at all.
    const mayDelete = this.checkPermission(APP.SIGNATURES, TYPE.DELETE);
    return (
      <LoadedRows
        rows={this.state.SignsListApiResponse}
        failure="The signatures could not be loaded."
        onRetry={this.loadSignatures}
      >
        {(rows) =>
          rows.length > 0 && (
            <Section title="Signatures">
              <SignatureRows rows={rows} onDelete={mayDelete ? this.deleteSignaturepop : undefined} />
            </Section>
          )
        }
      </LoadedRows>
    );
  }
}

/**
 * React Native accepts bare strings only inside a Text, so plain words are wrapped here and
 * elements such as the body map are placed as they are.
 */
const Section = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.card}>
    <Text accessibilityRole="header" style={type.heading}>
      {title}
    </Text>
    {isWords(children) ? <Text style={type.body}>{children}</Text> : children}
  </View>
);

const styles = StyleSheet.create({
  page: { ...layout.column, gap: spacing.md, padding: spacing.md },
  card: { ...layout.card, gap: spacing.sm },
  status: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: spacing.sm,
  },
  reason: { padding: spacing.md, borderRadius: radius.md, backgroundColor: '#F4F8FD' },
});
