/*
 * Draws and saves the form for one trip with an agency vehicle. Without a record it asks for the
 * vehicle, the start, the people and the inspection; with one it also shows the end and the
 * purpose, and the vehicle can no longer be changed. What is typed goes into the state, while the
 * vehicle and the templates are looked up in the loaded lists each time they are read. isComplete
 * judges the state, and send builds the payload from the same getters that the fields are drawn
 * from.
 */
import { Field, TextInputMultiline, toggled } from '../../core/ui';
import { AgencyVehicleDropDown } from '../components/pickers';
import { TripTimeFields } from '../components/TripTimeFields';
import { getCurrentDate } from '../dates';
import { type Booked, bookedOn, VEHICLE } from '../comparison';
import { AGENCY } from '../legs/variant';
import { LISTS } from '../lists';
import { StartAndEnd } from '../odometer/StartAndEnd';
import { addAgencyMileageLog } from '../requests';
import { TripForm } from '../TripForm';
import { lacksEnd } from '../tripTimes';
import type { AgencyTrip, AgencyVehicleRecord, InspectionOption } from '../types';
import { sendNotice } from './excessiveMileage';
import { Inspection } from './Inspection';
import {
  type AgencyForm,
  agencyForm,
  agencyProblem,
  getSaveMileagePayload,
  readingUnitMapping,
  vehicleOf,
} from './tripForm';

interface State {
  /**
   * Holds the id of the vehicle's record, not the vehicleId inside that record, which is the
   * number shown to people. Only the id is kept, so a fleet that arrives later is picked up by the
   * vehicle getter without another change of state.
   */
  vehicleId?: number;
  /** The inspection was certified while nobody knew the agency's checklists: they don't replace that any more. */
  isCertifiedAlone: boolean;
}

/** Begins a trip with one of the agency's vehicles, ends it, or corrects it. */
export default class AddOrEditAgencyMileageLog extends TripForm<AgencyTrip, AgencyForm & Booked, State> {
  protected readonly variant = AGENCY;
  protected readonly comparison = VEHICLE;

  /**
   * selectedGlCode stands after the spread, so it wins over a field of the same name from
   * agencyForm.
   */
  protected formOf(trip?: AgencyTrip) {
    return { ...agencyForm(trip), selectedGlCode: bookedOn(trip?.glCode, trip) };
  }
  /**
   * The vehicle is read from the params and not from the record: a log that carries nothing but a
   * vehicle is enough to have it chosen from the start.
   */
  override startState() {
    return {
      ...this.formOf(this.record),
      showRequiredMsg: false,
      isCertifiedAlone: false,
      vehicleId: this.params.mileageLog?.vehicleId,
      today: getCurrentDate(),
    };
  }
  override componentDidMount() {
    super.componentDidMount();
    // Only the first load covers the form: the field of the vehicle asks again under the hand.
    void this.inTime('vehicles', 'templates').then(() => this.update({ isLoading: false }));
  }

  /**
   * isComplete waits for 'settings', which is not added here, so the lists of the base class must
   * stay in the spread.
   */
  protected override wantedLists() {
    return { ...super.wantedLists(), vehicles: LISTS.vehicles, templates: LISTS.templates };
  }
  private get vehicle() {
    return vehicleOf(this.rowsOf('vehicles'), this.state.vehicleId, this.params.mileageLog);
  }
  /** Missing while nobody knows whether the agency has any. */
  private get templates() {
    // A ready list without rows gives [], a list that is not ready gives undefined. The form draws
    // the single box for both, but the payload is handed the value as it is and can tell them
    // apart.
    const isKnown = this.list('templates')?.status === 'ready' && !this.state.isCertifiedAlone;
    return isKnown ? this.rowsOf('templates') : undefined;
  }

  // What is typed

  private edit(changes: Partial<AgencyForm>) {
    // The cast only satisfies the type of setState: React merges the change, so fields that are
    // not named keep their values.
    this.setState(changes as AgencyForm);
  }
  updateVehicle({ id }: AgencyVehicleRecord) {
    this.setState({ vehicleId: id });
  }
  handleInspectionCheckbox(option: InspectionOption) {
    // Works from the previous state, so two ticks made before the next drawing both count.
    this.setState(({ selectedInspectionIds: ticked }) => ({ selectedInspectionIds: toggled(ticked, option, 'id') }));
  }
  private certify() {
    // Ticked while the templates are undefined, both flags become true, and the single box stays
    // even when the templates arrive. Pressed again, both become false and the templates may take
    // over. With a ready but empty list the templates are [], which is truthy, so isCertifiedAlone
    // stays false.
    const isCertified = !this.state.isPreTripVehicleInspection;
    this.setState({ isPreTripVehicleInspection: isCertified, isCertifiedAlone: isCertified && !this.templates });
  }
  resetForm() {
    // isCertifiedAlone has to fall together with the tick; left true, it would go on hiding
    // templates that are ready.
    this.setState({ ...this.beginning, showRequiredMsg: false, isCertifiedAlone: false });
  }

  // Saving

  protected async isComplete() {
    // The settings go into the check, so it waits for them first. State and vehicle are read after
    // the wait and therefore hold what was typed in the meantime.
    await this.settled('settings');
    const { state, vehicle, toldSettings: settings } = this;
    const asked = { settings, vehicle, glCode: state.selectedGlCode, isLoaded: this.record !== undefined };
    const problem = agencyProblem(state, asked);
    // A problem comes in one of two kinds: missing fields are marked in the form, anything else is
    // told as text. Both make the answer false.
    if (problem && 'missing' in problem) this.mark(problem.missing);
    else if (problem) this.refuse(problem.text);
    return !problem;
  }
  protected send() {
    // Taken once for the whole save: recordOf and the notice afterwards work with the same
    // vehicle, even if the lists or the choice change while the request is under way.
    const { vehicle, toldSettings: settings, templates } = this;
    this.saveTrip({
      // The form comes in as an argument, so the payload is built from what saveTrip hands over
      // and not from the state of that moment.
      recordOf: (form, { trip, choosesPeople }) => {
        const glCode = form.selectedGlCode;
        return getSaveMileagePayload(form, { settings, vehicle, glCode, trip, choosesPeople, templates });
      },
      post: addAgencyMileageLog,
      vehicle: vehicle?.vehicleId,
      after: (saved) => sendNotice(saved, vehicle),
    });
  }

  override render() {
    const fields = this.state.isLoading ? undefined : this.fields();
    return this.formScreen(`${this.record ? 'Edit' : 'Add'} Entry`, 'Transportation Logs', fields);
  }

  private fields() {
    // The vehicle is marked as required only on a new trip, because the picker is disabled on an
    // existing one. The end of the odometer needs just a trip, the end of the time also needs the
    // endingDateTime setting.
    const { state, mileageSetting, record: trip, vehicle } = this;
    const { showRequiredMsg = false } = state;
    // Without a unit the title is left without brackets.
    const unit = readingUnitMapping(vehicle?.readingUnit);
    return (
      <>
        <Field name="vehicle" title="Vehicle">
          <AgencyVehicleDropDown
            list={this.list('vehicles')}
            vehicle={vehicle}
            updateVehicle={this.updateVehicle}
            isDisable={trip !== undefined}
            isRequired={showRequiredMsg && !trip}
          />
        </Field>
        <Field name="odometer" title={`Odometer ${unit ? `(${unit})` : ''}`}>
          <StartAndEnd
            readings={state}
            names={['Starting', 'Ending']}
            hasEnd={trip !== undefined}
            isRequired={showRequiredMsg}
            onChange={(change) => this.edit(change as Partial<AgencyForm>)}
          />
        </Field>
        <TripTimeFields
          times={state}
          today={state.today}
          onChange={(times) => this.edit(times)}
          hasEnd={trip !== undefined && mileageSetting.endingDateTime}
          isEndMissing={showRequiredMsg && lacksEnd(state, mileageSetting)}
        />
        {this.codeAndPeople()}
        {trip && (
          <Field title="Purpose Of Trip">
            <TextInputMultiline
              placeholder="Purpose Of Trip"
              value={state.purposeOfTrip}
              onChangeText={(purposeOfTrip) => this.edit({ purposeOfTrip })}
            />
          </Field>
        )}
        <Inspection
          inspectionList={this.templates ?? []}
          isCertified={state.isPreTripVehicleInspection}
          ticked={state.selectedInspectionIds}
          onCertify={this.certify}
          onTick={this.handleInspectionCheckbox}
        />
      </>
    );
  }
}
