/** An assignment as its form holds it: so a colleague's change can be told from this person's. */
import { instantOf } from '../../core/datetime/format';
import { assigneesOf, choiceOf, momentText, namesIn } from '../assignment';
import type { AssignmentForm } from '../Assignments';
import { shownDay } from '../status';
import type { Assignment, MrDetails } from '../types';

export function storedForm({ scheduleDate, reasonForDelay }: MrDetails, assignment?: Assignment): AssignmentForm {
  const due = assignment?.schedule?.[0]?.dueDate;
  return {
    ...choiceOf(assignment),
    due: momentText(shownDay(due), due),
    scheduled: momentText(shownDay(scheduleDate), scheduleDate),
    reason: reasonForDelay,
    emailVendors: false,
    withDocuments: false,
  };
}

/** Day and time of a moment that is sent. */
export const partsOf = (moment: string | null) => [moment?.slice(0, 10) ?? '', moment?.slice(11) ?? ''];

/** Roles that only served to find people don't count. */
function assignedTo(form: AssignmentForm): string {
  const found = assigneesOf(form);
  return typeof found === 'string' ? '' : JSON.stringify([found.assigntype, [...found.ids].sort()]);
}
const ignored = () => '';

const TITLES: Partial<Record<keyof AssignmentForm, string>> = {
  type: 'Assigned To',
  due: 'Due Date',
  scheduled: 'Scheduled Date',
  reason: 'Reason For Delay',
};

export const COMPARISON = {
  together: [['type', 'selectedRoles', 'selectedUsers', 'selectedVendors'] as const],
  /** Whom it goes to is told by the first of the four. */
  counts: {
    type: (_type: unknown, form: AssignmentForm) => assignedTo(form),
    selectedRoles: ignored,
    selectedUsers: ignored,
    selectedVendors: ignored,
    due: instantOf,
    scheduled: instantOf,
  },
  titleOf: (name: keyof AssignmentForm) => TITLES[name],
  textOf: (name: keyof AssignmentForm, theirs: AssignmentForm) =>
    name === 'type' ? namesIn(theirs) : TITLES[name] && String(theirs[name] ?? ''),
};
