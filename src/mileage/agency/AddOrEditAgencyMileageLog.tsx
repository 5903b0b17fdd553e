import { Field, TextInputMultiline, toggled } from '../../core/ui';
import { AgencyVehicleDropDown } from '../components/pickers';
import { TripTimeFields } from '../components/TripTimeFields';
import { getCurrentDate } from '../dates';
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

interface State extends AgencyForm {
  vehicleId?: number;
  /** The inspection was certified while nobody knew the agency's checklists: they don't replace that any more. */
  isCertifiedAlone: boolean;
}

/** Begins a trip with one of the agency's vehicles, ends it, or corrects it. */
export default class AddOrEditAgencyMileageLog extends TripForm<AgencyTrip, State> {
  protected readonly variant = AGENCY;

  private beginning() {
    const { trip } = this;
    const selectedGlCode = trip?.glCode ? { id: trip.glCode, title: trip.glCodeTitle ?? '' } : undefined;
    return { ...agencyForm(trip), selectedGlCode, showRequiredMsg: false, isCertifiedAlone: false };
  }
  startState() {
    return { ...this.beginning(), vehicleId: this.params.mileageLog?.vehicleId, today: getCurrentDate() };
  }
  componentDidMount() {
    super.componentDidMount();
    // Only the first load covers the form: the field of the vehicle asks again under the hand.
    void this.inTime('vehicles', 'templates').then(() => this.update({ isLoading: false }));
  }

  protected wantedLists() {
    return { ...super.wantedLists(), vehicles: LISTS.vehicles, templates: LISTS.templates };
  }
  private get vehicle() {
    return vehicleOf(this.rowsOf('vehicles'), this.state.vehicleId, this.params.mileageLog);
  }
  /** Missing while nobody knows whether the agency has any. */
  private get templates() {
    const isKnown = this.list('templates')?.status === 'ready' && !this.state.isCertifiedAlone;
    return isKnown ? this.rowsOf('templates') : undefined;
  }

  // What is typed

  private edit(changes: Partial<AgencyForm>) {
    this.setState(changes as AgencyForm);
  }
  updateVehicle({ id }: AgencyVehicleRecord) {
    this.setState({ vehicleId: id });
  }
  handleInspectionCheckbox(option: InspectionOption) {
    this.setState(({ selectedInspectionIds: ticked }) => ({ selectedInspectionIds: toggled(ticked, option, 'id') }));
  }
  private certify() {
    const isCertified = !this.state.isPreTripVehicleInspection;
    this.setState({ isPreTripVehicleInspection: isCertified, isCertifiedAlone: isCertified && !this.templates });
  }
  resetForm() {
    this.setState(this.beginning());
  }

  // Saving

  async saveMileageLog() {
    if (this.state.disableSaveButton) return;
    this.update({ disableSaveButton: true });
    await this.settled('settings');
    const { state, trip, vehicle, toldSettings: settings, choosesPeople, templates } = this;
    const glCode = state.selectedGlCode;
    const problem = agencyProblem(state, { settings, vehicle, glCode, isLoaded: trip !== undefined });
    if (problem && 'missing' in problem) return this.mark(problem.missing);
    if (problem) return void this.refuse(problem.text);
    if (!(await this.isEndMeant(state))) return this.stop();
    const sent = { settings, vehicle, glCode, trip: await this.tripNow(), choosesPeople, templates };
    const record = getSaveMileagePayload(state, sent);
    this.save<AgencyTrip>({
      form: record,
      send: () => addAgencyMileageLog(record),
      success: `Transportation Log ${trip ? 'Updated' : 'Created'} Successfully.`,
      isNew: !trip,
      after: (saved) => sendNotice(saved, vehicle),
    });
  }

  render() {
    const fields = this.state.isLoading ? undefined : this.fields();
    return this.formScreen(`${this.trip ? 'Edit' : 'Add'} Entry`, 'Transportation Logs', fields);
  }

  private fields() {
    const { state, mileageSetting, trip, vehicle } = this;
    const { showRequiredMsg = false } = state;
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
