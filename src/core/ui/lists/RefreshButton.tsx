import type { RefreshButtonProps } from './refreshProps';

/** On phones the list is drawn down to refresh it. */
export const RefreshButton = (_props: RefreshButtonProps) => null;
