/*
 * Edits the care tracker's filters as a draft in this screen's state. On mount the stored filters
 * are restored into it while programs, group activities and people load alongside. Choices change
 * only the state until they are applied; applying or resetting stores the record, tells the list
 * to reload and goes back to the care tracker. Both wait for the restore first, so a late record
 * can't overwrite what was decided.
 */
import { Links } from '../base/links';
import type { ScreenProps } from '../base/screenBase';
import { CT_ASSIGNED_BY } from '../core/constants';
import { FilterLayout } from '../core/filters/FilterLayout';
import { ProgramSheet } from '../core/programs/ProgramTree';
import type { ProgramTreeNode } from '../core/programs/tree';
import { wordStartSearch } from '../core/search';
import { GetCareTrackerFilter } from '../core/storage/records';
import type { GroupActivity } from '../core/types/careTracker';
import type { ShortRecord } from '../core/types/people';
import { FieldRow, PickerSheet, SelectSingleItemModal, Field } from '../core/ui';
import { type Assignee, type CareTrackerFilters, filtersOf, noFilters, restoreFilters } from './filters';

interface Params {
  /** The list's reload; it reads the stored record for itself. */
  returnApi: (filters: Partial<CareTrackerFilters>) => void;
}

/**
 * The filters are partial because the state holds none of them until the stored record has been
 * read.
 */
interface State extends Partial<CareTrackerFilters> {
  /**
   * One field for both sheets, so they can't be open at the same time.
   */
  openSheet?: 'program' | 'individual';
}

/** Narrows the care tracker to a program, a person, an assignee or a group activity. */
export default class ResidentFilters extends Links<ScreenProps<Params>, State> {
  /** A choice applied before the stored record is there would be lost to it. */
  private restored?: Promise<void>;
  /** Whose people are offered; everybody's for null. */
  private program: number | null = null;

  override componentDidMount() {
    // The promise is kept, not awaited, so the other loads start at once while applying and
    // resetting can still wait for it.
    this.restored = this.restore();
    void this.locationsApi(this.loginUserInfo.loginId);
    void this.groupActivityApi();
    this.loadPeople();
  }

  private async restore() {
    const stored = await GetCareTrackerFilter();
    // Resolved from the setState callback, so whoever awaits restored finds the filters in state
    // and not merely requested.
    await new Promise<void>((done) => this.setState(restoreFilters(stored, this.resLabel()), done));
  }

  async applyFilter() {
    await this.restored;
    // The state is read only after the wait, so it includes the stored filters that were left
    // unchanged.
    await this.finish(filtersOf(this.state));
  }

  async resetBasicFilters() {
    await this.restored;
    // The same object goes into state for the form and on to finish(). Reading it back from state
    // right after setState could still give the old filters.
    const none = noFilters(this.resLabel());
    this.setState(none);
    await this.finish(none);
  }

  /** The list reads the stored record as soon as it is told, so storing comes first. */
  private async finish(careTrackerFilters: Partial<CareTrackerFilters>) {
    await this.storeCareTrackerFilters(careTrackerFilters);
    this.params.returnApi(careTrackerFilters);
    this.goToCareTracker(undefined);
  }

  /** The chosen person stays, whichever program follows. */
  pickProgram(selectedLocation: ProgramTreeNode) {
    this.setState({ selectedLocation });
    // The people offered follow the program just picked. The id is taken from the node, as the
    // state may not have changed yet.
    this.loadPeople(selectedLocation.data.currentId);
  }
  private loadPeople(program: number | null = null) {
    // Remembered for the retry, so that after a failed load the same program's people are asked
    // for again.
    this.program = program;
    // Emptied before the request, so that people of the former program can't be picked while the
    // new ones are on their way.
    this.setState({ individualsFilterDataSource: [], individualsFilterDataBasicSource: [] });
    void this.getIndividualByProgramId(program, 0, 0, '');
  }
  pickIndividual(selectedIndividual: ShortRecord) {
    // The choice and the closing of the sheet go into one update, so there is no render with only
    // one of them.
    this.setState({ selectedIndividual, openSheet: undefined });
  }
  pickAssignee(selectedAssignedto: Assignee) {
    this.setState({ selectedAssignedto });
  }
  pickGroupActivity(selectedGroupActivity: GroupActivity) {
    this.setState({ selectedGroupActivity });
  }

  openPrograms() {
    // This only shows the sheet; the programs were already requested on mount.
    this.setState({ openSheet: 'program' });
  }
  openIndividuals() {
    this.setState({ openSheet: 'individual' });
  }
  closeSheet() {
    this.setState({ openSheet: undefined });
  }

  override render() {
    // A program counts as chosen only if its currentId is a number above 0: '12' does, while 0 or
    // no program leaves the row looking like a prompt, since undefined becomes NaN and NaN > 0 is
    // false. A person needs any id other than 0.
    const { selectedGroupActivity, selectedLocation, selectedAssignedto, selectedIndividual } = this.state;
    // The group activity field appears only once there are activities to choose from. The people
    // sheet offers a retry only when individualsLost is set, so an empty list that loaded properly
    // reads as 'No Individual Found'.
    const { groupActivityDataSource, individualsFilterDataBasicSource, openSheet } = this.state;
    const person = this.resLabel();
    const people = this.resLabel(0);
    return (
      <FilterLayout
        title={`${this.getCustomLabel('ctLabelSetting', 'Tracker')} Search`}
        onClose={this.prevScreen}
        onReset={this.resetBasicFilters}
        onApply={this.applyFilter}
      >
        <Field title="Select Program">
          <FieldRow
            label="Program"
            text={selectedLocation?.label ?? ''}
            isPrompt={!(Number(selectedLocation?.data.currentId) > 0)}
            onPress={this.openPrograms}
          />
        </Field>
        <Field title={`Select ${person}`}>
          <FieldRow
            label={person}
            text={selectedIndividual?.text ?? ''}
            isPrompt={!selectedIndividual?.id}
            onPress={this.openIndividuals}
          />
        </Field>
        {selectedAssignedto && (
          <Field title="Assigned To">
            <SelectSingleItemModal
              placeholderText={selectedAssignedto.title || 'Select Assigned To'}
              listOfItem={CT_ASSIGNED_BY}
              labelKey="title"
              modalHeaderText="Select an Assignee"
              onPressAction={this.pickAssignee}
            />
          </Field>
        )}
        {(groupActivityDataSource ?? []).length > 0 && (
          <Field title="Select Group Activity">
            <SelectSingleItemModal
              placeholderText={selectedGroupActivity?.title || 'Select Group Activity'}
              listOfItem={groupActivityDataSource}
              labelKey="title"
              modalHeaderText="Select Group Activity"
              onPressAction={this.pickGroupActivity}
            />
          </Field>
        )}
        <ProgramSheet
          open={openSheet === 'program'}
          {...this.programChoices()}
          onPick={this.pickProgram}
          onClose={this.closeSheet}
        />
        <PickerSheet
          open={openSheet === 'individual'}
          title={people}
          items={individualsFilterDataBasicSource as ShortRecord[] | undefined}
          labelOf={({ text }) => text}
          search={(rows, text) => wordStartSearch(rows, text, 'text')}
          loading={this.state.isFetchingIndividual}
          onRetry={this.state.individualsLost ? () => this.loadPeople(this.program) : undefined}
          searchPlaceholder={`Search ${people} ...`}
          emptyText="No Individual Found"
          onPick={this.pickIndividual}
          onClose={this.closeSheet}
        />
      </FilterLayout>
    );
  }
}
