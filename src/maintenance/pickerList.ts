import type { LoadedList } from '../core/loadedLists';

/** What a picker shows of a list: its rows, that they are on their way, or that they could not be had; a long wait can be begun anew. */
export const pickerList = <Row>(list: LoadedList<Row> | undefined) => ({
  items: list?.rows,
  loading: !list || list.status === 'loading',
  onRetry: list?.retry,
  emptyText: 'No Record Found',
});
