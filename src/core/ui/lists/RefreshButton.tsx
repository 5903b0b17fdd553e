import type { RefreshProps } from './refreshProps';

/** On phones the list is drawn down to refresh it. */
export const RefreshButton = (_props: RefreshProps) => null;
