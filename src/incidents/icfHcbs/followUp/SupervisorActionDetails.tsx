/*
 * Draws the stored supervisor section: the incident's nature, the long texts and, depending on the
 * variant, either the administrative notification with two audit lines or the HCBS questions. The
 * base class loads the report and calls `content` with it. For ICF a second, independent load
 * fetches the staff list, which turns the stored staff id into a name. The report is therefore
 * readable while that list is still under way or has failed.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { isEmpty, sameId } from '../../../core/helpers';
import { Card, colors, Fact, NotAllLoaded, Text, type } from '../../../core/ui';
import type { AuditEntry, IowaReportDetail } from '../detail';
import { getUsers, isDone } from '../sections';
import { notificationOf, type Text as Stored } from './answers';
import { AnsweredQuestions } from './AnsweredQuestions';
import { ADMINISRATIVE_NOTIFICATION_TYPE_ID, KNOWN, SUPERVISOR_ACTION_SECTION_ID } from './constants';
import { LongFact, NotificationFact } from './facts';
import { HCBS_QUESTIONS } from './questionTexts';
import { SectionDetails } from './SectionDetails';
import { startOfResponse } from './staffResponse';
import { isUnknown } from './supervisorAction';

interface State {
  /**
   * Undefined until the list has come for the first time.
   */
  staff?: { id: number; text: string }[];
  /**
   * Kept apart from the base's `isLost`: a missing staff list costs a name, not the whole page.
   */
  isStaffLost: boolean;
}

/** The supervisor's account as it was saved. */
export default class SupervisorActionDetails extends SectionDetails<State> {
  protected get section() {
    return this.followUp.supervisorAction;
  }

  /**
   * The base must run too, since it asks for the permissions and the report. HCBS shows no
   * administrative notification, so it skips the staff list.
   */
  override componentDidMount() {
    super.componentDidMount();
    if (this.variant.isIcf) void this.getUsersFunc();
  }
  /** Only the name of whoever was told comes from this list. */
  async getUsersFunc(): Promise<void> {
    this.setState({ isStaffLost: false });
    const users = await getUsers();
    // On failure `staff` isn't touched, so names from an earlier success stay usable.
    this.setState(isDone(users) ? { staff: users.data, isStaffLost: false } : { isStaffLost: true });
  }

  protected content(detail: IowaReportDetail): ReactNode {
    const { isIcf } = this.variant;
    const { additionalInfo, auditTrail } = detail;
    // The stored value may be a number or a numeric text, hence `Number()` in the comparison with
    // KNOWN. Without `additionalInfo` that gives NaN, which equals nothing. A value that is
    // neither known nor unknown leaves the fact blank.
    const nature = additionalInfo?.incidentNature;
    // False for HCBS and undefined when nobody has an entry for this section; either way both
    // audit lines are left out.
    const audit = isIcf && auditTrail?.find(({ sectionId }) => sameId(sectionId, SUPERVISOR_ACTION_SECTION_ID));
    return (
      <>
        {audit && this.audit('Initiated by', audit.createdByName, audit.createdOn)}
        <Card>
          <Fact title="Incident Nature">
            <Text style={type.bodyStrong}>
              {Number(nature) === KNOWN ? 'known' : isUnknown(nature) ? 'Unknown' : ''}
            </Text>
          </Fact>
          {isIcf && isUnknown(nature) && this.administrative(detail)}
        </Card>
        <Card>
          {this.followUp.supervisorTexts(this.resLabel(1)).map(({ name, title }) => (
            <LongFact key={name} title={title}>
              {additionalInfo?.[name] as Stored}
            </LongFact>
          ))}
        </Card>
        {!isIcf && (
          <AnsweredQuestions
            questions={HCBS_QUESTIONS}
            answers={startOfResponse(detail)}
            residentWord={this.resLabel(1)}
          />
        )}
        {audit && this.audit('Last updated by', audit.updatedByName, audit.lastUpdatedOn)}
      </>
    );
  }

  private administrative(detail: IowaReportDetail): ReactNode {
    const { staff, isStaffLost } = this.state;
    // The retry notice depends on this entry: where no staff id is stored, no name is missing, and
    // a lost list needn't be mentioned.
    const entry = notificationOf(ADMINISRATIVE_NOTIFICATION_TYPE_ID, detail);
    return (
      <>
        {isStaffLost && !isEmpty(entry?.staffId) && <NotAllLoaded onRetry={this.getUsersFunc} />}
        <NotificationFact title="Administrative Notification" entry={entry} staff={staff} />
      </>
    );
  }
  private audit(what: string, name: AuditEntry['createdByName'], date: AuditEntry['createdOn']): ReactNode {
    // A missing name or time becomes an empty text, so the line never reads "undefined" or "null".
    const time = this.getDateObjectByTimeZone({ date, staffId: this.loginUserInfo.loginId });
    return <Text style={styles.audit}>{`${what} ${name ?? ''} on ${time || ''}`}</Text>;
  }
}

const styles = StyleSheet.create({ audit: { ...type.small, fontStyle: 'italic', color: colors.textSoft } });
