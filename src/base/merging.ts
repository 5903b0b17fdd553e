/**
 * Forms send back the whole record. So that nobody's work is overwritten, only what this person has changed goes on top
 * of what the server has by now.
 */
import { getloggedInUserToken } from '../core/storage/records';
import { confirm } from '../core/ui/over/dialogs';
import { firstFound, PATIENCE, waitAtMost } from '../core/wait';

export interface FormParts<Form> {
  /** Fields that make sense only together count as one. */
  together?: readonly (readonly (keyof Form)[])[];
  /** Lists to which everybody adds, and the key of their entries. */
  lists?: Partial<Record<keyof Form, string>>;
  /** What counts of a value that can be written in several ways, such as a choice's id or a time of day. */
  counts?: { readonly [Name in keyof Form]?: (value: Form[Name], form: Form) => unknown };
}

interface Versions<Form> {
  /** What it began with, then whatever was sent since, answered or not: none of that is a colleague's change. */
  own: readonly [began: Form, ...sent: Form[]];
  /** What it would begin with now. */
  now: Form;
  /** As it is. */
  mine: Form;
}

/** As a form shows it: nothing is an empty field, 5 is "5", and nobody sees blanks at the ends. */
const shown = (value: unknown): unknown => {
  if (value === null || value === undefined) return '';
  if (Array.isArray(value)) return value.map(shown);
  if (typeof value !== 'object' || value instanceof Date) return String(value).trim();
  const fields = Object.entries(value).map(([key, field]) => [key, shown(field)] as const);
  return Object.fromEntries(fields.filter(([, field]) => field !== '').sort(([a], [b]) => (a < b ? -1 : 1)));
};
const isSame = (one: unknown, other: unknown) => JSON.stringify(shown(one)) === JSON.stringify(shown(other));

/** Those that are there now, less whom this person took out, and with whom they added. */
export function mergedList<Entry extends object>(
  key: keyof Entry,
  own: readonly (readonly Entry[])[],
  now: readonly Entry[],
  mine: readonly Entry[],
): Entry[] {
  const isIn = (list: readonly Entry[], entry: Entry) => list.some((one) => String(one[key]) === String(entry[key]));
  const kept = now.filter((entry) => isIn(mine, entry) || !own.some((list) => isIn(list, entry)));
  return [...kept, ...mine.filter((entry) => !isIn(own[0], entry) && !isIn(kept, entry))];
}

/** The form with this person's changes on top, and the fields that a colleague has changed in another way. */
export function withColleagues<Form extends object>(
  { own, now, mine }: Versions<Form>,
  { together = [], lists = {}, counts = {} }: FormParts<Form> = {},
): { form: Form; both: (keyof Form)[] } {
  const form = { ...mine };
  const both: (keyof Form)[] = [];
  const names = Object.keys(now) as (keyof Form)[];
  const valueOf = (name: keyof Form, version: Form): unknown => {
    const read = counts[name];
    return read ? read(version[name], version) : version[name];
  };
  const grouped = new Set(together.flat());
  for (const group of [...together, ...names.filter((name) => !grouped.has(name)).map((name) => [name])]) {
    const differ = (one: Form, other: Form) => group.some((name) => !isSame(valueOf(name, one), valueOf(name, other)));
    const take = () => group.forEach((name) => (form[name] = now[name]));
    const key = (lists as Partial<Record<keyof Form, string>>)[group[0]];
    if (!own.every((version) => differ(version, now)) || !differ(mine, now)) continue;
    if (key) {
      const read = (version: Form) => (version[group[0]] ?? []) as Record<string, unknown>[];
      form[group[0]] = mergedList(key, own.map(read), read(now), read(mine)) as Form[keyof Form];
    } else if (differ(mine, own[0])) both.push(...group);
    else take();
  }
  return { form, both };
}

/** Whether a colleague has changed the record since this person last saw or sent it. */
export const isChanged = <Form extends object>(
  own: Versions<Form>['own'],
  now: Form,
  parts?: FormParts<Form>,
): boolean => JSON.stringify(withColleagues({ own, now, mine: own[0] }, parts).form) !== JSON.stringify(own[0]);

/** Said after `unchecked`, once the record is stored. */
export const UNCHECKED = 'What others have written meanwhile could not be checked.';

interface Colleagues<Form> extends Omit<Versions<Form>, 'now'>, FormParts<Form> {
  /** The form as it would begin now, and whose change it shows. Nothing when the record can't be had. */
  read: () => Promise<{ form: Form; who?: string | null } | undefined>;
  /** Names the fields in question as the form does. */
  titleOf?: (field: keyof Form) => string | undefined;
  /** What a colleague has typed there, for the person who may replace it. Nothing for choices, which are held as codes. */
  textOf?: (field: keyof Form, theirs: Form) => string | undefined;
  /** What is typed while this looks at the server would be lost: the form is covered, but for the question. */
  cover?: (isCovered: boolean) => void;
  /** For whom it matters most: the record is asked for a second time, and this runs when it doesn't come then either. */
  unchecked?: () => void;
}

/** Of what colleagues have typed, as much as can be read in a question. */
const LETTERS = 300;

/** The fields in question, each with what stands there now. */
export function inQuestion<Form>(
  fields: readonly (keyof Form)[],
  theirs: Form,
  { titleOf, textOf }: Pick<Colleagues<Form>, 'titleOf' | 'textOf'>,
): string | undefined {
  const texts = fields.map((field) => textOf?.(field, theirs)?.trim() ?? '');
  const share = Math.floor(LETTERS / texts.filter(Boolean).length);
  const lines = fields.map((field, at) => {
    const text = texts[at].length > share ? `${texts[at].slice(0, share - 1)}…` : texts[at];
    return [titleOf?.(field), text && `“${text}”`].filter(Boolean).join(': ');
  });
  return [...new Set(lines.filter(Boolean))].join(texts.some(Boolean) ? '\n' : ', ') || undefined;
}

/**
 * Before a form goes out that a colleague may have saved meanwhile: the form to send. Where both have changed the same,
 * the person decides; nothing when they want to look again, or when somebody else has signed in. What is saved while
 * they decide counts as well. A record that doesn't come soon holds nobody up.
 */
export async function mergedWithColleagues<Form extends object>({
  read,
  own,
  mine,
  titleOf,
  textOf,
  cover,
  unchecked,
  ...parts
}: Colleagues<Form>): Promise<Form | undefined> {
  const session = await getloggedInUserToken();
  const ask = () => read().catch(() => undefined);
  const look = () => waitAtMost(PATIENCE, ask());
  const first = ask();
  let now = await waitAtMost(PATIENCE, first);
  if (!now && unchecked) now = await waitAtMost(PATIENCE, firstFound(first, ask()));
  if (!now) unchecked?.();
  let [known, merged] = [own, mine];
  while (now) {
    const { form, both } = withColleagues({ own: known, mine: merged, now: now.form }, parts);
    merged = form;
    if (both.length === 0) break;
    // The sign-in may stand there by now.
    if ((await getloggedInUserToken()) !== session) return undefined;
    cover?.(false);
    const question = `${now.who || 'Somebody'} has changed this meanwhile. Replace it?`;
    const about = inQuestion(both, now.form, { titleOf, textOf });
    if (!(await confirm('Warning', question, { ok: 'Replace', about }))) return undefined;
    cover?.(true);
    known = [now.form, ...own.slice(1)];
    now = await look();
  }
  return merged;
}
