/** People on the lines of a message: as lists in screens, as maps by staff id on the board. */
import { mergedList } from '../base/merging';
import { sameId } from '../core/helpers';
import type { Id, UserInfo } from '../core/userInfo';
import type { RecepientsContext, Recipient, RecipientMap, SubscriberChange } from './types';

/** Who somebody is to the board. */
export const boardIdOf = ({ alfId }: UserInfo, staffId: Id | null): string => `tlv_al${alfId}_${staffId}`;
/** The prefix has a "_" of its own. */
export const staffIdOf = (boardId: string | undefined): string => boardId?.split('_')[2] ?? '';

/** In the map's own order: ids that are numbers come first, rising. */
export const peopleIn = (line: RecipientMap | Recipient[] | null | undefined): Recipient[] =>
  Object.values(line ?? {}).filter((entry) => entry !== null);

/** The lines as they go back to the board. */
export const withoutNull = (context: RecepientsContext | undefined): RecepientsContext | undefined =>
  context &&
  Object.fromEntries(
    Object.entries(context).map(([name, line]: [string, RecipientMap | null | undefined]) => [
      name,
      line && Object.fromEntries(Object.entries(line).filter(([, entry]) => entry !== null)),
    ]),
  );

const isSomebody = (entry: Recipient) => Object.values(entry).some((value) => value !== null);
/** Without the entries of old threads that hold no value at all. */
export const realPeopleIn = (line: RecipientMap | null | undefined): Recipient[] => peopleIn(line).filter(isSomebody);

const asMap = (people: readonly Recipient[]): RecipientMap =>
  Object.fromEntries(people.map(({ id, text, role }) => [String(id), { id, text, role }]));

export interface Lines {
  to: readonly Recipient[];
  cc: readonly Recipient[];
  bcc: readonly Recipient[];
}
/** Those whom an answer goes to. */
export const linesOf = (context: RecepientsContext | undefined): Lines => ({
  to: peopleIn(context?.selectedStaffToBeNotified),
  cc: peopleIn(context?.selectedCCStaffToBeNotified),
  bcc: [],
});
export const contextOf = ({ to, cc, bcc }: Lines): Required<RecepientsContext> => ({
  selectedStaffToBeNotified: asMap(to),
  selectedCCStaffToBeNotified: asMap(cc),
  selectedBCCStaffToBeNotified: asMap(bcc),
});

/** Those who are told of a new message, as the request wants them. Repeats stay. */
export const receiversOf = (...lines: readonly (readonly Recipient[])[]): string =>
  lines
    .flat()
    .filter((one) => one?.id)
    .map(({ id }) => id)
    .join(',');

const without = (people: readonly Recipient[], others: readonly Recipient[]) =>
  people.filter(({ id }) => !others.some((other) => sameId(id, other.id)));

/** A line as it is by now, with what was changed here since it was as `before`. */
export const withOwnChanges = (
  before: readonly Recipient[],
  own: readonly Recipient[],
  now: readonly Recipient[],
): Recipient[] => mergedList('id', [before], now, own);

/** Who has come to a line and who has left it. */
export function changesBetween(profile: UserInfo, before: readonly Recipient[], after: readonly Recipient[]) {
  const asChange = ({ id, text }: Recipient): SubscriberChange => ({ id: boardIdOf(profile, id), name: text ?? '' });
  return { added: without(after, before).map(asChange), removed: without(before, after).map(asChange) };
}
