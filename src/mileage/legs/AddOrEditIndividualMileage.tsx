/*
 * Runs the form for one person's ride, with RecordForm as the base for state, lists and saving.
 * The route's params decide whether there is a ride to work on, and most fields open, lock or
 * appear by that. Choices build on each other: the person decides which programs are loaded, and
 * person and program decide the funding streams, so a change further up clears what lies below. On
 * saving, the lists are waited for before the form is checked, and the payload is then built from
 * the form that save hands over.
 */
import type { ScreenProps } from '../../base/screenBase';
import { sameId } from '../../core/helpers';
import type { WantedLists } from '../../core/loadedLists';
import { Field, SelectSingleItemModal, TextInput } from '../../core/ui';
import type { Id } from '../../core/userInfo';
import { PATIENCE, waitAtMost } from '../../core/wait';
import { MileageLogIndividuals } from '../components/MileageLogIndividuals';
import { FundingStream, ProgramByResident } from '../components/pickers';
import { RequiredMark } from '../components/RequiredMark';
import { LISTS, type Rows } from '../lists';
import { StartAndEnd } from '../odometer/StartAndEnd';
import { RecordForm } from '../RecordForm';
import { addIndividualMileageLog } from '../requests';
import type { Code, FundingOption, Individual, Leg, PersonalTrip, ProgramOption } from '../types';
import { RIDE } from '../comparison';
import { getSaveMileagePayload, type LegForm, legForm, validateMileageLog } from './legForm';
import { AGENCY, PERSONAL } from './variant';

interface Params {
  /**
   * Only picks the title here: "Add" when set, otherwise "Edit", also when a ride is being ended.
   */
  stepOne?: boolean;
  /**
   * Either this or isEditable makes the form look up an existing ride; the class treats the two
   * alike.
   */
  stepTwo?: boolean;
  isEditable?: boolean;
  /**
   * Saving and recordNow read the id without a fallback, so the route has to bring the trip.
   */
  mileageLog?: Pick<PersonalTrip, 'id' | 'residentMileageLogsDTO'>;
  /**
   * Which ride of the trip is meant; not looked at for a new one.
   */
  logId?: Id | null;
  /** "personal" for trips with the own car. */
  mileageType?: string;
}
const NO_PAYER = 'The funding streams could not be loaded. You can add one when you end or edit the ride.';
/**
 * The keys are spelled out as undefined because setState merges: leaving them out would keep the
 * old program and payer.
 */
const NOTHING_BELOW = { selectedProgram: undefined, selectedFundingStream: undefined };

/** Begins one person's ride within a trip, ends it, or corrects it. */
export default class AddOrEditIndividualMileage extends RecordForm<Leg, LegForm, ScreenProps<Params>> {
  protected readonly comparison = RIDE;

  /**
   * Undefined stands for a new ride throughout the class: the person can be chosen, the end fields
   * are hidden and the order of the odometer readings is not checked.
   */
  protected get record(): Leg | undefined {
    const { stepTwo, isEditable, mileageLog, logId } = this.params;
    if (!stepTwo && !isEditable) return undefined;
    return (mileageLog?.residentMileageLogsDTO ?? []).find(({ id }) => sameId(id, logId));
  }
  protected formOf(leg?: Leg) {
    return legForm(leg);
  }
  /**
   * Loads the whole trip again and picks this ride out of it by id, since the record from the
   * params is as old as the navigation. The wait is limited by PATIENCE. Without a trip, or
   * without the ride in it, the result is undefined.
   */
  protected async recordNow() {
    const variant = this.params.mileageType === 'personal' ? PERSONAL : AGENCY;
    const now = await waitAtMost(PATIENCE, variant.load(this.params.mileageLog!.id));
    return now?.trip.residentMileageLogsDTO.find(({ id }) => sameId(id, this.record?.id));
  }
  override startState() {
    return this.formOf(this.record);
  }

  // Lists

  private get residentId() {
    // The selection is an array, but only its first person counts; an empty one gives undefined,
    // and then neither programs nor funding streams are asked for.
    return this.state.selectedIndividuals[0]?.id;
  }
  /** Who rides in which program and who pays is settled when the ride begins; only what is missing can be added. */
  private get isProgramOpen(): boolean {
    // A ride with an ohId keeps its program. One without can still get it, provided the settings
    // have individualProgram.
    const leg = this.record;
    return !leg || (!leg.ohId && this.mileageSetting.individualProgram);
  }
  private get isFundingOpen(): boolean {
    // True for a new ride as well as for one whose fsId is missing or 0.
    return !this.record?.fsId;
  }
  /**
   * Depends on the settings, the record and what is chosen, so the set of lists changes while the
   * form is filled in.
   */
  protected override wantedLists() {
    const { residentId, mileageSetting: settings } = this;
    const ohId = this.state.selectedProgram?.ohId;
    const wanted: WantedLists<Rows> = { settings: LISTS.settings };
    if (settings.customCode) wanted.customCodes = LISTS.customCodes;
    // The person can't be changed on an existing ride, so the list of people would be of no use
    // there.
    if (!this.record) wanted.individuals = LISTS.individuals;
    if (residentId && this.isProgramOpen) {
      wanted.programs = [residentId, () => this.getProgramListByResident(residentId)];
    }
    if (residentId && ohId && this.isFundingOpen && settings.individualFundingStream) {
      const load = () => this.getFundingStreamByProgramId(ohId, residentId);
      // The key names both things the rows depend on: program 12 and person 7 give "12/7", and
      // changing either gives another key.
      wanted.fundingStreams = [`${ohId}/${residentId}`, load];
    }
    return wanted;
  }
  /** The program has funding streams to choose from. */
  private get isExistFundingStream(): boolean {
    // Reads the rows at hand, so it is also false when the list has none because it could not be
    // loaded; isPayerUnknown tells that case apart.
    return this.state.selectedProgram !== undefined && this.rowsOf('fundingStreams').length > 0;
  }
  /** The payer is missing, and nobody could say who there is to choose from. */
  private get isPayerUnknown(): boolean {
    const { selectedProgram, selectedFundingStream } = this.state;
    const isAsked = this.mileageSetting.individualFundingStream && selectedProgram && !selectedFundingStream;
    // A list that is ready but empty is an answer: the program has no payers, and nothing is in
    // doubt. Any other status, or no list, leaves it open.
    return Boolean(isAsked) && this.list('fundingStreams')?.status !== 'ready';
  }
  /** The ride keeps the code that it had until the agency's codes say otherwise. */
  private codeOf({ customeCodeItem: code }: LegForm): Partial<Code> | undefined {
    // A code with a title is complete and is used as it is; only one known by its id alone needs
    // the lookup below.
    if (!code || code.title !== undefined) return code;
    const codes = this.list('customCodes');
    // A loaded list has the last word: an id that is not in it gives undefined, and isComplete
    // then asks for a code if the settings want one.
    if (codes?.status === 'ready') return codes.rows.find(({ id }) => sameId(id, code.id));
    // Without a loaded list the bare id is kept, except when the settings have been told and they
    // use no codes.
    return this.toldSettings && !this.toldSettings.customCode ? undefined : code;
  }
  private get customCode() {
    return this.codeOf(this.state);
  }

  // What is chosen

  private edit(changes: Partial<LegForm>) {
    // The cast only satisfies the type: setState merges, so fields that are not in the changes
    // keep their values.
    this.setState(changes as LegForm);
  }
  handleSelectedIndividuals(selectedIndividuals: Individual[]) {
    // Picking the same person again must not wipe the program and payer already chosen.
    const isSame = sameId(selectedIndividuals[0]?.id, this.residentId);
    if (!isSame) this.edit({ selectedIndividuals, ...NOTHING_BELOW });
  }
  handleProgram(selectedProgram: ProgramOption) {
    if (sameId(selectedProgram.ohId, this.state.selectedProgram?.ohId)) return;
    // Funding streams are loaded per program, so a payer chosen under the old one can't be carried
    // over.
    this.edit({ selectedProgram, selectedFundingStream: undefined });
  }
  handleFundingStream(selectedFundingStream: FundingOption) {
    this.edit({ selectedFundingStream });
  }
  private handleCode(customeCodeItem: Code) {
    this.setState({ customeCodeItem });
  }
  resetForm() {
    // The code stays.
    const form = { ...this.beginning, customeCodeItem: this.state.customeCodeItem };
    // An existing ride goes back to how the form began. A new one also gets an empty starting
    // reading and location, whatever it began with.
    this.edit(this.record ? form : { ...form, startingReading: '', startingLocation: '' });
    if (this.record) this.update({ showRequiredMsg: false });
  }

  // Saving

  protected async isComplete() {
    // The settings come first because they decide which other lists are wanted and which fields
    // are required.
    await this.settled('settings');
    // A program whose funding streams got lost is none without any: the ride would go without its payer.
    if (this.list('fundingStreams')?.status === 'failed') this.offered.loadFailed();
    // Covers the funding streams just asked for again. Only after this wait can
    // isExistFundingStream and the code be relied on.
    await this.settled('customCodes', 'fundingStreams');
    // Read after the waits, so that the checks see the state and settings as they are now and not
    // as they were at the tap.
    const { state, record: leg, mileageSetting: settings, isExistFundingStream } = this;
    const missing = validateMileageLog(state, { settings, isExistFundingStream, isLoaded: leg !== undefined });
    if (missing) this.mark(missing);
    else if (settings.customCode && !this.customCode) this.refuse(`${settings.customCodeLabel ?? ''} is Required.`);
    else if (leg && !(Number(state.endingReading) > Number(state.startingReading))) {
      // The negated comparison also refuses a reading that is no number, as any comparison with
      // NaN is false. From 100 to 100 is refused, from 100 to 100.5 passes.
      this.refuse('Ending Odometer Should be Greater Than Starting Odometer.');
    } else return true;
    // Reached after each mark or refusal; one attempt reports only the first problem found.
    return false;
  }
  /**
   * A question and not a refusal: a ride saved without a payer keeps its funding field open, so it
   * can be added later.
   */
  protected doubt() {
    return this.isPayerUnknown ? { title: 'Save without a funding stream?', text: NO_PAYER } : undefined;
  }
  /**
   * Needs a chosen person, whose text names the ride for save. The payload is made from the form
   * passed to recordOf, and its code is worked out at that moment, so both belong to the same
   * form.
   */
  protected send() {
    const { record: leg } = this;
    const { mileageLog, mileageType } = this.params;
    const isPersonal = mileageType === 'personal';
    void this.save({
      recordOf: (form) =>
        getSaveMileagePayload(form, { tripId: mileageLog!.id, isPersonal, leg, code: this.codeOf(form) }),
      post: addIndividualMileageLog,
      kind: 'Individual Log',
      about: this.state.selectedIndividuals[0].text,
    });
  }

  override render() {
    return this.formScreen(
      `${this.params.stepOne ? 'Add' : 'Edit'} ${this.resLabel(1)}`,
      'Odometer Log List',
      <>
        {this.whoAndWhoPays()}
        {this.way()}
        {this.codeField()}
      </>,
    );
  }

  /**
   * The fields unlock from top to bottom: no program without a person, no payer without a program.
   * What an existing ride has settled stays locked.
   */
  private whoAndWhoPays() {
    const { state, mileageSetting, record: leg, residentId } = this;
    const { showRequiredMsg = false, selectedProgram } = state;
    const person = this.resLabel(1);
    return (
      <>
        <Field name="individual" title={person}>
          <MileageLogIndividuals
            individualLabel={person}
            list={this.list('individuals')}
            individuals={state.selectedIndividuals}
            handleSelectedIndividuals={this.handleSelectedIndividuals}
            disabled={leg !== undefined}
            isRequired={showRequiredMsg}
          />
        </Field>
        <Field name="program" title="Program">
          <ProgramByResident
            list={this.list('programs')}
            selectedProgram={selectedProgram}
            handleProgram={this.handleProgram}
            disabled={!residentId || !this.isProgramOpen}
            isRequired={showRequiredMsg && mileageSetting.individualProgram}
          />
        </Field>
        {mileageSetting.individualFundingStream && (
          <Field name="fundingStream" title="Funding Stream">
            <FundingStream
              list={this.list('fundingStreams')}
              selectedFundingStream={state.selectedFundingStream}
              handleFundingStream={this.handleFundingStream}
              disabled={!selectedProgram || !this.isFundingOpen}
              isRequired={showRequiredMsg && this.isExistFundingStream}
            />
          </Field>
        )}
      </>
    );
  }

  /**
   * The end of the odometer and the ending location appear only for an existing ride. Locations
   * are marked as missing only where the settings ask for them.
   */
  private way() {
    const { state, mileageSetting, record: leg } = this;
    const { showRequiredMsg = false, startingLocation, endingLocation } = state;
    return (
      <>
        <Field name="odometer" title="Odometer">
          <StartAndEnd
            readings={state}
            names={['Starting Odometer', 'Ending Odometer']}
            hasEnd={leg !== undefined}
            isRequired={showRequiredMsg}
            onChange={(change) => this.edit(change)}
          />
        </Field>
        <Field name="startingLocation" title="Starting Location">
          <TextInput
            placeholder="Starting Location"
            value={startingLocation ?? ''}
            onChangeText={(text) => this.edit({ startingLocation: text })}
          />
          <RequiredMark isMissing={showRequiredMsg && mileageSetting.startingLocation && !startingLocation} />
        </Field>
        {leg && (
          <Field name="endingLocation" title="Ending Location">
            <TextInput
              placeholder="Ending Location"
              value={endingLocation ?? ''}
              onChangeText={(text) => this.edit({ endingLocation: text })}
            />
            <RequiredMark isMissing={showRequiredMsg && mileageSetting.endingLocation && !endingLocation} />
          </Field>
        )}
      </>
    );
  }

  /**
   * A code known only by its id has no title to show, so the label stands in its place; it still
   * counts as chosen and gets no mark.
   */
  private codeField() {
    const { customCode, customCodeLabel = '' } = this.mileageSetting;
    if (!customCode) return null;
    const codes = this.list('customCodes');
    return (
      <Field title={customCodeLabel}>
        <SelectSingleItemModal
          placeholderText={this.customCode?.title ?? customCodeLabel}
          listOfItem={codes?.rows}
          labelKey="title"
          modalHeaderText={customCodeLabel}
          loading={codes?.status === 'loading'}
          onRetry={codes?.retry}
          onPressAction={this.handleCode}
        />
        <RequiredMark isMissing={Boolean(this.state.showRequiredMsg) && !this.customCode} />
      </Field>
    );
  }
}
