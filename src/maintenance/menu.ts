/** What the menus of a request offer. */
import { STEP } from '../core/maintenanceRights';
import { workState } from './status';
import type { MrDetails } from './types';

export type Action =
  | 'approve'
  | 'takeBackApproval'
  | 'reject'
  | 'takeBackRejection'
  | 'assign'
  | 'seeAssignment'
  | 'markDone'
  | 'begin'
  | 'defer'
  | 'takeBackWork'
  | 'unArchive'
  | 'comment'
  | 'delete';

export interface Option {
  label: string;
  /** Without one it only keeps the place. */
  action?: Action;
}

/** What the person may do: the steps by their `STEP`, and besides. */
export interface Allowed {
  to: (step: number) => boolean;
  assign: boolean;
  delete: boolean;
  /** Is one of those who do the work, and may say that it is done. */
  markDone: boolean;
}

/** A step without its right leaves its place empty, so that the others keep theirs. */
const orPlace = (isAllowed: boolean, label: string, action: Action): Option =>
  isAllowed ? { label, action } : { label: '--' };

/** The steps of the work: what is under way or deferred can be taken back in its own place. */
function workSteps(request: MrDetails, may: Allowed): Option[] {
  const state = workState(request);
  const undo = orPlace(may.to(STEP.begin), 'Undo', 'takeBackWork');
  return [
    orPlace(may.markDone, 'Mark Done', 'markDone'),
    state === 'inProgress' ? undo : orPlace(may.to(STEP.begin), 'In Progress', 'begin'),
    state === 'deferred' ? undo : orPlace(may.to(STEP.defer), 'Deferred', 'defer'),
  ];
}

const isWorkedOn = (request: MrDetails) => ['assigned', 'inProgress', 'deferred'].includes(workState(request));

/** On a card of the list. */
export function cardOptions(request: MrDetails, may: Allowed): Option[] {
  const state = workState(request);
  const isLive = !request.isArchived;
  const options: Option[] = [];
  if (state === 'open' || state === 'rejected') {
    if (may.to(STEP.open)) options.push({ label: 'Approve', action: 'approve' });
  } else {
    if (!isLive && may.to(STEP.open)) options.push({ label: 'Un-Archive', action: 'unArchive' });
    if (state === 'approved') {
      if (isLive || may.assign) options.push(orPlace(may.assign, 'Assign', 'assign'));
      if (isLive) options.push(orPlace(may.to(STEP.approve), 'Undo', 'takeBackApproval'));
    } else if (isWorkedOn(request)) {
      options.push({ label: 'Assignment Detail', action: 'seeAssignment' });
      if (isLive) options.push(...workSteps(request, may));
    }
  }
  options.push({ label: 'Comment', action: 'comment' });
  if (may.delete && isLive) options.push({ label: 'Delete', action: 'delete' });
  return options;
}

/** "Change Status" on the request itself. Some entries are listed that only the right to open requests makes work. */
export function statusOptions(request: MrDetails, may: Allowed): Option[] {
  const state = workState(request);
  const ifOpener = (action: Action) => (may.to(STEP.open) ? action : undefined);
  if (state === 'open') {
    return [
      ...(may.to(STEP.open) ? [{ label: 'Approve', action: 'approve' as const }] : []),
      ...(may.to(STEP.reject) ? [{ label: 'Reject', action: ifOpener('reject') }] : []),
    ];
  }
  if (state === 'rejected') {
    return [may.to(STEP.approve) ? { label: 'Undo', action: ifOpener('takeBackRejection') } : { label: '--' }];
  }
  if (state === 'approved') return [orPlace(may.to(STEP.approve), 'Undo', 'takeBackApproval')];
  return isWorkedOn(request) ? workSteps(request, may) : [];
}
