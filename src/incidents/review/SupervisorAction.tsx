/*
 * Lets a supervisor classify a report and comment on it, and lists the supervisor's documents and
 * signatures beside that form. Mounting starts the requests without waiting for one another, and
 * the render methods read the answers from state inherited from API. The chosen classification and
 * the typed comment are drafts in that same state until save passes them to updateIRAPI. The
 * override withColleagues merges such a draft with what the server holds now and remembers in own
 * what was seen and sent. Uploading and signing happen on other screens, which need the ids and
 * the report kept here.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { mergedWithColleagues } from '../../base/merging';
import type { ScreenProps } from '../../base/screenBase';
import { APP, TYPE } from '../../core/constants';
import { getIRModuleSettings } from '../../core/storage/records';
import type { Id } from '../../core/userInfo';
import {
  BottomBar,
  Button,
  colors,
  FormPage,
  Icon,
  IconButton,
  layout,
  Loadercomponent,
  LoadFailed,
  radius,
  ScreenHeader,
  spacing,
  Text,
  TextInputMultiline,
  type,
} from '../../core/ui';
import { API } from '../API';
import type { Classification } from '../classification';
import { SUPERVISOR_SECTION } from '../records';
import { PULL_WINDOW } from '../telling';
import type { IRListRow, ReportForm } from '../types';
import { classifications } from './classifications';
import { reportName } from './names';
import { DocumentRows, LoadedRows, SignatureRows } from './RecordTable';

interface Params {
  irId?: Id;
  residentId?: Id;
  report?: Partial<IRListRow>;
  /** The list's reload. */
  returnData?: () => void;
}
/**
 * Holds only what this screen adds. The loaded irDetail, the drafts reportable and
 * supervisorFollowUp, and both lists are fields of the inherited state.
 */
interface State {
  irId: Id;
  residentId: Id;
  irLogId: Id;
  report: Partial<IRListRow>;
  isIndianaIRFacility: boolean;
  isPulling: boolean;
}

/** What this screen changes of a report. */
type Action = Pick<Classification, 'comment' | 'classification'>;
/**
 * Cuts a full report down to the two fields edited here, so that a draft and a server copy have
 * the same shape. A null or missing reportableStatus becomes an empty string, while
 * supervisorFollowUp is passed on as it is.
 */
const actionOf = ({ residentObj }: ReportForm): Action => ({
  comment: residentObj.supervisorFollowUp,
  classification: residentObj.reportableStatus ?? '',
});

/** The supervisor's own documents; those of the report itself have 1. */
const SUPERVISOR_DOCUMENTS = 2;

/** A supervisor classifies a new report, comments on it, and adds documents and signatures. */
export default class SupervisorAction extends API<ScreenProps<Params>, State> {
  /** What the server had when last seen, then whatever was sent. */
  private own?: [seen: Action, ...sent: Action[]];

  override startState() {
    // Each param may be missing: ids fall back to 0 and the report to an empty object. The irLogId
    // has no param of its own and is taken from the report, so an empty report gives 0 there too.
    const { irId = 0, residentId = 0, report = {} } = this.params;
    // The overall loader starts switched on. Without it the first render would find no irDetail
    // and show the text for a failed load before any answer could have come.
    return {
      irId,
      residentId,
      report,
      irLogId: report.irLogId ?? 0,
      isIndianaIRFacility: false,
      isPulling: false,
      showLoaderOverall: true,
    };
  }

  override componentDidMount() {
    this.signReturn();
    this.documentReturn();
    this.loadReport();
    // Until the settings arrive, or if there are none, the flag stays false. Only a literal true
    // in isIndianaOpen turns it on, and the choices are then drawn anew from the other set.
    void getIRModuleSettings().then(
      (settings) => settings && this.setState({ isIndianaIRFacility: settings.isIndianaOpen === true }),
    );
    void this.getPermissions();
  }
  loadReport(): void {
    // Serves both the first load and the retry button, so it takes its ids from state and needs no
    // arguments.
    void this.incedentReportDetailApi(this.state.irId, this.state.residentId);
  }
  /** The screens that upload and sign call these when they have. */
  documentReturn(): void {
    void this.documentListApi(this.state.irLogId, this.state.residentId);
  }
  signReturn(): void {
    // The section goes along with this request, whereas the documents are asked for without one
    // and are sorted out in documents().
    void this.signsListApi(this.state.irLogId, SUPERVISOR_SECTION);
  }

  classify(reportable: string): void {
    // Changes the draft alone; nothing is sent before Save is pressed.
    this.setState({ reportable });
  }
  comment(supervisorFollowUp: string): void {
    this.setState({ supervisorFollowUp });
  }
  save(): void {
    const { irId, irDetail, supervisorFollowUp, reportable } = this.state;
    // The formObj of the loaded report is sent along with the drafts, so there is nothing to build
    // on until it is there. The Save button is disabled by the same condition.
    if (irDetail) {
      void this.updateIRAPI(irId, irDetail.formObj, supervisorFollowUp, reportable, this.loginUserInfo.loginId);
    }
  }
  /** Another supervisor may have classified it meanwhile. */
  protected override async withColleagues(given: Classification): Promise<Classification | undefined> {
    // Starts as the report handed in and is replaced on every successful read below, so after the
    // merge it is the newest server copy seen.
    let { report } = given;
    const { comment, classification } = given;
    // Filled on the first save only. Later saves keep using the same array, so values this screen
    // sent earlier can still be told from those of a colleague.
    const own = (this.own ??= [actionOf(report)]);
    const action = await mergedWithColleagues<Action>({
      own,
      mine: { comment, classification },
      // The fresh report is kept in the outer variable as well as being returned in its short
      // form, because the steps after the merge need the whole of it. If nothing could be read,
      // report stays as it was and the merge receives undefined.
      read: async () => {
        const now = await this.reportNow(given.irId, report.residentId);
        const form = now && actionOf(now);
        if (now) report = now;
        return form && { form };
      },
      titleOf: (name) => (name === 'comment' ? 'Comment' : 'Classification'),
      // Looks up the other side's value by field name; null is handed on as undefined, but an
      // empty string stays an empty string.
      textOf: (name, { [name]: theirs }) => theirs ?? undefined,
      cover: (saving) => this.update({ saving }),
    });
    // Without a merged result the caller gets undefined, and both the history in own and the
    // drafts on screen stay untouched.
    if (!action) return undefined;
    // The first entry moves on to the newest server copy and the action to be sent goes to the
    // end. Say the server has comment "a" and "b" is sent: own becomes [a, b]. If the next save
    // reads "b" and sends "c", it becomes [b, b, c].
    own[0] = actionOf(report);
    own.push(action);
    // The merged values go back into the drafts, so the form shows what is really being sent,
    // including a value taken over from a colleague.
    this.setState({ supervisorFollowUp: action.comment, reportable: action.classification });
    // The order of the spreads matters: action has to follow given, or the unmerged comment and
    // classification would win. The report is the newest copy read.
    return { ...given, ...action, report };
  }

  /** Until the staff record has come no window covers the button, and a second tap would sign twice. */
  async pullSignature(): Promise<void> {
    if (this.state.isPulling) return;
    // The flag also drives the loading state of the pull button, the sign of progress before the
    // window opens.
    this.setState({ isPulling: true });
    const { loginId = 0, alfId, firstName, lastName } = this.loginUserInfo;
    const { irLogId, residentId } = this.state;
    await this.getStaffRoleAndJob(loginId, alfId, irLogId, residentId, `${firstName} ${lastName}`);
    this.setState({ isPulling: false });
  }

  /**
   * The overall loader replaces only the body, so the header with its way back stays in reach. Two
   * windows are mounted because saving and pulling signatures are told apart by name, and each
   * closes through its own handler.
   */
  override render() {
    const { irId, residentId, report, showLoaderOverall } = this.state;
    return (
      <View style={layout.screen}>
        <ScreenHeader
          title="Supervisor Action"
          subtitle={reportName(report)}
          left="back"
          onLeft={this.prevScreen}
          right={
            <IconButton label="Report Details" onPress={() => this.goToMoreSupervisorInfo(irId, residentId, report)}>
              <Icon name="info-outline" size={26} color={colors.accent} />
            </IconButton>
          }
        />
        {showLoaderOverall ? <Loadercomponent showLoaderOverall /> : this.body()}
        {this.saveWindow({ working: 'Processing', onDone: this.closeLoaderSuccess })}
        {this.saveWindow({ window: PULL_WINDOW, working: 'Processing', onDone: this.closeSaving })}
      </View>
    );
  }

  /**
   * A report that failed to load replaces only the classification part with a retry. Documents and
   * signatures have requests of their own and stay usable. Without the edit permission there is no
   * footer, hence no Save.
   */
  private body(): ReactNode {
    const { irDetail } = this.state;
    return (
      <FormPage
        footer={
          this.checkPermission(APP.IRC_SUPERVISOR, TYPE.EDIT) && (
            <BottomBar
              other={{ title: 'Cancel', onPress: this.prevScreen }}
              main={{ title: 'Save', disabled: !irDetail, onPress: this.save }}
            />
          )
        }
      >
        {irDetail ? (
          this.classification()
        ) : (
          <LoadFailed text="The report could not be loaded." onRetry={this.loadReport} />
        )}
        {this.checkPermission(APP.IRC_UPLOAD_DOCUMENTS, TYPE.VIEW) && this.documents()}
        {this.signatures()}
      </FormPage>
    );
  }

  private classification(): ReactNode {
    const { reportable, supervisorFollowUp, isIndianaIRFacility } = this.state;
    return (
      <View style={styles.section}>
        <Text accessibilityRole="header" style={type.bodyStrong}>
          Select the classification of this incident
        </Text>
        <View role="radiogroup" aria-label="Classification" style={styles.choices}>
          {classifications(isIndianaIRFacility).map(({ value, label }) => {
            // The chosen option is disabled, so a tap can move the choice to another option but
            // never clear it.
            const isChosen = value === reportable;
            return (
              <Pressable
                key={value}
                accessibilityRole="radio"
                aria-checked={isChosen}
                disabled={isChosen}
                onPress={() => this.classify(value)}
                style={[styles.choice, isChosen && styles.chosen]}
              >
                <Text style={[styles.choiceText, isChosen && styles.chosenText]}>{label}</Text>
              </Pressable>
            );
          })}
        </View>
        <Text style={type.bodyStrong}>Comment</Text>
        <TextInputMultiline
          placeholder="Supervisor Followup"
          value={supervisorFollowUp ?? ''}
          onChangeText={this.comment}
        />
      </View>
    );
  }

  private documents(): ReactNode {
    const { irLogId, residentId, report, documentListResponse } = this.state;
    return (
      <View style={styles.section}>
        <Button
          type="outline"
          title="Click to Upload Document"
          onPress={() => this.goToUploadDocument(irLogId, residentId, report)}
        />
        <Text accessibilityRole="header" style={type.bodyStrong}>
          Uploaded Documents
        </Text>
        <LoadedRows
          rows={documentListResponse}
          failure="The documents could not be loaded."
          onRetry={this.documentReturn}
        >
          {(all) => {
            // The answer may mix both kinds of document. With sectionId values 1, 2 and 2, two
            // rows remain. Emptiness is judged after this filter, so a report with documents of
            // kind 1 only shows the text for none.
            const rows = all.filter(({ sectionId }) => sectionId === SUPERVISOR_DOCUMENTS);
            return rows.length === 0 ? (
              <Text style={styles.none}>No Document Found.</Text>
            ) : (
              <DocumentRows
                rows={rows}
                dateOf={(date) => this.getDateObjectByTimeZone({ date, residentId })}
                onDelete={this.deleteDocumentpop}
              />
            );
          }}
        </LoadedRows>
      </View>
    );
  }

  private signatures(): ReactNode {
    // Pulling is offered only when hassign is exactly false; while it is still undefined the
    // button stays away.
    const { irLogId, residentId, report, SignsListApiResponse: signatures, hassign, isPulling } = this.state;
    const maySign = this.checkPermission(APP.SIGNATURES, TYPE.ADD);
    const maySee = this.checkPermission(APP.SIGNATURES, TYPE.VIEW);
    const mayDelete = this.checkPermission(APP.SIGNATURES, TYPE.DELETE);
    // Either right opens the section. Someone who may sign but not see gets the buttons without
    // heading or rows, and the right to delete alone opens nothing. The buttons also wait for the
    // signatures to be a real array, so they are absent during loading and after a failure.
    if (!maySign && !maySee) return null;
    return (
      <View style={styles.section}>
        {maySign && Array.isArray(signatures) && (
          <View style={styles.buttons}>
            <Button
              type="outline"
              title="Sign Document"
              onPress={() => this.goToAddSignature(irLogId, residentId, report)}
              containerStyle={styles.sign}
              buttonStyle={styles.signButton}
            />
            {hassign === false && (
              <Button
                type="outline"
                title="Pull My Signatures"
                loading={isPulling}
                onPress={this.pullSignature}
                containerStyle={styles.sign}
                buttonStyle={styles.signButton}
              />
            )}
          </View>
        )}
        {maySee && (
          <Text accessibilityRole="header" style={type.bodyStrong}>
            Signatures
          </Text>
        )}
        <LoadedRows rows={signatures} failure="The signatures could not be loaded." onRetry={this.signReturn}>
          {(rows) =>
            maySee &&
            (rows.length === 0 ? (
              <Text style={styles.none}>No signature found for this document</Text>
            ) : (
              <SignatureRows rows={rows} onDelete={mayDelete ? this.deleteSignaturepop : undefined} />
            ))
          }
        </LoadedRows>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  section: { ...layout.card, gap: spacing.md },
  choices: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  choice: {
    flexGrow: 1,
    flexBasis: '45%',
    minHeight: 48,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: spacing.sm,
    borderRadius: radius.md,
    backgroundColor: '#D7D8E2',
  },
  chosen: { backgroundColor: colors.accent },
  choiceText: { ...type.label, textAlign: 'center' },
  chosenText: { color: colors.onAccent },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  // As wide as their words need, so that both stay on one line.
  sign: { flexGrow: 1 },
  signButton: { paddingHorizontal: spacing.sm },
  none: { ...type.body, color: colors.textSoft },
});
