/**
 * A supervisor's classification. The server takes the whole report back, so whatever the supervisor doesn't change is
 * passed on as it came.
 */
import type { Id } from '../core/userInfo';
import type { ReportForm } from './types';

/** The fields of one person's part that are passed on. */
const KEPT = `
  id incidentTypeId firstAidTreatment whatFirstAid nurseCalled nurseTime nurseName guardianCalled guardianCallTime
  guardianName takenHospital erName physicainCalled phyCalledTime physicianName orderRecivied whatOrders
  admittedToHospital hospitalName requireTreatement describeTreatement policeCalled policeCallTime
  policeOfficerName policeJurisdiction policeRrepareReport policeReportNo fireDepartmentCalled
  fireDepartmentCallTime restrainstUsed isInjured hasFamily isFamilyInvolved isFamilyNotified familyNotified
  familyNotificationDate dod wasDeathUnusual deathReportedToLawEnforcementAgency wasHospiceInvolved
  autopsyRequested wasDeathAnticipated wasMedicalExaminerNotified wasEMTInvolved crmIncidentTimeReport
  crmIncidentChangeReport statusOfIndividual agencyResponse howTakesInvterview howInvestigationConduct
  individualHaveBP significants findingConclusion preventiveMeasures correctiveDisciplinaryAction longTermImpact
  additionalService otherInfo reportedToLawEnforcementAgency identifyUnit woundArray substantiated
  allegationsSubstantiated otherIncidentTypeD investigationNoteSynopsis investigationNoteFilePath
  investigationSummarySynopsis investigationSummaryFilePath submittedDate pcisDateInitial pcisDate hrcDate dueDate
  reviewed isTeamMeetingCalled hasBehaviorSupportPlan staffOnDuty contactPerson ratioPCP ratioIncident
  levelOfSupervisionIndicated levelOfSupervisionOccurred individualPresent staffPresent isLicencedSite
  discoveryDate isPrivate isNotifiedOthers safetyDuringInvestigation staffInitialResponseIR statusOfIndividualIR
  hasBehaviorSupportPlanIR individualHaveBSPIR wasMoreIndividualsInvolved firstName lastName role_Id
  initialReportDate investigationDate staffWhoReportedInitial sentInitFirstName sentInitLastName pcisSentOnInitial
  staffWhoCompletedInitial completedInitFirstName completedInitLastName staffWhoReportedAIR sentAirFirstName
  sentAirLastName staffWhoCompletedAIR completedAirFirstName completedAirLastName agencyContactPerson
  whatAdmittingDiagnosis individualHaveGuardian individualHaveDNR agencyContactPersonObj irTypes witnesses
  staffOnDutyArray serviceType initialReportTime C911Called C911CallTime C911DepartureTime C911ArrivalTime
  policeCallDate familyNotificationTime IncidentTypes OtherIncidentTypeD reportedDate Substantiated
`.match(/\w+/g)!;

/** The fields of the report that are passed on, each with a capital first. */
const KEPT_OF_REPORT = [
  ...['levelOfSupervisionIndicated', 'levelOfSupervisionOccurred', 'practitionerNotified', 'practNotificationTime'],
  ...['whoPractitioner', 'notifiedStaff', 'correctiveMeasures', 'whoandWhatAgency', 'contactPerson'],
  ...['staffInchargeId', 'staffInitiatingId'],
  ...[1, 2, 3, 4, 5, 6, 7].flatMap((witness) => [`w${witness}Name`, `w${witness}Relationship`, `w${witness}Date`]),
];
/**
 * Changes the first letter only: 'w1Name' becomes 'W1Name' and 'whoandWhatAgency' becomes
 * 'WhoandWhatAgency'. The report is still read by the uncapitalised name. An empty name would
 * throw.
 */
const capital = (name: string) => name[0].toUpperCase() + name.slice(1);

/**
 * What the classification and its follow-up share. Both bodies are built from the same object, so
 * the second request repeats the data of the first and differs only in its status and the id of
 * the person's part.
 */
export interface Classification {
  irId: Id;
  report: ReportForm;
  /**
   * Goes out as supervisorFollowUp in the person's part, null or undefined included.
   */
  comment: string | null | undefined;
  /**
   * Never empty when it comes from updateIRAPI, which stops before that. It is sent as it is
   * written; only followUpStatus ignores its case.
   */
  classification: string;
  updatedBy: Id | undefined;
}

/** What needs no further steps is closed by its follow-up; such reports count as internally followed up. */
export const followUpStatus = (classification: string): 3 | 6 =>
  ['not applicable', 'internally reviewed'].includes(classification.toLowerCase()) ? 6 : 3;

/** The same for the classification and its follow-up, which alone names the person's part. */
export function classificationBody(
  { irId, report, comment, classification, updatedBy }: Classification,
  reportStatus: number,
  reportLogId?: Id,
) {
  // The one person's part that the report was opened with. It becomes the single entry of
  // Residents below.
  const { residentObj: log, incidentDate, reportedDate } = report;
  // An empty date counts as missing too. Without this check String() would turn a missing date
  // into the text 'undefined' and send it.
  if (!log || !incidentDate || !reportedDate) throw new Error('The report is not complete');
  // Spread into both the report and the person's part, so the two carry the same status. For
  // 'Internally Reviewed' the first request has reportStatus 2 and the follow-up 6, for a
  // classification outside the closing list 2 and then 3; reportStage is 2 in both.
  const state = { reportStatus, reportStage: 2, reportableStatus: classification, Reportable: classification };
  // Order matters where names meet. In the person's part the copied fields come first, so the new
  // comment, updater and state would win over a copy. In the report the capitalised fields come
  // last, so adding 'description' to KEPT_OF_REPORT would replace the Description set above.
  // Without a reportLogId the key is left out altogether, as in the first request. A staffPresent
  // of null is sent as '' and not as the text 'null'.
  return {
    AlfId: 0,
    id: irId,
    ReportId: irId,
    ...(reportLogId !== undefined && { reportLogId }),
    ...state,
    Description: report.description,
    IncidentDate: String(incidentDate),
    IncidentTypes: report.incidentTypes,
    IsDDALicensed: false,
    LocationId: report.locationId,
    NoneStaffNames: report.noneStaffNames,
    PlaceofIncident: report.placeofIncident,
    ReportedDate: String(reportedDate),
    ResidentId: report.residentId,
    ResidentIds: report.residentIds,
    Residents: [
      {
        ...Object.fromEntries(KEPT.map((name) => [name, log[name]])),
        supervisorFollowUp: comment,
        updateBy: updatedBy,
        // The server sets the time itself and only wants one here.
        updatedOn: '2021-04-05T06:15:01.72',
        residentId: report.residentId,
        ...state,
      },
    ],
    ServiceTypes: '',
    StaffInitialResponse: report.staffInitialResponse,
    StaffPresent: String(report.staffPresent ?? ''),
    Updatedby: 0,
    UpdatedbyName: '',
    departmentId: report.departmentId,
    otherLocation: report.otherLocation,
    ...Object.fromEntries(KEPT_OF_REPORT.map((name) => [capital(name), report[name]])),
  };
}
