/** What the forms of both kinds of trip have in common: who rides along, and the code that the trip is booked on. */
import type { Change, ScreenProps } from '../base/screenBase';
import type { ScreenState } from '../base/screenState';
import type { WantedLists } from '../core/loadedLists';
import type { FetchResult } from '../core/http/useFetch';
import { onNewDay } from '../core/navigation/onNewDay';
import { confirm, Field } from '../core/ui';
import { PATIENCE, waitAtMost } from '../core/wait';
import { whichOne } from '../core/whichOne';
import type { MileageState } from './API';
import { MileageLogIndividuals } from './components/MileageLogIndividuals';
import { GlCode } from './components/pickers';
import { getCurrentDate } from './dates';
import type { Booked } from './comparison';
import { loadSoon, type Variant } from './legs/variant';
import { LISTS, type Rows } from './lists';
import { RecordForm, type Save } from './RecordForm';
import { endsBeforeStart, lacksEndTime, sentTimes, type TripTimes } from './tripTimes';
import type { AgencyTrip, Code, Individual, PersonalTrip } from './types';

interface Params<Trip> {
  stepOne?: boolean;
  stepTwo?: boolean;
  isEditable?: boolean;
  /** A trip that is begun carries at most its vehicle. */
  mileageLog?: Partial<Trip>;
}
interface TripState {
  /** The latest date that can be chosen. */
  today: string;
}

interface TripFields extends TripTimes, Booked {
  selectedIndividuals: Individual[];
}

interface TripSave<Trip> extends Pick<Save<Trip>, 'after'> {
  /** The form with these people, on top of the trip as it is sent back. `now` is what the server had, if it could be had. */
  recordOf: (selectedIndividuals: Individual[], trip?: Trip, now?: Trip) => object;
  post: (record: object) => Promise<FetchResult<Trip>>;
  /** Its number or plate. */
  vehicle?: string;
}

/** So long the trip counts as just read. */
const SOON = 1000;
const RIDES_UNKNOWN = 'The rides could not be checked: look at them.';

export abstract class TripForm<
  Trip extends PersonalTrip | AgencyTrip,
  Form extends TripFields,
  Own = object,
> extends RecordForm<Trip, Form, ScreenProps<Params<Trip>>, Own & TripState> {
  protected abstract readonly variant: Variant;
  /**
   * People are chosen on the trip itself. Those on board of a trip under way are left alone until the agency has said
   * that they stand on it.
   */
  protected get choosesPeople(): boolean {
    return this.peopleOnTrip ?? !this.record;
  }

  protected override update(change: Change<ScreenState & MileageState & TripState & TripFields>, done?: () => void) {
    super.update(change as Change<ScreenState & MileageState>, done);
  }

  protected get record(): Trip | undefined {
    const { stepTwo, isEditable, mileageLog }: Params<Trip> = this.params;
    return stepTwo || isEditable ? (mileageLog as Trip) : undefined;
  }
  protected async recordNow(): Promise<Trip | undefined> {
    return (await loadSoon(this.variant, this.record!.id))?.trip as Trip | undefined;
  }
  /**
   * The trip as it is sent back. A save replaces its rides by those it sends, and a colleague may have begun or ended one
   * since the list was loaded.
   */
  private sentTrip(now?: Trip): Trip | undefined {
    const { record: trip, variant } = this;
    if (!trip) return undefined;
    if (!now) return variant.keepsRides ? { ...trip, residentMileageLogsDTO: undefined } : trip;
    const rides = now.residentMileageLogsDTO ?? [];
    const isSent = trip.residentMileageLogsDTO || (!variant.keepsRides && rides.length > 0);
    return { ...trip, residentMileageLogs: rides, ...(isSent && { residentMileageLogsDTO: rides }) };
  }
  /** After a question, or a save that ran before this one, the rides may be others again. */
  protected saveTrip({ recordOf, post, vehicle, after }: TripSave<Trip>): void {
    const { record: trip, now, readAt, variant } = this;
    const { selectedIndividuals, mileageDate, mileageTime }: TripFields = this.state;
    const formOnTop = this.formOnTop();
    const choosesRides = this.choosesPeople && this.isTouched('selectedIndividuals');
    const record = recordOf(selectedIndividuals, this.sentTrip(now), now);
    let areRidesKnown = !trip || Boolean(now ?? variant.keepsRides);

    const recordByNow = async () => {
      if (!trip || Date.now() - readAt < SOON) return record;
      const later = (await waitAtMost(PATIENCE, variant.load(trip.id)))?.trip as Trip | undefined;
      areRidesKnown = Boolean(later ?? (variant.keepsRides && !choosesRides));
      if (later) return recordOf(formOnTop(later).selectedIndividuals, this.sentTrip(later), later);
      return areRidesKnown ? { ...record, residentMileageLogs: undefined, residentMileageLogsDTO: undefined } : record;
    };
    void this.save<Trip>({
      form: record,
      send: async () => {
        const isThisSession = await this.thisSession();
        const sent = await recordByNow();
        return (await isThisSession()) ? post(sent) : undefined;
      },
      kind: 'Transportation Log',
      about: whichOne(`${mileageDate} ${mileageTime}`, vehicle),
      warning: () => (areRidesKnown ? undefined : RIDES_UNKNOWN),
      after,
    });
  }
  componentDidMount() {
    super.componentDidMount();
    this.atClose(onNewDay(this.props.navigation, () => this.update({ today: getCurrentDate() })));
  }
  protected wantedLists(): WantedLists<Rows> {
    return {
      settings: LISTS.settings,
      ...(this.mileageSetting.glCode && { glCodes: LISTS.glCodes }),
      ...(this.choosesPeople && { individuals: LISTS.individuals }),
    };
  }

  protected async isMeant(): Promise<boolean> {
    const times: TripTimes = this.state;
    if (!this.mileageSetting.endingDateTime) return true;
    if (lacksEndTime(times)) return confirm('Save without an end?', 'The end date has no time.', { ok: 'Save' });
    // Trips cross time zones: only the driver knows whether an end before the start is right.
    if (!endsBeforeStart(times)) return true;
    const { mileageDate, mileageEndDate } = sentTimes(times, this.toldSettings);
    const message = `Start: ${mileageDate}\nEnd: ${mileageEndDate}`;
    return confirm('Save a trip that ends before it starts?', message, { ok: 'Save' });
  }

  handleGlCode(selectedGlCode: Code) {
    this.update({ selectedGlCode });
  }
  protected codeAndPeople() {
    const { selectedGlCode, selectedIndividuals }: TripFields = this.state;
    const people = this.resLabel(0);
    return (
      <>
        {this.mileageSetting.glCode && (
          <Field name="glCode" title="Gl Code">
            <GlCode
              list={this.list('glCodes')}
              selectedGlCode={selectedGlCode}
              handleGlCode={this.handleGlCode}
              isRequired={this.state.showRequiredMsg ?? false}
            />
          </Field>
        )}
        {this.choosesPeople && (
          <Field title={people}>
            <MileageLogIndividuals
              multipleSelection
              individualLabel={people}
              list={this.list('individuals')}
              individuals={selectedIndividuals}
              handleSelectedIndividuals={(chosen) => this.update({ selectedIndividuals: chosen })}
            />
          </Field>
        )}
      </>
    );
  }
}
