/** What these lists are narrowed to: the general filter with three fields more, in the same record on the phone. */
import { isEmpty } from '../../../core/helpers';
import type { ChosenPerson } from '../../form/record';
import { noFilter, type ReportFilter, restoredFilter } from '../../filter/reportFilter';
import type { Id } from '../../../core/userInfo';

export interface Choice {
  id?: Id;
  text: string;
}
export interface IowaFilter extends ReportFilter {
  /** These may be missing in a record of the general lists, and stay so. */
  selectedStage?: Choice;
  selectedNature?: Choice;
  /** At most one. */
  individualsInvolved?: ChosenPerson[];
}

export const NATURES: Choice[] = [
  { id: 1, text: 'Known' },
  { id: 2, text: 'Unknown' },
];
/** The lists go by their words. */
export const CLASSIFICATIONS: Choice[] = [{ text: 'Major' }, { text: 'Minor' }];

export const noIowaFilter: IowaFilter = {
  ...noFilter,
  selectedStage: { id: '', text: 'Select Stage' },
  selectedNature: { id: '', text: 'Select Nature' },
  individualsInvolved: [],
};

export function restoredIowaFilter(stored: Partial<IowaFilter> | false | undefined): IowaFilter {
  if (!stored || isEmpty(stored)) return noIowaFilter;
  const { fromDate, toDate, selectedStage, selectedNature, individualsInvolved } = stored;
  return {
    ...restoredFilter(stored),
    fromDate: fromDate || null,
    toDate: toDate || null,
    selectedStage,
    selectedNature,
    individualsInvolved: individualsInvolved?.length ? individualsInvolved : undefined,
  };
}
