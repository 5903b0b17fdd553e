/** The residents: their list, one person's record, and the people that posts can be tagged with. */
import type { ResidentProfile, ResidentRow } from '../core/types/people';
import type { Id } from '../core/userInfo';
import { Programs } from './programs';
import {
  genderName,
  isNarrowed,
  type ResidentListQuery,
  residentQuery,
  RESIDENTS_PAGE,
  storedResidentFilter,
} from './residentRules';
import { indexById } from './rows';
import type { Mapped, PagedFields } from './screenBase';
import type { Row, ScreenState } from './screenState';

/**
 * Merges these fields into the shared `LoadedState`. They are optional because a screen has none
 * of them until something is loaded.
 */
declare module './screenState' {
  interface LoadedState {
    residentsdataSource?: ResidentRow[];
    residentRefreshing?: boolean;
    /** The list is narrowed by a filter. */
    residentFiltercheck?: boolean;
    resAlergies?: string;
    noteInstruction?: string;
    resStatus?: string;
    individualsDataSource?: Row[];
    individualRefreshing?: boolean;
    /** The first page of them did not come. */
    individualsLost?: boolean;
  }
}

/** A page of people to tag may lack some and still be followed by another. */
const FULL_ENOUGH = 15;

/**
 * `satisfies` checks the names against the state's fields and still keeps them as literal types.
 */
const RESIDENT_LIST = {
  rows: 'residentsdataSource',
  place: 'start',
  more: 'hasMoreRecords',
  busy: ['isLoading', 'residentRefreshing'],
} satisfies PagedFields<ScreenState>;

/**
 * Both lists keep their place in the same `start` field, so paging through one moves the place of
 * the other.
 */
export abstract class Residents<P = object, S = object> extends Programs<P, S> {
  // The list
  _onRefreshResidents(): void {
    // With `hasMoreRecords` down, a scroll event on the emptied list can't ask for a second page
    // before the first is there.
    this.update({ residentRefreshing: true, residentsdataSource: [], start: 0, hasMoreRecords: false });
    void this.residentsApi(false);
  }
  _residentOnScroll(): void {
    if (!this.state.isLoading && this.state.hasMoreRecords) void this.residentsApi(true);
  }
  async residentsApi(nextPage: boolean): Promise<void> {
    // Reading the filter takes time. If another load of residents starts meanwhile, `isWanted`
    // turns false and this one sends nothing.
    const isWanted = this.startLoad('residents');
    // Raised before the wait for the filter, so that `_residentOnScroll` holds back during it too.
    this.update({ isLoading: true, nodataShow: false });
    // The place is read after the filter has come. With `start` at 20 the next page begins at 40;
    // a fresh list begins at 0.
    const query = residentQuery(await storedResidentFilter(), nextPage ? this.state.start + RESIDENTS_PAGE : 0);
    if (isWanted()) await this.residentsApiRequest(query, nextPage, isNarrowed(query));
  }
  async residentsApiRequest(body: ResidentListQuery, nextPage: boolean, residentFiltercheck: boolean): Promise<void> {
    await this.loadPage<ResidentRow>(
      { host: 'baseUrl', path: '/api/resident/list', method: 'POST', body, newest: 'residents', signedIn: true },
      RESIDENT_LIST,
      {
        next: nextPage,
        place: body.start,
        size: RESIDENTS_PAGE,
        keyOf: ({ residentId }) => residentId,
        also: { residentFiltercheck },
        lost: this.showFailure,
      },
    );
  }
  /**
   * The search terms come from the stored filter, which `residentsApi` reads, so they must be
   * stored before this is called.
   */
  onSearch(): void {
    this.update({ dataSource: [], start: 0 });
    void this.residentsApi(false);
  }

  // One resident
  /** Screens show by it whose they are, so it is asked for until it comes. */
  async residentProfileApi(residentId: Id): Promise<void> {
    // Asking by hand takes over from the round that is waiting.
    const isLatest = this.startLoad('residentProfile');
    // The check runs when the wait is over: a newer call for a profile, perhaps of another
    // resident, ends this round.
    const askAgain = () => this.askLater(() => void (isLatest() && this.residentProfileApi(residentId)));
    const take = (answer: Mapped<ResidentProfile[]>) => {
      if (answer === false) {
        askAgain();
        return this.update({ isLoading: false, dataSource: [] });
      }
      // A refusal or an empty list is final: the state stays as it is and nothing is asked again.
      if (answer === 403 || !answer?.[0]) return;
      const [resident] = answer;
      this.update({
        fName: resident.firstName,
        lName: resident.lastName,
        mName: resident.middleName,
        img: resident.imagePath,
        resAlergies: resident.allergies,
        oAlergies: resident.otherAllergies,
        dOB: resident.dob,
        gndr: resident.gender,
        noteInstruction: resident.note,
        resStatus: resident.status,
        isLoading: false,
        dataSource: answer,
      });
    };
    // A request without any answer is repeated too, but unlike a failed one it leaves the state
    // alone.
    await this.load({ host: 'baseUrl', path: `/api/v2/resident/${residentId}` }, take, askAgain);
  }
  async ProfileReadings(residentId: Id): Promise<void> {
    await this.load<Row>({ host: 'baseUrl', path: `/api/v2/resident/reading/${residentId}` }, (answer) => {
      // For a refusal, a failure or a null answer this is not an object, and spreading it below
      // adds nothing. The readings shown before then stay, and only `isLoading` changes.
      const readings = answer &&
        answer !== 403 && {
          Bloodsugers: answer.bloodSugar,
          inrs: answer.inr,
          diastolicBPs: answer.diastolicBP,
          ketones: answer.ketone,
          pulses: answer.pulse,
          systolicBPs: answer.systolicBP,
          temperatures: answer.temperature,
          o2val: answer.o2,
          respirationval: answer.respiration,
          weightrVals: answer.weight,
        };
      this.update({ ...readings, isLoading: false });
    });
  }
  getResidentGender(code: Id | null | undefined): string | undefined {
    return genderName(code);
  }
  /**
   * Code 2 or '2' gives 'F'. A code without a name, such as 0, gives an empty string, so the
   * result can be shown as it is.
   */
  getResidentGenderFirstCharactor(code: Id | null | undefined): string {
    return genderName(code)?.[0] ?? '';
  }

  // People to tag
  _onIndividualsRefresh(): void {
    this.update({ individualRefreshing: true, start: 0, individualsHasMoreRecords: false });
    void this.individualsApi(false);
  }
  _individualsOnScroll(): void {
    const { individualsIsLoading, individualsHasMoreRecords } = this.state;
    if (!individualsIsLoading && individualsHasMoreRecords) void this.individualsApi(true);
  }
  async individualsApi(nextPage: boolean): Promise<void> {
    this.update({ individualsIsLoading: true, individualsLost: false });
    const skip = nextPage ? this.state.start + RESIDENTS_PAGE : 0;
    const body = { take: RESIDENTS_PAGE, skip };
    const ended = { individualsIsLoading: false, individualRefreshing: false };
    // Only a lost first page is reported. After a lost later page `start` and
    // `individualsHasMoreRecords` are unchanged, so the next scroll asks for the same page again.
    const failed = () => this.update({ ...ended, individualsLost: !nextPage });
    await this.load<Row[]>(
      { host: 'baseUrl', path: '/api/vellory/staff/residents', method: 'POST', body, newest: 'taggable' },
      (answer) => {
        // A refusal and a failure both end here, as neither is a list.
        if (!Array.isArray(answer)) return failed();
        // Works from the state at the time of the update, so rows are added to the list as it then
        // is. An empty answer changes neither `start` nor the rows.
        this.update(({ individualsDataSource = [] }) => {
          const shown = nextPage ? individualsDataSource : [];
          // Pages can overlap when the list changes between requests. With 12 and 13 shown, a page
          // of 13 and 14 adds only 14.
          const further = answer.filter(({ residentId }) => indexById(shown, residentId as Id, 'residentId') < 0);
          return {
            ...ended,
            individualsHasMoreRecords: answer.length >= FULL_ENOUGH,
            ...(answer.length > 0 && { start: skip, individualsDataSource: [...shown, ...further] }),
          };
        });
      },
      failed,
    );
  }
  /**
   * Gives the position in the loaded rows, negative when the person is not among them.
   */
  searchIndividualItemById(id: Id): number {
    return indexById(this.state.individualsDataSource, id, 'residentId');
  }
}
