/** Who else was told of an incident: the third section of the follow-up. */
import { isEmpty } from '../../../core/helpers';
import type { IowaReportDetail } from '../detail';
import { dayText, notificationOf, type Text, timeText } from './answers';
import { MAJOR } from './constants';

/** An office by the type of its notification. */
interface NotificationType {
  typeId: number;
  label: string;
  /** Where a screen holds it. */
  record: string;
  /** The screen's operations that take a picked date, a picked time, and any one field of it. */
  updateDate: string;
  updateTime: string;
  merge: string;
  /** An ICF report of a major incident must say when. */
  forMajor?: boolean;
  extra?: {
    key: string;
    label: string;
    limit: number;
    /** In HCBS programs, where it differs. */
    hcbsLimit?: number;
    /** The screen's operation that takes what was typed. */
    update: string;
  };
}

export const NOTIFICATION_TYPES = [
  {
    typeId: 3,
    label: 'Chief Programs Officer Notified',
    record: 'chiefProgramsOfficerNotified',
    updateDate: 'updateDateChiefOfficerDate',
    updateTime: 'updateDateChiefOfficerTime',
    merge: 'updateCheifOfficerState',
    forMajor: true,
  },
  {
    typeId: 4,
    label: 'Chief Executive Officer Notified',
    record: 'chiefExecutiveOfficerNotified',
    updateDate: 'updateDateUpdateExecutiveOfficerData',
    updateTime: 'updateDateUpdateExecutiveOfficerTime',
    merge: 'updateChiefExecutiveOfficerData',
    forMajor: true,
  },
  {
    typeId: 5,
    label: 'Department of Inspections and Appeal',
    record: 'departmentInspectionsAppeal',
    updateDate: 'updateDepartmentInspectionsAppealDate',
    updateTime: 'updateDepartmentInspectionsAppealTime',
    merge: 'updateDepartmentInspectionsAppeal',
    forMajor: true,
    extra: {
      key: 'reportNumber',
      label: 'Report Number',
      limit: 100,
      update: 'updateDepartmentInspectionsAppealReportNumber',
    },
  },
  {
    typeId: 6,
    label: 'Managed Care Organization',
    record: 'managedCareOriganization',
    updateDate: 'updateManagedCareOriganizationDate',
    updateTime: 'updateManagedCareOriganizationTime',
    merge: 'updateManagedCareOriganization',
    forMajor: true,
    extra: {
      key: 'managedCareNotifiedTo',
      label: 'Notified',
      limit: 100,
      hcbsLimit: 1000,
      update: 'updateManagedCareOriganizationManagedCareNotified',
    },
  },
  {
    typeId: 7,
    label: 'Health and Human Services',
    record: 'healthHumanServices',
    updateDate: 'updateHealthHumanServicesDate',
    updateTime: 'updateHealthHumanServicesTime',
    merge: 'updateHealthHumanServices',
    extra: {
      key: 'abuseNumber',
      label: 'Abuse Number',
      limit: 100,
      update: 'updateHealthHumanServicesAbuseNumber',
    },
  },
  {
    typeId: 8,
    label: 'Interdisciplinary Team reviewed',
    record: 'interdisciplinaryTeamreviewed',
    updateDate: 'updateInterdisciplinaryTeamreviewedDate',
    updateTime: 'updateInterdisciplinaryTeamreviewedTime',
    merge: 'updateInterdisciplinaryTeamreviewed',
  },
  {
    typeId: 9,
    label: 'Iowa Medicaid Provider Portal',
    record: 'iowaMedicaidProviderPortal',
    updateDate: 'updateIowaMedicaidProviderPortalDate',
    updateTime: 'updateIowaMedicaidProviderPortalTime',
    merge: 'updateIowaMedicaidProviderPortal',
  },
] as const satisfies readonly NotificationType[];

type Known = (typeof NOTIFICATION_TYPES)[number];
export type NotificationRecord = Known['record'];

/** An entry as a form holds it. Nothing stands for what the report lacked, null for what was never entered. */
export interface HeldNotification {
  typeId: number;
  notificationDate?: Text;
  /** As stored, or the day of the choice and its time. */
  notificationTime?: Text;
  additionalinfo?: Record<string, Text>;
}

export interface NotificationAnswers extends Record<NotificationRecord, HeldNotification> {
  classification: Text;
  /** Asked for in HCBS programs only. */
  preventionType: string | number | null | undefined;
  programDisabilityProfessional: Text;
  directorComment: Text;
}

export const PREVENTION_TYPES = [
  { id: 1, title: 'Preventable' },
  { id: 2, title: 'Unpreventable' },
] as const;
export const preventionTitle = (id: string | number | null | undefined): string =>
  PREVENTION_TYPES.find((one) => String(one.id) === String(id))?.title ?? '';

/** Only HCBS reports tell the provider portal. */
export const notificationTypes = (isIcf: boolean): readonly (NotificationType & { record: NotificationRecord })[] =>
  isIcf ? NOTIFICATION_TYPES.filter(({ typeId }) => typeId !== 9) : NOTIFICATION_TYPES;

const entries = (entryOf: (type: NotificationType) => HeldNotification) =>
  Object.fromEntries(NOTIFICATION_TYPES.map((type) => [type.record, entryOf(type)])) as Record<
    NotificationRecord,
    HeldNotification
  >;

/** The one value in an entry's JSON; none in what can't be read. */
function extraOf(json: Text, key: string): Text {
  try {
    return (JSON.parse(json || '{}') as Record<string, Text> | null)?.[key];
  } catch {
    return undefined;
  }
}

export const emptyNotifications = (): NotificationAnswers => ({
  classification: null,
  preventionType: null,
  programDisabilityProfessional: '',
  directorComment: '',
  ...entries(({ typeId, extra }) => ({
    typeId,
    notificationDate: null,
    notificationTime: null,
    ...(extra && { additionalinfo: { [extra.key]: null } }),
  })),
});

export const notificationsOf = (detail: IowaReportDetail): NotificationAnswers => ({
  classification: detail.classification,
  preventionType: detail.additionalInfo?.preventionType as number | undefined,
  programDisabilityProfessional: detail.additionalInfo?.programDisabilityProfessional as Text,
  directorComment: detail.additionalInfo?.directorComment as Text,
  ...entries(({ typeId, extra }) => {
    const entry = notificationOf(typeId, detail);
    return {
      typeId,
      notificationDate: entry?.notificationDate,
      notificationTime: entry?.notificationTime,
      ...(extra && { additionalinfo: { [extra.key]: extraOf(entry?.additionalInfo, extra.key) } }),
    };
  }),
});

/** What an ICF section still lacks, in the order of the form: a field's name, or an entry's and its extra value's. */
export function missingAnswers(form: NotificationAnswers): string[] {
  const isMajor = form.classification === MAJOR;
  const missing = (name: string, isMissing: boolean) => (isMissing ? [name] : []);
  return [
    ...missing('classification', isEmpty(form.classification)),
    ...missing('programDisabilityProfessional', isEmpty(form.programDisabilityProfessional)),
    ...(isMajor ? missing('directorComment', isEmpty(form.directorComment)) : []),
    ...notificationTypes(true).flatMap(({ record, forMajor, extra }) => {
      if (!isMajor || !forMajor) return [];
      const { notificationDate, notificationTime, additionalinfo } = form[record];
      return [
        ...missing(record, !dayText(notificationDate) || !timeText(notificationTime)),
        ...(extra ? missing(extra.key, isEmpty(additionalinfo?.[extra.key])) : []),
      ];
    }),
  ];
}

const UNCLASSIFIED = 'Select the classification of this Incident is required';
/** What an alert has to tell; an ICF form marks everything else that is missing in its place. */
export function notificationsProblem(form: NotificationAnswers, isIcf: boolean): string | undefined {
  if (isEmpty(form.classification)) return UNCLASSIFIED;
  return !isIcf && form.classification === MAJOR && isEmpty(form.preventionType)
    ? 'Select the Prevention Type of this Incident is required'
    : undefined;
}

export function notificationsBody(form: NotificationAnswers, isIcf: boolean) {
  const { classification, programDisabilityProfessional, directorComment, preventionType } = form;
  return {
    classification,
    programDisabilityProfessional,
    directorComment,
    ...(!isIcf && { preventionType }),
    notifications: notificationTypes(isIcf).map(({ record }) => {
      const { additionalinfo, ...entry } = form[record];
      return { ...entry, ...(additionalinfo && { additionalinfo: JSON.stringify(additionalinfo) }) };
    }),
  };
}
