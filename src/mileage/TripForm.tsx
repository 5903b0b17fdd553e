/** What the forms of both kinds of trip have in common: who rides along, and the code that the trip is booked on. */
import type { Change, ScreenProps } from '../base/screenBase';
import type { ScreenState } from '../base/screenState';
import type { WantedLists } from '../core/loadedLists';
import { onNewDay } from '../core/navigation/onNewDay';
import { confirm, Field } from '../core/ui';
import type { MileageState } from './API';
import { MileageLogIndividuals } from './components/MileageLogIndividuals';
import { GlCode } from './components/pickers';
import { getCurrentDate } from './dates';
import type { Variant } from './legs/variant';
import { LISTS, type Rows } from './lists';
import { RecordForm } from './RecordForm';
import { endsBeforeStart, sentTimes, type TripTimes } from './tripTimes';
import type { Code, Individual, Leg } from './types';

interface Params<Trip> {
  stepOne?: boolean;
  stepTwo?: boolean;
  isEditable?: boolean;
  /** A trip that is begun carries at most its vehicle. */
  mileageLog?: Partial<Trip>;
}
interface TripState {
  selectedGlCode?: Code;
  selectedIndividuals: Individual[];
  /** The latest date that can be chosen. */
  today: string;
}

interface WithRides {
  id: number;
  residentMileageLogsDTO?: readonly Leg[] | null;
}

export abstract class TripForm<Trip extends WithRides, Form> extends RecordForm<
  ScreenProps<Params<Trip>>,
  Form & TripState
> {
  protected abstract readonly variant: Variant;
  /**
   * People are chosen on the trip itself. Those on board of a trip under way are left alone until the agency has said
   * that they stand on it.
   */
  protected get choosesPeople(): boolean {
    return this.peopleOnTrip ?? !this.trip;
  }

  protected override update(change: Change<ScreenState & MileageState & TripState>, done?: () => void) {
    super.update(change as Change<ScreenState & MileageState>, done);
  }

  /** What is ended or corrected; a new trip has none. */
  protected get trip(): Trip | undefined {
    const { stepTwo, isEditable, mileageLog }: Params<Trip> = this.params;
    return stepTwo || isEditable ? (mileageLog as Trip) : undefined;
  }
  /**
   * The trip as it is sent back. A save replaces its rides by those it sends, and a colleague may have begun or ended one
   * since the list was loaded: so they are looked up.
   */
  protected async tripNow(): Promise<Trip | undefined> {
    const { trip } = this;
    if (!trip?.residentMileageLogsDTO || this.choosesPeople) return trip;
    const load = async () => (await this.variant.load(trip.id))?.trip.residentMileageLogsDTO;
    this.offered.forget(['rides']);
    this.offered.load({ ...this.wantedLists(), rides: [trip.id, load] });
    await this.settled('rides');
    const rides = this.list('rides');
    return rides?.status === 'ready' ? { ...trip, residentMileageLogsDTO: rides.rows } : trip;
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

  /** Trips cross time zones: only the driver knows whether an end before the start is right. */
  protected async isEndMeant(times: TripTimes): Promise<boolean> {
    if (!this.mileageSetting.endingDateTime || !endsBeforeStart(times)) return true;
    const { mileageDate, mileageEndDate } = sentTimes(times, this.toldSettings);
    const message = `Start: ${mileageDate}\nEnd: ${mileageEndDate}`;
    return confirm('Save a trip that ends before it starts?', message, { ok: 'Save' });
  }

  handleGlCode(selectedGlCode: Code) {
    this.update({ selectedGlCode });
  }
  protected codeAndPeople() {
    const { selectedGlCode, selectedIndividuals }: TripState = this.state;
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
