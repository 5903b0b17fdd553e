/** What a filed report says, in words. */
import { sameId } from '../../../core/helpers';
import type { Id } from '../../../core/userInfo';
import type { IowaReportDetail } from '../detail';

interface Node {
  id?: Id;
  label?: string;
  data?: { currentId?: Id };
  children?: Node[] | null;
}
const withAllBelow = (nodes: readonly Node[]): Node[] =>
  nodes.flatMap((node) => [node, ...withAllBelow(node.children ?? [])]);

/** Reports name a program by either of its ids. */
export function programName(tree: readonly Node[], id: Id | null | undefined): string | undefined {
  const all = withAllBelow(tree);
  return (all.find((node) => sameId(node.id, id)) ?? all.find(({ data }) => sameId(data?.currentId, id)))?.label;
}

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
