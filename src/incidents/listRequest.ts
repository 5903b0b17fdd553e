/** What the report lists ask for, made of the choices kept on the phone. */
import { transformStrigToMarland } from './helpers';
import type { Id } from '../core/userInfo';

interface Choice {
  id?: Id;
  value?: Id;
  text?: string;
}
/** All three families of reports keep their filter in one record, each with the fields that it knows. */
export interface StoredReportFilter {
  fromDate?: string | null;
  toDate?: string | null;
  selectedLocation?: { id?: Id } | null;
  irGroup?: Choice | null;
  irType?: Choice | null;
  selectedClassification?: Choice | null;
}
export interface StagesAndStatuses {
  stage?: number[] | null;
  status?: number[] | null;
}

export const REPORTS_PAGE = 10;
const STAGES = '2,3,4,5';
const STATUSES = '1,2,3,4,5';

const isChosen = (choice?: Choice | null) => Boolean(choice?.value) && String(choice?.value) !== '0';

/** The ids in the order in which they were chosen; 0 alone stands for all. */
const idsOr = (all: string, ids?: readonly number[] | null) =>
  !ids?.length || (ids.length === 1 && Number(ids[0]) === 0) ? all : ids.join(',');

/** A group counts more than a type. A record without a group is another family's, whose types are not these. */
function typeFields({ irGroup, irType }: StoredReportFilter) {
  if (isChosen(irGroup)) return { irTypeId: `group:${irGroup!.value}`, typeGroupId: irGroup!.value!, typeId: '' };
  if (irGroup && isChosen(irType)) return { irTypeId: `type:${irType!.value}`, typeGroupId: 0, typeId: irType!.value! };
  return { irTypeId: '', typeGroupId: 0, typeId: '' };
}

function classificationFields({ selectedClassification: chosen }: StoredReportFilter) {
  const status = transformStrigToMarland(chosen?.text ?? '');
  return { reportableStatus: chosen?.id ?? '', status: status === 'Select Classification' ? '' : status };
}

interface ListRequest {
  filter?: StoredReportFilter | false | undefined;
  skip: number;
  isPrivate: boolean;
  /** The stages of the classified list; without them it is the unclassified one, which has but the first. */
  stages?: readonly number[] | null;
  statuses?: readonly number[] | null;
}

function listBody({ filter, skip, isPrivate, statuses }: ListRequest, own: object) {
  const fields = {
    fromDate: (filter && filter.fromDate) || '',
    fromDateDue: '',
    fromDateHrc: '',
    fromDatePcis: '',
    irTypeId: '' as Id,
    // The placeholder has no id, and a field without a value is left out of the request.
    programId: filter ? filter.selectedLocation?.id : '',
    recordsPerPage: REPORTS_PAGE,
    reportStages: '1',
    reportStatuses: idsOr(STATUSES, statuses),
    reportableStatus: '' as Id,
    residentId: '',
    skip,
    staffId: '',
    status: '',
    toDate: (filter && filter.toDate) || '',
    toDateDue: '',
    toDateHrc: '',
    toDatePcis: '',
    typeGroupId: 0 as Id,
    typeId: '' as Id,
    isPrivate,
  };
  return { ...fields, ...typeFields(filter || {}), ...own };
}

/** The filter outlasts the visit and the session: nobody should take a part of the reports for all. */
export const isNarrowed = ({ fromDate, toDate, programId, irTypeId, status }: ReturnType<typeof listBody>): boolean =>
  [fromDate, toDate, programId, irTypeId, status].some(Boolean);

export const unclassifiedRequest = (request: Omit<ListRequest, 'isPrivate' | 'stages'>) =>
  listBody({ ...request, isPrivate: true }, {});

export const classifiedRequest = (request: ListRequest) =>
  listBody(request, { reportStages: idsOr(STAGES, request.stages), ...classificationFields(request.filter || {}) });
