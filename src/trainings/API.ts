/** The request class of the trainings. A list that could not be loaded is missing; an empty one has none. */
import { Links } from '../base/links';
import { answeredRows } from '../base/rows';
import type { Ended } from '../base/saving';
import type { Change } from '../base/screenBase';
import type { ScreenState } from '../base/screenState';
import { APP, TYPE } from '../core/constants';
import { countOf } from '../core/helpers';
import { isAnswerLost } from '../core/http/send';
import { startLook } from '../core/http/unanswered';
import { getloggedInUserInfo, getTrainingFilters } from '../core/storage/records';
import type { Id } from '../core/userInfo';
import { PATIENCE, wait } from '../core/wait';
import { firstOfEach, joinedIds } from './rows';
import { getSessions } from './sessions';
import { listBody, withPrerequisites } from './trainingList';
import type {
  ClassRegistrationRequest,
  ClassSession,
  MaterialLink,
  PrerequisiteInfo,
  ResidentTrainingRow,
  SessionPart,
  SessionRow,
  StaffTrainingRecord,
  TrainingFilterRecord,
  TrainingSettings,
} from './types';

/**
 * While a list loads it is usually empty with its loader flag set. An empty list therefore means
 * that there is nothing only once the flag is false.
 */
export interface TrainingState {
  staffTrainings?: StaffTrainingRecord[];
  showLoaderOverallStaff?: boolean;
  /** The choice that the list was loaded with. */
  trainingFilter?: TrainingFilterRecord | false;
  traningMaterialList?: MaterialLink[];
  materialLoader?: boolean;
  /** Every row, for the shares; and one row for each person. */
  trainingResidentsSource?: ResidentTrainingRow[];
  trainingResidents?: ResidentTrainingRow[];
  showLoaderOverallResident?: boolean;
  residentTrainings?: StaffTrainingRecord[];
  showLoaderOverallTrainings?: boolean;
  trainingSettings?: TrainingSettings;
  registerClassInfo?: ClassSession[];
  showLoaderOverallClasses?: boolean;
  registerClassDates?: SessionPart[];
  showLoaderOverallDates?: boolean;
  /** In percent; not set until it is known. */
  trainedShare?: number;
}

/**
 * Two training ids travel together: `trainingId` is sent as the actual training, while
 * `parentTrainingId` also names the note under which an unanswered registration is kept.
 */
interface ClassChoice {
  trainingId: number;
  newSessionId: number;
  parentTrainingId: number;
  trainingTitle: string;
  userTrainingId: number;
  /** The day of the class, as people read it. */
  day: string;
}

const HOST = { host: 'baseUrlTraining', signedIn: true } as const;
/** What was asked for on one screen counts on the next, too. */
const joining = (trainingId: Id) => `joining a class of ${trainingId}`;
/**
 * Serves one's own trainings and those of a resident; only the body tells them apart.
 */
const LIST = { ...HOST, path: '/api/stafftrainings/list', method: 'POST' } as const;

export abstract class API<P = object, S = object> extends Links<P, S & TrainingState> {
  /**
   * Changes the types only. `S` is still open inside this class, so the methods here write to the
   * state known to them, and the cast hands the change on as it is.
   */
  protected override update(change: Change<ScreenState & TrainingState>, done?: () => void) {
    super.update(change as Change<ScreenState>, done);
  }

  /**
   * It has to be awaited, so the loads below take their `isNewest` mark before they call it. The
   * order in which they were started then decides, not the order in which the profile was read.
   */
  private async staffId(): Promise<Id | undefined> {
    const profile = await getloggedInUserInfo();
    return profile ? profile.loginId : undefined;
  }

  /** One's own trainings. Only the newest load counts, with its prerequisites. */
  async staffTrainingsApi(): Promise<void> {
    const isNewest = this.startLoad('staffTrainings');
    this.update({ staffTrainings: [], showLoaderOverallStaff: true });
    const [staffId, stored] = await Promise.all([this.staffId(), getTrainingFilters()]);
    const trainingFilter = stored as unknown as TrainingFilterRecord | false;
    const rows = await this.requestRows<StaffTrainingRecord>({ ...LIST, body: listBody(staffId, trainingFilter) });
    // Spares the second request when a newer load has begun. The check is repeated below, because
    // another can begin while the prerequisites are fetched.
    if (!isNewest()) return;
    const staffTrainings = await this.withPrerequisites(rows);
    // The filter is stored in the same update as the rows, so the two cannot belong to different
    // loads.
    if (isNewest()) this.update({ staffTrainings, trainingFilter, showLoaderOverallStaff: false });
  }
  /**
   * Missing or empty rows come back untouched without a request. If the prerequisites cannot be
   * had, the trainings are still given, just without them.
   */
  private async withPrerequisites(rows: StaffTrainingRecord[] | undefined) {
    if (!rows?.length) return rows;
    const info = await this.getPreReqRefreshersInfo({
      staffIds: joinedIds(rows.map(({ staffId }) => staffId)),
      trainingIds: joinedIds(rows.map(({ trainingId }) => trainingId)),
    });
    return info ? withPrerequisites(rows, info) : rows;
  }
  async getPreReqRefreshersInfo(body: {
    staffIds: string;
    trainingIds: string;
  }): Promise<PrerequisiteInfo | undefined> {
    const call = { ...HOST, path: '/api/trainings//prereq-refreshers-info', method: 'POST', body } as const;
    const info = await this.request<PrerequisiteInfo>(call);
    return info && typeof info === 'object' ? info : undefined;
  }

  /** One id, or two joined by a comma. */
  async getTrainingsMaterialApi(ids: Id): Promise<void> {
    const isNewest = this.startLoad('materials');
    this.update({ traningMaterialList: [], materialLoader: true });
    const links = await this.requestRows<MaterialLink>({ ...HOST, path: `/api/trainingmaterial/videos/list/${ids}` });
    if (!isNewest()) return;
    // Missing links stay missing, whereas an empty list passes the `&&` and stays empty. Repeated
    // ids are reduced before the filter runs, so the row kept for an id decides whether it is
    // shown.
    const traningMaterialList =
      links &&
      firstOfEach(links, ({ id }) => id).filter((link) => link.isActive === true && link.externalSystemId === 1);
    this.update({ traningMaterialList, materialLoader: false });
  }

  /** The people whom trainings concern, in all programs or in one. */
  async trainingResidentsApi(programIds: Id): Promise<void> {
    const isNewest = this.startLoad('trainingResidents');
    this.update({ trainingResidentsSource: [], trainingResidents: [], showLoaderOverallResident: true });
    // The permission read next depends on the rights, so they are waited for, but no longer than
    // PATIENCE. The staff id is read meanwhile.
    const [staffId] = await Promise.all([this.staffId(), this.atMost(PATIENCE, this.rightsLoaded)]);
    const mayPrint = this.checkPermission(APP.TRAINING_SESSION_REGISTER_SELF, TYPE.VIEW);
    const path =
      `/api/stafftrainings/residentslist?staffId=${staffId}&programIds=${programIds}` +
      `&AllowToPrintDischargeResidentCertificates=${mayPrint}&reportType=`;
    const rows = await this.requestRows<ResidentTrainingRow>({ ...HOST, path });
    if (!isNewest()) return;
    // Three rows for residents 5, 5 and 8 give three source rows and two people. If the load
    // failed, both lists become missing together.
    this.update({
      trainingResidentsSource: rows,
      trainingResidents: rows && firstOfEach(rows, ({ residentId }) => residentId),
      showLoaderOverallResident: false,
    });
  }

  async trainingForAResidentByIdApi(residentId: Id): Promise<void> {
    const isNewest = this.startLoad('residentTrainings');
    this.update({ residentTrainings: [], showLoaderOverallTrainings: true });
    const body = { trainingSource: null, residentId, staffId: await this.staffId(), reportType: '' };
    const residentTrainings = await this.requestRows<StaffTrainingRecord>({ ...LIST, body });
    if (isNewest()) this.update({ residentTrainings, showLoaderOverallTrainings: false });
  }

  async trainingSettingsApi(): Promise<void> {
    const settings = await this.request<TrainingSettings>({ ...HOST, path: '/api/trainingsettings/settings' });
    // A failed or unexpected answer leaves the earlier settings in place.
    if (settings && typeof settings === 'object') this.update({ trainingSettings: settings });
  }

  async staffTrainedProgressbarApi(): Promise<void> {
    const path = '/api/stafftrainings/staff-trained-prograssbar';
    const body = { staffId: await this.staffId() };
    const rows = await this.request<{ progress: number }[]>({ ...HOST, path, method: 'POST', body });
    // The share is in the first row of the answer. Anything but a list counts as not known.
    const trainedShare = Array.isArray(rows) ? countOf(rows[0]?.progress) : undefined;
    // Compared with undefined rather than tested for truth, so that a share of 0 is stored as
    // well.
    if (trainedShare !== undefined) this.update({ trainedShare });
  }

  /**
   * With `staysOn` the classes shown stay until others have come. Gives which of the classes `asked` for the person is in;
   * nothing when it is none of them, or nobody can tell.
   */
  async registerClassInfoApi(
    trainingId: Id,
    { staysOn = false, asked = [] }: { staysOn?: boolean; asked?: readonly number[] } = {},
  ): Promise<number | undefined> {
    if (!staysOn) this.update({ registerClassInfo: [], showLoaderOverallClasses: true });
    const isNewest = this.startLoad('classes');
    // Has to come before the request: the answer can only speak for registrations sent before it
    // was asked for, not for one sent meanwhile.
    const looked = startLook();
    const staffId = await this.staffId();
    const path = `/api/stafftrainings/sessions/${trainingId}/${staffId}`;
    const answer = await this.outcome({ ...HOST, path });
    const rows = answer ? answeredRows<SessionRow>(answer) : [];
    // Settles the note of an unanswered registration for this training. It stays after a 403 or
    // without readable rows. An overtaken load settles it too, as this does not depend on
    // `isNewest`.
    if (rows && answer?.status !== 403) looked((about) => about === joining(trainingId));
    // With `staysOn` a failed load changes nothing on the screen. Without it the list becomes
    // missing and the loader stops.
    if (isNewest() && (rows || !staysOn)) {
      this.update({ registerClassInfo: rows && getSessions(rows, staffId), showLoaderOverallClasses: false });
    }
    // Looks in the rows as they came, whether or not they were shown. With 41 and 42 asked for,
    // and a row of this person only in 42, it gives 42. The id is made a number because the strict
    // comparison would never match a text.
    return rows?.find((row) => asked.includes(row.sessionId) && row.staffId === Number(staffId))?.sessionId;
  }

  async registerDatesInfoApi(sessionId: Id): Promise<void> {
    const isNewest = this.startLoad('sessionParts');
    this.update({ registerClassDates: [], showLoaderOverallDates: true });
    const path = `/api/trainingclasses/sessparts/list/${sessionId}/0`;
    const registerClassDates = await this.requestRows<SessionPart>({ ...HOST, path });
    if (isNewest()) this.update({ registerClassDates, showLoaderOverallDates: false });
  }

  /** Only an answer with something in it says that there is a place; `ResultModal` draws how it ends. */
  async trainingRegisterClassApi(choice: ClassChoice): Promise<Ended> {
    const staffId = Number(await this.staffId());
    // Built once, before anything is sent: the same object is the request's body and the `form`
    // handed to `saveBy`.
    const body: ClassRegistrationRequest = {
      actualTrainingId: choice.trainingId,
      bulkStaff: false,
      isTrainigInClassType: true,
      isWaitlisted: false,
      newSessionId: choice.newSessionId,
      oldSessionId: 0,
      parentTrainingId: choice.parentTrainingId,
      pickedSessionDate: '',
      previousStatus: 1,
      sessionStatus: 3,
      staffId,
      status: 3,
      trainingTitle: choice.trainingTitle,
      userTrainingId: choice.userTrainingId,
    };
    // Ends in one of three ways: nothing when there is no outcome, a failure, or a success.
    const send = async (): Promise<Ended> => {
      const answer = await this.outcome({ ...HOST, path: '/api/trainings/log/update/', method: 'POST', body });
      if (!answer) return undefined;
      // A 200 with an empty body is a failure as well. `isLost` keeps an answer that never came
      // apart from a refusal, since after the former the person may be in the class all the same.
      if (answer.status !== 200 || !answer.body) return { failure: true, isLost: isAnswerLost(answer) };
      // Only a success is held back for this half second; failures are told at once.
      await wait(500);
      return { success: 'Class Registered Successfully.' };
    };
    // `about` must be the same text that `registerClassInfoApi` looks for. That method therefore
    // has to be called with the parent training's id, or the note of a lost registration would not
    // be settled by loading the classes.
    return this.saveBy(send, {
      what: `${choice.trainingTitle}, ${choice.day}`,
      form: body,
      lost: 'There was no answer. You may already be in the class.',
      older: 'You are already in a class of this training.',
      mayBe: `you may already be in the class on ${choice.day}`,
      about: joining(choice.parentTrainingId),
    });
  }
}
