/** The chips over the lists. 0 alone stands for all. */
export const allStages = [
  { key: 0, label: 'All Stages' },
  { key: 2, label: 'Supervisor Action' },
  { key: 3, label: 'Initial Report' },
  { key: 4, label: 'AIR' },
  { key: 5, label: 'Final Review' },
];
export const allStatus = [
  { key: 0, label: 'All Status' },
  { key: 1, label: 'Open' },
  { key: 2, label: 'In Progress' },
  { key: 3, label: 'Completed' },
  { key: 4, label: 'Reviewed' },
  { key: 5, label: 'Re-Open' },
];

/** The choice after a tap, in the order of the taps. Without any left it is "all" again. */
export function afterTap(chosen: readonly number[], id: number): number[] {
  const rest = chosen.filter((one) => one !== id && one !== 0);
  const next = id === 0 ? [] : chosen.includes(id) ? rest : [...rest, id];
  return next.length ? next : [0];
}
