/** What the report lists are narrowed to. All three families of reports keep it in one record on the phone. */
import { NO_PROGRAM_NODE, type ProgramTreeNode } from '../../core/programs/tree';
import type { Id } from '../../core/userInfo';
import type { IncidentType, IncidentTypeGroup } from '../types';

export interface Classification {
  id: Id;
  text: string;
}
export interface ReportFilter {
  /** "MM/DD/YYYY", or empty. */
  fromDate: string | null;
  toDate: string | null;
  selectedLocation: ProgramTreeNode;
  /** A group or a type or neither, never both. */
  irGroup: Partial<IncidentTypeGroup>;
  irType: Partial<IncidentType>;
  selectedClassification: Classification;
}

const ANY_TYPE = 'Select Incident Type';
const NO_GROUP = {
  groupId: 0,
  groupName: null as unknown as string,
  incidentReportTypes: [],
  irType: 0,
  reportType: true,
  text: ANY_TYPE,
  value: '',
};
const NO_TYPE = {
  groupD: null,
  groupId: 0,
  irType: 0,
  reportType: true as unknown as number,
  selected: false,
  text: ANY_TYPE,
  typeD: null,
  typeId: 0,
  value: 0,
};

export const noFilter: ReportFilter = {
  fromDate: '',
  toDate: '',
  selectedLocation: NO_PROGRAM_NODE,
  irGroup: NO_GROUP,
  irType: NO_TYPE,
  selectedClassification: { id: '', text: 'Select Classification' },
};

/** Another family's record has more fields, or lacks some of these. */
export function restoredFilter(stored: Partial<ReportFilter> | false | undefined): ReportFilter {
  const kept = Object.keys(noFilter).map((key) => {
    const field = key as keyof ReportFilter;
    return [field, (stored && stored[field]) || noFilter[field]];
  });
  return Object.fromEntries(kept) as unknown as ReportFilter;
}

export const ofGroup = (irGroup: IncidentTypeGroup) => ({ irGroup, irType: NO_TYPE });
export const ofType = (irType: IncidentType) => ({ irGroup: { ...NO_GROUP, value: 0 }, irType });

/** The name of what is chosen. */
export const getIrText = ({ irGroup, irType }: Partial<Pick<ReportFilter, 'irGroup' | 'irType'>>): string =>
  (Number(irType?.value) ? irType?.text : irGroup?.text) || ANY_TYPE;

export const classifications = (isIndiana: boolean): Classification[] =>
  isIndiana
    ? [
        { id: 2, text: 'Not Applicable' },
        { id: 1, text: 'Internally Reportable' },
        { id: 3, text: 'BDS Reportable' },
      ]
    : [
        { id: 2, text: 'Not Applicable' },
        { id: 4, text: 'Internally Reviewed' },
        { id: 1, text: 'Internal Investigation' },
        { id: 3, text: 'Reportable' },
      ];
