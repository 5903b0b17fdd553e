/*
 * Lets the user narrow the task list by days, program, assignee and kind of task, on top of the
 * shared filter screen. The stored record is completed with defaults when it is read, and the days
 * are checked against a longest range before a reset goes through. The agency's own kind arrives
 * later from a request and is then added to the choices.
 */
import { FilterScreen } from '../../base/FilterScreen';
import { removeDays, toDateOrNull } from '../../core/datetime';
import { ProgramField } from '../../core/programs/ProgramTree';
import { NO_PROGRAM_NODE, type ProgramTreeNode } from '../../core/programs/tree';
import { alertDialog, Field, SelectSingleItemModal } from '../../core/ui';
import { FilterDates, today } from '../FilterDates';
import { storedTaskFilter, TO_ME } from './taskQuery';

const ALL = { id: 'allType', text: 'All Types' };
/**
 * The ids are the keys of filterTaskByType in taskQuery. An id without an entry there would not
 * narrow anything, because tasksOfType falls back to all tasks.
 */
const kinds = [
  ALL,
  { id: 'general', text: 'General' },
  { id: 'Workflow', text: 'Workflow' },
  { id: 'homeinspection', text: 'Home Inspection' },
  { id: 'maintenancerequest', text: 'Maintenance Requests' },
  { id: 'maintenancerepair', text: 'Maintenance/Repair' },
  { id: 'IR', text: 'Incident Report' },
  { id: 'DisasterDrill', text: 'Drill' },
];

/**
 * The id becomes AssignedTo in the request. The exception is 0, which taskRange replaces by 3, so
 * the first entry asks for the same tasks as "Assigned to Me or My Role".
 */
const assignees = [
  { id: 0, title: 'Select Assigned To' },
  TO_ME,
  { id: 2, title: 'Assigned to My Role' },
  { id: 3, title: 'Assigned to Me or My Role' },
  { id: 4, title: 'Assigned by Me' },
  { id: 6, title: 'Assigned To Other User/Roles' },
];

const LONGEST = 30;

interface TaskFilter {
  fromDate: string;
  toDate: string;
  selectedLocation: ProgramTreeNode;
  selectedAssignedto: { id: number; title: string };
  dateDirectCheck: 'customChecked';
  taskType: { id: string; text?: string };
}

/** Narrows the task list to days, a program, an assignee or a kind of task. */
export default class TaskFilters extends FilterScreen<TaskFilter> {
  /** The agency's own kind, once its name is known. */
  private ownKinds: typeof kinds = [];

  title() {
    return 'Task Filters';
  }
  /** The days are no choice to take back. */
  blank(): TaskFilter {
    // Before a filter is in the state, as during restoring, the days are today's. Later the days
    // on the screen are kept.
    const { fromDate, toDate } = this.state.filter ?? today();
    return {
      fromDate,
      toDate,
      selectedLocation: NO_PROGRAM_NODE,
      selectedAssignedto: TO_ME,
      dateDirectCheck: 'customChecked',
      taskType: ALL,
    };
  }
  async restore() {
    const none = this.blank();
    // Each missing part falls back on its own. A record left by a chip has no taskType, for
    // instance, so the kind becomes All Types while its days and program are kept.
    const stored = (await storedTaskFilter()) || {};
    return {
      fromDate: stored.fromDate || none.fromDate,
      toDate: stored.toDate || none.toDate,
      selectedLocation: stored.selectedLocation || none.selectedLocation,
      selectedAssignedto: stored.selectedAssignedto || none.selectedAssignedto,
      dateDirectCheck: none.dateDirectCheck,
      taskType: stored.taskType || none.taskType,
    };
  }
  keep(filter: TaskFilter) {
    return this.taskListFilters(filter);
  }
  /** Counted by the calendar: the night in which the clocks change makes no difference. */
  override refusal({ fromDate, toDate }: TaskFilter) {
    const [from, to] = [fromDate, toDate].map(toDateOrNull);
    // With 30 days, 03/01 to 03/31 passes, since 30 days before the end is 03/01 itself. 03/01 to
    // 04/01 gives 03/02, which is after the start, and is refused. A date that can't be read is
    // not refused here.
    if (!from || !to || removeDays(to, LONGEST) <= from) return undefined;
    return `Date range must be less than or equal to ${LONGEST} days`;
  }

  /** The days outlast it, so they may still be too many. */
  override async resetFilter() {
    // The stored filter has to be in place first, or blank would take today's days instead of the
    // restored ones.
    await this.restored;
    const filter = this.blank();
    const refusal = this.refusal(filter);
    if (!refusal) return super.resetFilter();
    // The other choices are still cleared on the screen, but the shared reset is not run, so the
    // user can shorten the days first.
    this.setState({ filter });
    alertDialog(this.refusalTitle, refusal);
  }

  override componentDidMount() {
    super.componentDidMount();
    void this.locationsApi(this.loginUserInfo.loginId);
    void this.getPCPLabel();
  }
  private async getPCPLabel() {
    const settings = await this.getFacilitySetting(7, 1, 1);
    // Without usable settings the list simply goes without this kind.
    if (!settings || settings === 403) return;
    this.ownKinds = [{ id: 'PCP', text: settings.pcpLabel?.valueString || 'PCP' }];
    // ownKinds is a plain field and not state, so setting it does not draw the new choice by
    // itself.
    this.forceUpdate();
  }

  fields(filter: TaskFilter) {
    return (
      <>
        <FilterDates days={filter} onChange={this.choose} />
        <Field title="All Types">
          <SelectSingleItemModal
            placeholderText={filter.taskType.text}
            listOfItem={[...kinds, ...this.ownKinds]}
            labelKey="text"
            modalHeaderText="Type"
            onPressAction={(taskType) => this.choose({ taskType })}
          />
        </Field>
        <ProgramField
          title="Select Programs"
          {...this.programChoices()}
          chosen={filter.selectedLocation}
          onPick={(selectedLocation) => this.choose({ selectedLocation })}
        />
        <Field title="Assigned To">
          <SelectSingleItemModal
            placeholderText={filter.selectedAssignedto.title}
            listOfItem={assignees}
            labelKey="title"
            modalHeaderText="Assigned To"
            onPressAction={(selectedAssignedto) => this.choose({ selectedAssignedto })}
          />
        </Field>
      </>
    );
  }
}
