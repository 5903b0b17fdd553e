/** How staff responded to an incident in an HCBS program, as the supervisor writes it down. */
import type { Answers, IowaReportDetail } from '../detail';
import { dayText, notificationOf, sentTime, type Text } from './answers';
import { CASE_MANAGER_NOTIFICATION_TYPE_ID } from './constants';

/** Kept as the report has them, also when it lacks them. */
const AS_STORED = ['firstAidTreatment', 'was911Called', 'guardianCalled', 'physicainCalled', 'requireTreatement'];
const OR_NULL = [
  'whatFirstAid',
  'date911Called',
  'when911Called',
  'date911Arrived',
  'when911Arrived',
  'guardianCallDate',
  'guardianCallTime',
  'guardianName',
  'physicainCalledDate',
  'phyCalledTime',
  'physicianName',
  'describeTreatement',
];
const OF_SECTION = ['restrictiveMeasuresUsed', 'whatRestrictiveMeasures', 'requireFurtherFollowUp'];

const pick = (names: readonly string[], from: Answers | null | undefined, read = (value: Answers[string]) => value) =>
  Object.fromEntries(names.map((name) => [name, read(from?.[name])]));

/** An entry without a day says that the case manager was not told. */
export function startOfResponse(detail: IowaReportDetail): Answers {
  const caseManager = notificationOf(CASE_MANAGER_NOTIFICATION_TYPE_ID, detail);
  return {
    caseManagerNotified: caseManager ? dayText(caseManager.notificationDate) !== '' : null,
    caseManagerNotifiedDate: caseManager?.notificationDate || null,
    caseManagerNotifiedTime: caseManager?.notificationTime || null,
    ...pick(AS_STORED, detail.responses),
    ...pick(OR_NULL, detail.responses, (value) => value || null),
    ...pick(OF_SECTION, detail.additionalInfo),
  };
}

/** Its part of the section. What a "No" has hidden goes along. */
export function responseParts(given: Answers) {
  const timeOf = (name: string) => sentTime(given[name] as Text);
  const isTold = given.caseManagerNotified === true;
  return {
    requireFurtherFollowUp: given.requireFurtherFollowUp,
    restrictiveMeasuresUsed: given.restrictiveMeasuresUsed,
    whatRestrictiveMeasures: given.whatRestrictiveMeasures,
    responses: {
      // The servers take the report from the address; this and the staff id below are fixed.
      incidentPersonInfoId: 1,
      firstAidTreatment: given.firstAidTreatment,
      whatFirstAid: given.whatFirstAid,
      nurseCalled: null,
      nurseTime: null,
      nurseName: null,
      was911Called: given.was911Called,
      date911Called: given.date911Called,
      when911Called: timeOf('when911Called'),
      date911Arrived: given.date911Arrived,
      when911Arrived: timeOf('when911Arrived'),
      guardianCalled: given.guardianCalled,
      guardianCallDate: given.guardianCallDate,
      guardianCallTime: timeOf('guardianCallTime'),
      guardianName: given.guardianName,
      physicainCalled: given.physicainCalled,
      physicainCalledDate: given.physicainCalledDate,
      phyCalledTime: timeOf('phyCalledTime'),
      physicianName: given.physicianName,
      requireTreatement: given.requireTreatement,
      describeTreatement: given.describeTreatement,
    },
    notifications: [
      {
        staffId: 2,
        typeId: CASE_MANAGER_NOTIFICATION_TYPE_ID,
        notificationDate: isTold ? given.caseManagerNotifiedDate : null,
        notificationTime: isTold ? timeOf('caseManagerNotifiedTime') : null,
      },
    ],
  };
}
