/** The menu of a report: which sections somebody sees, and where each leads. */
import { type RightKind, TYPE } from '../../../core/constants';
import type { RouteName } from '../../../core/navigation/routeNames';
import { checkReportStatusValid, isSectionIdPresent } from '../../reportLists';
import type { IowaReportDetail } from '../detail';
import {
  NURSING_SECTION_SECTION_ID,
  PC_QIDP_FOLLOW_UP_SECTION_ID,
  SUPERVISOR_ACTION_SECTION_ID,
} from '../followUp/constants';
import { followUpOf, NURSING } from '../followUp/variant';
import type { IowaReportListRow } from '../types';

/**
 * `menuItems` offers these, `needsDetail` and `wayTo` decide by them; a new one has to be handled
 * in all three.
 */
export type Section = 'communication' | 'supervisorAction' | 'reviews' | 'notifications' | 'nursing';

export interface MenuItem {
  section: Section;
  title: string;
}

/**
 * Asked with VIEW to decide what the menu lists, and with EDIT to choose between form and details.
 */
type Check = (module: number, kind: RightKind) => boolean;

/**
 * Puts the sections in their fixed order, each with its condition, and keeps those that hold.
 * Communication is open to everybody, and either of the two review rights is enough for the
 * reviews. An HCBS user with just one of those gets two items: communication and reviews.
 */
export function menuItems(route: string, may: Check): MenuItem[] {
  const { isIcf, supervisorAction, reviews, notifications } = followUpOf(route);
  const sees = (module: number) => may(module, TYPE.VIEW);
  const items: [boolean, Section, string][] = [
    [true, 'communication', 'Incident Communication'],
    [sees(supervisorAction.module), 'supervisorAction', 'Supervisor Action'],
    [sees(reviews.own) || sees(reviews.others), 'reviews', 'Supervisor Reviews'],
    [sees(notifications.module), 'notifications', isIcf ? 'PC /  QIDP Follow Up' : 'Administrative Notifications'],
    [isIcf && sees(NURSING.module), 'nursing', 'Nursing Section'],
  ];
  return items.filter(([shows]) => shows).map(([, section, title]) => ({ section, title }));
}

/** Only these open without the report's detail. */
export const needsDetail = (route: string, section: Section): boolean =>
  section !== 'communication' && (section !== 'reviews' || followUpOf(route).isIcf);

interface Way {
  route: RouteName;
  params: object;
}

/** Somebody who may still fill a section in gets its empty form, everybody else what is known of it. */
export function wayTo(
  route: string,
  section: Section,
  report: IowaReportListRow,
  may: Check,
  repordDetail?: IowaReportDetail,
): Way {
  const { isIcf, supervisorAction, notifications } = followUpOf(route);
  const { id: irId, residentId } = report;
  if (section === 'communication') {
    return { route: isIcf ? 'icfInidentCommunication' : 'HCBSInidentCommunication', params: { irId, report } };
  }
  // ICF passes the detail on, as `needsDetail` had it fetched; for HCBS there is none at this
  // point.
  if (section === 'reviews') {
    return isIcf
      ? { route: 'icfSupervisorReview', params: { irId, residentId, repordDetail, report } }
      : { route: 'HCBSSupervisorReview', params: { irId, residentId, report } };
  }
  // A form opens only if the section is not in the audit trail yet, the user may edit it and, for
  // ICF, the stage allows it. With an empty trail and the right to edit, ICF in stage 3 leads to
  // the details and in stage 4 to the form; HCBS leads to the form in both.
  const isOpen = (module: number, sectionId: number) =>
    !isSectionIdPresent(sectionId, repordDetail?.auditTrail) &&
    may(module, TYPE.EDIT) &&
    // In HCBS programs the stage plays no part.
    (!isIcf || checkReportStatusValid(repordDetail?.reportStage));

  const known = { irId, residentId, report, repordDetail };
  const shown = isIcf ? { ...known, isFromEditScreen: false } : known;
  if (section === 'supervisorAction') {
    return isOpen(supervisorAction.module, SUPERVISOR_ACTION_SECTION_ID)
      ? { route: supervisorAction.form, params: { ...known, isEditable: false } }
      : { route: supervisorAction.details, params: shown };
  }
  // The flags differ by family: `isEditable` goes to the details in ICF, but to the form in HCBS.
  if (section === 'notifications') {
    return isOpen(notifications.module, PC_QIDP_FOLLOW_UP_SECTION_ID)
      ? { route: notifications.form, params: isIcf ? known : { ...known, isEditable: false } }
      : { route: notifications.details, params: isIcf ? { ...shown, isEditable: false } : shown };
  }
  // Every section not handled above ends here, whatever the family; `menuItems` offers nursing to
  // ICF alone. These screens get no `residentId`.
  const nursing = { irId, report, repordDetail };
  // The details are told whether the section was saved: stage 3 with an empty trail gives `isView`
  // false, with the nursing section in the trail true.
  return isOpen(NURSING.module, NURSING_SECTION_SECTION_ID)
    ? { route: NURSING.form, params: { ...nursing, isView: false } }
    : {
        route: NURSING.details,
        params: { ...nursing, isView: isSectionIdPresent(NURSING_SECTION_SECTION_ID, repordDetail?.auditTrail) },
      };
}
