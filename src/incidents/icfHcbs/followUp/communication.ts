/** What a filed report says, in words. */
import type { Id } from '../../../core/userInfo';
import { searchInResponse } from '../../reportLists';
import type { IowaReportDetail } from '../detail';

interface Node {
  id?: Id;
  label?: string;
  data?: { currentId?: Id };
  children?: Node[] | null;
}
/** Reports name a program by either of its ids. */
export const programName = (tree: Node[], id: Id | null | undefined): string | undefined =>
  (searchInResponse(tree, id) ?? searchInResponse(tree, id, ({ data }) => data?.currentId))?.label;

/** A day alone is stored as its midnight. */
export const isValidDateTime = (value: string | null | undefined): boolean => {
  const time = value?.split('T')[1];
  return Boolean(time) && !time!.startsWith('00:00:00');
};

export const getFormattedTypes = (groups: IowaReportDetail['incidentTypesDetail']): string =>
  Array.isArray(groups)
    ? groups
        .flatMap(({ types }) => (Array.isArray(types) ? types : []))
        .map(({ type, name, title }) => type || name || title)
        .filter(Boolean)
        .join(', ')
    : '';
