/*
 * Edits a draft of the attendance filters and hands it on only when it is applied or reset. On
 * mounting, the stored record is read into the draft while programs and funding streams load
 * beside it. Each choice changes only the draft in the state. Apply and reset both wait for the
 * stored record, then go through one closing step that saves the filters, tells the caller and
 * goes back; closing the screen saves nothing.
 */
import { StyleSheet, View } from 'react-native';
import type { ScreenProps } from '../base/screenBase';
import { formatDateToString } from '../core/datetime';
import { FilterLayout } from '../core/filters/FilterLayout';
import type { ProgramTreeNode } from '../core/programs/tree';
import { DatePickerComponent, FieldRow, spacing, TextInput, TimePickerComponent, Field } from '../core/ui';
import { API } from './API';
import { type AttendanceFilters, blankFilters, forProgram, NO_STREAM, storedFilters } from './filters';
import { ProgramFilter } from './ProgramFilter';
import type { FundingStreamOption } from './types';
import { FundingStream } from './windows';

interface Params {
  /** For which kind of screen: "resLastName" searches by name, "scancheckin" chooses the funding stream itself. */
  prevScreen?: string;
  /**
   * Called with the final filters once they are saved and before this screen goes back; closing
   * without applying doesn't call it.
   */
  returnData?: (filters: AttendanceFilters) => void;
}

interface State {
  filters: AttendanceFilters;
  /**
   * One field for both sheets, so they can't be open at the same time; undefined means that
   * neither is.
   */
  openSheet?: 'program' | 'stream';
}

/** Day, time, program and funding stream for all attendance screens. */
export default class AttendanceFilter extends API<ScreenProps<Params>, State> {
  /** A choice applied before the stored record is there would be lost to it. */
  private restored?: Promise<void>;
  /**
   * Never set back to false, because after the first successful press this screen is on its way
   * out.
   */
  private isLeaving = false;
  private isProgramNew = false;

  override startState() {
    return { ...this.attendanceState(), filters: blankFilters() };
  }
  override componentDidMount() {
    // Not awaited, so the loads below start at once. The promise is kept for applyFilter and
    // resetApply to wait on.
    this.restored = this.restore();
    this.loadPrograms();
    void this.fundingStreamActiveApi();
  }
  private async restore() {
    const { filters, isStored } = await storedFilters();
    // Resolves in the callback of setState, so `restored` is done only when the state really holds
    // the record, not merely when it has been read. Without a stored record the blank filters
    // stay.
    if (isStored) await new Promise<void>((done) => this.setState({ filters }, done));
  }
  protected loadPrograms() {
    void this.locationsAttendanceApi(this.loginUserInfo.loginId);
  }

  private choose(change: Partial<AttendanceFilters>) {
    // Merges into the newest draft rather than the one last drawn, so two changes in quick
    // succession don't undo each other.
    this.setState(({ filters }) => ({ filters: { ...filters, ...change } }));
  }
  protected pickProgram(program: ProgramTreeNode) {
    // Once true it stays true: going from program 7 to 9 and back to 7 still counts as new,
    // because the first pick has already replaced the funding stream.
    this.isProgramNew ||= program.id !== this.state.filters.selectedLocation.id;
    this.setState(({ filters }) => ({ filters: forProgram(filters, program, this.streamsOf(program)) }));
    this.closeSheet();
  }
  protected pickStream(selectedFundingStream: FundingStreamOption) {
    this.choose({ selectedFundingStream });
    this.closeSheet();
  }
  protected openPrograms() {
    this.setState({ openSheet: 'program' });
  }
  protected openStreams() {
    this.setState({ openSheet: 'stream' });
  }
  protected closeSheet() {
    this.setState({ openSheet: undefined });
  }

  async applyFilter() {
    // The draft must be read after this wait. Taken earlier, it could still be the blank one and
    // would overwrite the stored record.
    await this.restored;
    const { filters } = this.state;
    await this.finish(this.isProgramNew ? this.forNewProgram(filters) : filters);
  }
  /** Its funding streams may have come only after it was picked. While they are unknown, the next screen asks for one. */
  private forNewProgram(filters: AttendanceFilters): AttendanceFilters {
    const { selectedLocation: program } = filters;
    // While the streams are loading, an empty list doesn't mean that the program has none, so no
    // stream is claimed. Once they are loaded, the choice is worked out again, as the pick may
    // have been made with an empty list.
    if (this.state.fundinStreamLoader) return { ...filters, selectedFundingStream: NO_STREAM };
    return forProgram(filters, program, this.streamsOf(program));
  }
  async resetApply() {
    await this.restored;
    // The blank filters go straight to the closing step without passing through the draft.
    await this.finish(blankFilters());
  }
  /** The screen beneath reads the stored record as soon as it is in front again. A second press finds this one closing. */
  private async finish(filters: AttendanceFilters) {
    if (this.isLeaving) return;
    // Set before the first await, so a second press during saving returns at once instead of going
    // back two screens.
    this.isLeaving = true;
    await this.attendanceFilters(filters);
    this.params.returnData?.(filters);
    this.prevScreen();
  }

  private timeField(field: 'fromTime' | 'toTime', title: string) {
    const { filters } = this.state;
    // Both dates are compared as text in the same format. Only today has times still to come, so
    // only then are future times barred; on an earlier day every time may be picked.
    const isToday = filters.date1 === formatDateToString();
    return (
      <View style={styles.half}>
        <Field title={title}>
          <TimePickerComponent
            title={`${title} time is ${filters[field]}`}
            placeholder={title}
            dateValue={filters[field]}
            isPastTimeAllow
            isFutureTimeAllow={!isToday}
            onDateChange={(time) => this.choose({ [field]: time })}
          />
        </Field>
      </View>
    );
  }
  /**
   * The empty string stands in for a name not yet set, which keeps the text field controlled from
   * the first drawing on.
   */
  private nameField(field: 'selectedFirstName' | 'selectedLastName', words: string) {
    return (
      <Field title={`${this.resLabel(1)} ${words}`}>
        <TextInput
          placeholder={words}
          placeholderTextColor="#ccc"
          value={this.state.filters[field] ?? ''}
          onChangeText={(text) => this.choose({ [field]: text })}
        />
      </Field>
    );
  }

  override render() {
    const { filters, openSheet, locationsDataSource, locationsLoader, locationsFailed } = this.state;
    const { fundingStreamsFailed } = this.state;
    const { selectedLocation, selectedFundingStream } = filters;
    const { prevScreen: mode } = this.params;
    // Worked out anew at each drawing, so streams that arrive late appear by themselves. An empty
    // list hides the field, except after a failed load: then it stays, because its sheet offers
    // the retry.
    const streams = this.streamsOf(selectedLocation);
    return (
      <FilterLayout
        title="Attendance Filter"
        onClose={this.prevScreen}
        onReset={this.resetApply}
        onApply={this.applyFilter}
      >
        <Field title="Pick Date">
          <DatePickerComponent
            title={`selected date is ${filters.date1}`}
            placeholder="Select Pick Date"
            dateValue={filters.date1}
            maxDate={formatDateToString()}
            onDateChange={(date1) => this.choose({ date1 })}
          />
        </Field>
        <View style={styles.times}>
          {this.timeField('fromTime', 'From')}
          {this.timeField('toTime', 'To')}
        </View>
        {mode === 'resLastName' && (
          <>
            {this.nameField('selectedFirstName', 'First Name')}
            {this.nameField('selectedLastName', 'Last Name')}
          </>
        )}
        <Field title="Programs">
          <FieldRow
            label="Programs"
            text={selectedLocation.label}
            isPrompt={!(selectedLocation.data.currentId > 0)}
            onPress={this.openPrograms}
          />
        </Field>
        {mode !== 'scancheckin' && (streams.length > 0 || fundingStreamsFailed) && (
          <Field title="Funding Stream">
            <FieldRow
              label="Funding Stream"
              text={selectedFundingStream.title}
              isPrompt={!selectedFundingStream.fS_Id}
              onPress={this.openStreams}
            />
          </Field>
        )}
        <ProgramFilter
          open={openSheet === 'program'}
          tree={locationsDataSource}
          loading={locationsLoader}
          onRetry={locationsFailed ? this.loadPrograms : undefined}
          selectedProgram={selectedLocation}
          onSelectedProgram={this.pickProgram}
          onClose={this.closeSheet}
        />
        <FundingStream
          showModal={openSheet === 'stream'}
          listFTOfItem={streams}
          loader={this.state.fundinStreamLoader}
          onRetry={fundingStreamsFailed ? this.fundingStreamActiveApi : undefined}
          onSuccess={this.pickStream}
          onClose={this.closeSheet}
        />
      </FilterLayout>
    );
  }
}

/**
 * Both time fields take an equal share of the row.
 */
const styles = StyleSheet.create({
  times: { flexDirection: 'row', gap: spacing.lg },
  half: { flex: 1 },
});
