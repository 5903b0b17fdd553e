/** What the forms of both kinds of trip have in common: who rides along, and the code that the trip is booked on. */
import type { Change, ScreenProps } from '../base/screenBase';
import type { ScreenState } from '../base/screenState';
import type { WantedLists } from '../core/loadedLists';
import { onNewDay } from '../core/navigation/onNewDay';
import { Field } from '../core/ui';
import { whichOne } from '../core/whichOne';
import type { MileageState } from './API';
import { MileageLogIndividuals } from './components/MileageLogIndividuals';
import { GlCode } from './components/pickers';
import { getCurrentDate } from './dates';
import type { Booked } from './comparison';
import { loadSoon, type Variant } from './legs/variant';
import { LISTS, type Rows } from './lists';
import { type Doubt, type Known, RecordForm, type Save } from './RecordForm';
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

interface TripSent<Trip> extends Known<Trip> {
  /** As it goes back, with its rides; a new one has none. */
  trip?: Trip;
  choosesPeople: boolean;
}
interface TripSave<Trip, Form> extends Pick<Save<Trip, Form, object, Trip>, 'post' | 'after'> {
  recordOf: (form: Form, sent: TripSent<Trip>) => object;
  /** Its number or plate. */
  vehicle?: string;
}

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
    if (!trip || !now) return trip;
    const rides = now.residentMileageLogsDTO ?? [];
    const isSent = trip.residentMileageLogsDTO || (!variant.keepsRides && rides.length > 0);
    return { ...trip, residentMileageLogs: rides, ...(isSent && { residentMileageLogsDTO: rides }) };
  }
  protected saveTrip({ recordOf, vehicle, ...save }: TripSave<Trip, Form>): void {
    const { variant, choosesPeople } = this;
    const { mileageDate, mileageTime }: TripFields = this.state;
    const choosesRides = choosesPeople && this.isTouched('selectedIndividuals');
    let areRidesKnown = true;
    void this.save<object, Trip>({
      ...save,
      recordOf: (form, known) => {
        const trip = this.sentTrip(known.now);
        areRidesKnown = !trip || known.isCertain;
        if (areRidesKnown || !variant.keepsRides || choosesRides)
          return recordOf(form, { ...known, trip, choosesPeople });
        areRidesKnown = true;
        const keepingRides = { ...trip!, residentMileageLogsDTO: undefined };
        return recordOf(form, { ...known, trip: keepingRides, choosesPeople: false });
      },
      kind: 'Transportation Log',
      about: whichOne(`${mileageDate} ${mileageTime}`, vehicle),
      warning: () => (areRidesKnown ? undefined : RIDES_UNKNOWN),
    });
  }
  override componentDidMount() {
    super.componentDidMount();
    this.atClose(onNewDay(this.props.navigation, () => this.update({ today: getCurrentDate() })));
  }
  protected override wantedLists(): WantedLists<Rows> {
    return {
      settings: LISTS.settings,
      ...(this.mileageSetting.glCode && { glCodes: LISTS.glCodes }),
      ...(this.choosesPeople && { individuals: LISTS.individuals }),
    };
  }

  protected doubt(): Doubt | undefined {
    const times: TripTimes = this.state;
    if (!this.mileageSetting.endingDateTime) return undefined;
    if (lacksEndTime(times)) return { title: 'Save without an end?', text: 'The end date has no time.' };
    // Trips cross time zones: only the driver knows whether an end before the start is right.
    if (!endsBeforeStart(times)) return undefined;
    const { mileageDate, mileageEndDate } = sentTimes(times, this.toldSettings);
    const text = `Start: ${mileageDate}\nEnd: ${mileageEndDate}`;
    return { title: 'Save a trip that ends before it starts?', text };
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
