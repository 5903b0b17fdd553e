/*
 * Gives the shared trip form what a trip with the own car needs: its fields, its checks and the
 * record to be sent. Start, end and total make up each other: a typed figure is noted as changed,
 * and leaving its field works out the third. Before saving, isComplete does this for figures whose
 * field was never left, waits for the settings, and only then looks for problems. What is sent is
 * built by a function handed to saveTrip, from the form and trip it is called with.
 */
import { StyleSheet, View } from 'react-native';
import { alertDialog, Field, spacing, TextInput, TextInputMultiline } from '../../core/ui';
import { RequiredMark } from '../components/RequiredMark';
import { TripTimeFields } from '../components/TripTimeFields';
import { type Booked, bookedOn, OWN_CAR } from '../comparison';
import { getCurrentDate } from '../dates';
import { PERSONAL } from '../legs/variant';
import { InputWithDollarSign } from '../odometer/InputWithDollarSign';
import { InputWithOCR } from '../odometer/InputWithOCR';
import { acceptedReading, calculateMileage, type Figure, type Figures } from '../odometer/readings';
import { addPersonalMileageLog } from '../requests';
import { TripForm } from '../TripForm';
import { lacksEnd } from '../tripTimes';
import type { PersonalTrip } from '../types';
import { isPlate, type PersonalForm, personalForm, personalProblem, personalRecord } from './tripForm';
import { statusFor } from './tripStatus';

/**
 * Ties the names calculateMileage knows to the fields of the state; setFigure and odometer both go
 * by it.
 */
const fields: Record<Figure, keyof Figures> = {
  Start: 'startingMileage',
  End: 'endingMileage',
  Total: 'totalMileage',
};
/**
 * The order in which changed figures are worked out before saving, whatever order they were typed
 * in. With 100, 150 and 70 all changed, Start makes the total 50, and End and Total then leave it
 * so: the two readings win over the typed total.
 */
const FIGURES: readonly Figure[] = ['Start', 'End', 'Total'];

/** Begins a trip with the own car, ends it, or corrects it. */
export default class AddOrEditMileageLog extends TripForm<PersonalTrip, PersonalForm & Booked> {
  /** Figures that changed since their field was last left. */
  private changed = new Set<Figure>();

  protected readonly variant = PERSONAL;
  protected readonly comparison = OWN_CAR;

  protected formOf(trip?: PersonalTrip) {
    return { ...personalForm(trip), selectedGlCode: bookedOn(trip?.glCodeId, trip) };
  }
  override startState() {
    return { ...this.formOf(this.record), today: getCurrentDate(), showRequiredMsg: false };
  }

  // What is typed

  private edit(changes: Partial<PersonalForm>) {
    // The cast only satisfies the compiler: setState merges, so fields that are not among the
    // changes keep their values.
    this.setState(changes as PersonalForm);
  }
  private setFigure(figure: Figure, text: string) {
    // Stays noted until the field is left or the form is reset, so a figure that never had its
    // blur is still found when saving.
    this.changed.add(figure);
    this.edit({ [fields[figure]]: text });
  }
  /** Leaving a field works out the third figure. */
  calculateMileage(figure: Figure) {
    // Already dealt with, so saving need not work it out again.
    this.changed.delete(figure);
    // Works on the form as the updates before it left it, not on this.state, because leaveFigures
    // may queue several in a row. With a start of 100, a total of 25 and no end, leaving Start
    // sets the end to 125.
    this.setState((form) => calculateMileage(figure, form) as PersonalForm);
  }
  /** On a phone "Save" leaves no field, and a photo never entered one. */
  private leaveFigures() {
    for (const figure of FIGURES) if (this.changed.has(figure)) this.calculateMileage(figure);
    // The callback of an empty update runs once those queued before it are applied, so whoever
    // waits for this reads the finished figures.
    return new Promise<void>((done) => this.setState({}, done));
  }
  onChangeNumberPlate(plateNumber: string) {
    if (isPlate(plateNumber)) this.edit({ plateNumber });
  }
  resetForm() {
    // Otherwise the next save would work out figures for typing that has been thrown away.
    this.changed.clear();
    // The code stays.
    this.setState(({ selectedGlCode }) => ({ ...this.beginning, selectedGlCode, showRequiredMsg: false }));
  }

  // Saving

  protected async isComplete() {
    // Has to come before the checks, which would otherwise see a third figure that is not worked
    // out yet.
    await this.leaveFigures();
    await this.settled('settings');
    // Read after both waits; a state taken earlier would lack the figures that were just
    // completed.
    const { state, toldSettings: settings } = this;
    const asked = { settings, glCode: state.selectedGlCode, isLoaded: this.record !== undefined };
    const problem = personalProblem(state, asked);
    // A problem either names a field, which gets marked, or carries a text, which is shown in a
    // dialog.
    if (problem && 'missing' in problem) {
      // Of two missing places the upper one comes first.
      const isUpper = problem.missing === 'endingLocation' && state.startingLocation === '';
      this.mark(isUpper ? 'startingLocation' : problem.missing);
    } else if (problem) {
      alertDialog('WARNING', problem.text);
      this.stop();
    }
    return !problem;
  }
  protected send() {
    const { toldSettings: settings, loginUserInfo } = this;
    // The status is worked out from the trip that saveTrip passes in, not from this.record.
    // Without such a trip there is no status to work out, and statusFor is not called.
    this.saveTrip({
      recordOf: (form, { trip, now, choosesPeople }) =>
        personalRecord(form, {
          settings,
          glCode: form.selectedGlCode,
          loginId: loginUserInfo.loginId,
          trip: trip && { ...trip, status: statusFor(form, trip, now) },
          choosesPeople,
        }),
      post: addPersonalMileageLog,
      vehicle: this.state.plateNumber,
    });
  }

  override render() {
    const { state, mileageSetting, record: trip } = this;
    const { showRequiredMsg = false } = state;
    // A new trip counts as ended as soon as it has an ending reading or a total, and from then on
    // an empty ending location can be marked. A saved trip always counts so.
    const hasEnd = Boolean(trip || state.endingMileage || state.totalMileage);
    return this.formScreen(
      `${this.params.stepOne ? 'Add' : 'Edit'} Transportation Log`,
      'Mileage Log List',
      <>
        <TripTimeFields
          times={state}
          today={state.today}
          onChange={(times) => this.edit(times)}
          hasEnd={mileageSetting.endingDateTime}
          isEndMissing={showRequiredMsg && lacksEnd(state, mileageSetting)}
        />
        <Field title="Odometer (Miles)">
          <View style={styles.row}>
            {this.odometer('Start', 'Starting')}
            {this.odometer('End', 'Ending')}
          </View>
        </Field>
        <Field title="Total Mileage">
          <TextInput
            placeholder="Total Mileage"
            value={String(state.totalMileage ?? '')}
            keyboardType="numeric"
            returnKeyType="done"
            maxLength={9}
            onChangeText={(text) => this.setFigure('Total', acceptedReading(text))}
            onBlur={() => this.calculateMileage('Total')}
          />
        </Field>
        <Field name="startingLocation" title="Starting Location">
          <TextInput
            placeholder="Starting Location"
            value={state.startingLocation}
            onChangeText={(startingLocation) => this.edit({ startingLocation })}
          />
          <RequiredMark isMissing={showRequiredMsg && state.startingLocation === ''} />
        </Field>
        <Field name="endingLocation" title="Ending Location">
          <TextInput
            placeholder="Ending Location"
            value={state.endingLocation}
            onChangeText={(endingLocation) => this.edit({ endingLocation })}
          />
          <RequiredMark isMissing={showRequiredMsg && hasEnd && state.endingLocation === ''} />
        </Field>
        <Field title="Purpose Of Trip">
          <TextInputMultiline
            placeholder="Purpose Of Trip"
            value={state.purposeOfTrip}
            onChangeText={(purposeOfTrip) => this.edit({ purposeOfTrip })}
          />
        </Field>
        <Field title="Additional Cost">
          <InputWithDollarSign
            placeholder="Additional Cost"
            value={state.additionalCost}
            onChangeText={(additionalCost) => this.edit({ additionalCost })}
          />
        </Field>
        {this.codeAndPeople()}
        {mileageSetting.showPlateNumber && (
          <Field name="plateNumber" title="License Plate#:">
            <TextInput placeholder="License Plate#" value={state.plateNumber} onChangeText={this.onChangeNumberPlate} />
            <RequiredMark
              isMissing={showRequiredMsg && mileageSetting.plateNumberMandatory && state.plateNumber.trim() === ''}
            />
          </Field>
        )}
        <Field title="Reason">
          <TextInputMultiline
            placeholder="Reason"
            value={state.reason}
            onChangeText={(reason) => this.edit({ reason })}
          />
        </Field>
      </>,
    );
  }
  /**
   * Typing and photos both go through setFigure, but only leaving the text field calculates at
   * once. A figure from a photo may therefore wait in the changed set until the trip is saved.
   */
  private odometer(figure: Figure, placeholder: string) {
    return (
      <InputWithOCR
        placeholder={placeholder}
        value={this.state[fields[figure]]}
        onChangeText={(text) => this.setFigure(figure, text)}
        onBlur={() => this.calculateMileage(figure)}
      />
    );
  }
}

/**
 * Both odometer fields start from a width of 150, so they stand side by side where 300 and the gap
 * fit, and otherwise below each other.
 */
const styles = StyleSheet.create({ row: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm } });
