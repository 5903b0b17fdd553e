/** What the lists ask for, made of the filter kept on the phone. All families of reports keep theirs in one record. */
import { isEmpty } from '../../../core/helpers';
import type { Id } from '../../../core/userInfo';
import { REPORTS_PAGE, type StoredReportFilter } from '../../listRequest';

interface Choice {
  id?: Id;
  text?: string;
}
export interface StoredIowaFilter extends StoredReportFilter {
  selectedStage?: Choice | null;
  selectedNature?: Choice | null;
  individualsInvolved?: { residentId: Id }[] | null;
}

const orNull = <T>(value: T | undefined): T | null => (isEmpty(value) ? null : value!);
const chosenId = (choice?: Choice | null): Id | null => (Number(choice?.id) >= 0 ? orNull(choice?.id) : null);

/** A chosen group sends no type at all. */
function typeOf({ irGroup, irType }: StoredIowaFilter): Id | null {
  const isSingle = irGroup && !Number(irGroup.value);
  return isSingle && Number(irType?.value) > 0 ? irType!.value! : null;
}

const NO_FILTER = {
  FromDate: null,
  ToDate: null,
  ProgramId: null,
  ReportStage: null,
  ReportableStatus: null,
  ResidentId: null,
  IncidentTypeId: null,
  IncidentNatureId: null,
};

function criteria(filter: StoredIowaFilter) {
  const status = filter.selectedClassification?.text;
  return {
    FromDate: filter.fromDate ?? null,
    ToDate: filter.toDate ?? null,
    // The placeholder has no id, and a field without a value is left out of the request.
    ProgramId: filter.selectedLocation?.id,
    ReportStage: chosenId(filter.selectedStage),
    ReportableStatus: !status || status === 'Select Classification' ? null : status,
    ResidentId: orNull(filter.individualsInvolved?.[0]?.residentId),
    IncidentTypeId: typeOf(filter),
    IncidentNatureId: chosenId(filter.selectedNature),
  };
}

export function iowaListRequest(filter: StoredIowaFilter | false | undefined, ShowPrivate: boolean, skip: number) {
  const chosen = filter ? criteria(filter) : NO_FILTER;
  return {
    body: { ...chosen, StaffId: null, ShowPrivate, take: REPORTS_PAGE, skip },
    isNarrowed: Object.values(chosen).some((value) => !isEmpty(value)),
  };
}
