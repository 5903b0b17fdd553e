/**
 * One operation a route, so that no screen spells a route name. Results come back through
 * operations of the calling screen, handed to the opened one.
 */
import { noteUncovered } from '../core/device/secondTaps';
import { resetTo } from '../core/navigation/navigationRef';
import type { KnownRoute } from '../core/navigation/routeNames';
import type { ServiceWindow } from '../core/types/careTracker';
import type { Id, UserInfo } from '../core/userInfo';
import { base } from './base';

declare module './screenState' {
  interface LoadedState {
    /** What the list or the service detail last asked for. A shift over midnight has two days; charting needs the right one. */
    serviceWindow?: ServiceWindow;
  }
}

/**
 * Parameters typed `never` let a function with any parameter list fit, but the compiler then
 * checks nothing about what the opened screen passes back.
 */
export type Callback = (...results: never[]) => unknown;

/**
 * Opening operations go through `go`, whose `KnownRoute` type rejects a misspelled route at
 * compile time. Param names have no such check, since `params` is a plain object: they must match
 * what the opened screen reads.
 */
export abstract class CareRoutes<P = object, S = object> extends base<P, S> {
  /** Returns to the route where the stack holds it already, instead of opening a second copy. */
  protected go(route: KnownRoute, params?: object) {
    // A route that is already open gets the params of this call, so it must cope with params that
    // change while it is mounted.
    this.props.navigation.navigate(route, params, { pop: true });
  }

  /** Hands on an operation of this screen by name, as it is when the opened screen calls it. */
  protected callback(name: string): Callback {
    return (...results) => {
      // The name is a plain string, so renaming an operation on a screen still compiles; the
      // results are then dropped with nothing but the log line below.
      const operation = (this as unknown as Record<string, Callback | undefined>)[name];
      // Called without a receiver, so the operation has to be bound to its screen already, as
      // `bindMembers` does.
      if (operation) return operation(...results);
      console.log(`${this.props.route.name} has no ${name}: the result is lost`);
    };
  }

  /**
   * Run before opening a screen from a menu; otherwise the menu would still be open on return.
   */
  private closeMenus() {
    this.update({ visibleModal: null, showmenu: false });
  }

  // Shell, sign-in and dashboard
  appDashboard(): void {
    this.go('Dashboard');
  }
  DrawerOpen(): void {
    this.props.navigation.openDrawer();
  }
  /** A second tap, or a save that ends late, must not close the screen to which the user has already gone. */
  prevScreen(): void {
    if (!this.props.navigation.isFocused()) return;
    noteUncovered();
    this.props.navigation.goBack();
  }
  goToLogin(): void {
    this.go('Login');
  }
  goToLoginWithToken(accessCode: string, clientId: string, clientLogo: string, companyName: string): void {
    // This and `UpdateRegistrationKeys` use the shared `resetTo` helper instead of `go`, so they
    // don't depend on this screen's own `navigation`.
    resetTo('Login', { accessCode, clientId, clientLogo, companyName });
  }
  UpdateRegistrationKeys(): void {
    resetTo('UpdateRegistrationKeys');
  }
  SwitchFacility(): void {
    this.go('switchfacility');
  }
  goToSettings(): void {
    this.go('settings');
  }
  gotoupdatepassword(data: string): void {
    this.go('Updatepassword', { data });
  }

  // Care tracker
  goToCareTracker(unAssignedPerm: unknown): void {
    this.go('CareTracker', { unAssignedPerm });
  }
  goToServices(id: Id, img: string | null, datesel: unknown, shift: unknown, unAssignedPerm: unknown): void {
    this.go('CareTrackerServices', { id, img, datesel, shift, unAssignedPerm });
  }
  servicedetail(
    id: Id,
    img: string | null,
    details: unknown,
    shiftId: unknown,
    startTime: unknown,
    endTime: unknown,
    caretrackerDate: unknown,
  ): void {
    // The shift goes along as separate id, start, end and date, because the opened screen doesn't
    // share this one's state. The calling screen needs a `returnData` to get the result.
    this.go('CareTrackerServiceDetail', {
      id,
      img,
      details,
      shiftId,
      startTime,
      endTime,
      caretrackerDate,
      returnApi: this.callback('returnData'),
    });
  }
  addOrEditService(
    serviceDetails: unknown,
    selectedSchedule: unknown,
    logId: unknown,
    isEdit: boolean,
    date: string,
    isRefuse = false,
  ): void {
    this.closeMenus();
    // `serviceWindow` is read from the state at this moment, so the list or detail must have set
    // it before. For a shift from 23:00 to 07:00, the date alone would not tell which of its two
    // days is charted.
    this.go('CareTrackerAddOrEditService', {
      serviceDetails,
      selectedSchedule,
      logId,
      isEdit,
      date,
      isRefuse,
      serviceWindow: this.state.serviceWindow,
      returnApi: this.callback('returnData'),
    });
  }
  goToCareTrackerLogDetail(serviceDetails: unknown, careTrackerLog: unknown, selectedSchedule: unknown): void {
    this.go('CareTrackerLogDetail', { serviceDetails, careTrackerLog, selectedSchedule });
  }
  residentFilters(): void {
    this.go('residentFilters', { returnApi: this.callback('returnData') });
  }
  gotoMarkOnSkin(points: unknown, isEditable = true): void {
    // The opened screen knows the callback as `returnData`, but here it runs `updateSkinPoints`,
    // which keeps skin points apart from the results that other screens send to `returnData`.
    this.go('skinmark', { points, isEditable, returnData: this.callback('updateSkinPoints') });
  }

  // Residents and facesheets
  goToResidentsList(): void {
    this.go('ResidentList');
  }
  resident(id: Id, img: string | null): void {
    this.go('ResidentDetail', { id, img });
  }
  residentSearch(): void {
    this.go('ResidentSearch', { returnApi: this.callback('returnData') });
  }
  goToBasicInfo(id: Id): void {
    this.go('BasicInformation', { id });
  }
  goToElectronicVisitInfo(id: Id): void {
    this.go('ElectronicVisitInfoTab', { id });
  }
  goToAlergies(id: Id): void {
    this.go('Alergies', { id });
  }
  gotoDiagnosis(id: Id): void {
    this.go('Diagnosis', { id });
  }
  gotoListOfCurrentMedication(id: Id): void {
    this.go('ListOfCurrentMedication', { id });
  }
  gotoBioInformationFacesheet(id: Id): void {
    this.go('BioInformationFacesheet', { id });
  }
  goToContacts(id: Id): void {
    this.go('Contacts', { id });
  }
  gotoServiceContacts(id: Id): void {
    this.go('ServicesContacts', { id });
  }
  goToContactsServices(programId: Id, id: Id, person?: string): void {
    this.go('ServiceContactsListing', { programId, id, person });
  }
  goToSpecialInstruction(id: Id): void {
    this.go('SpecialInstruction', { id });
  }
  goToStaffingRatio(id: Id): void {
    this.go('StaffingRatio', { id });
  }

  // Resident attendance
  goToAttendence(): void {
    this.go('attendance');
  }
  goToAttendanceFilter(prevScreen: unknown): void {
    // `prevScreen` here is a value passed on to the filter, not the operation of that name. The
    // filter's result arrives in `returnBackFilters`.
    this.go('attendancefilter', { prevScreen, returnData: this.callback('returnBackFilters') });
  }
  goTocheckInScan(): void {
    this.go('checkInScan');
  }
  checkOutScan(): void {
    this.go('checkOutScan');
  }
  manageCheckedinScanned(): void {
    this.go('manageCheckedinScanned');
  }
  manageCheckedOut(): void {
    this.go('manageCheckedOut');
  }
  gotoSearchResident(): void {
    this.go('searchResident');
  }
  goToScan(): void {
    this.go('scanqr');
  }
  goToThanksCheckinScanned(): void {
    this.go('thanksCheckinScanned');
  }
  goToThanksCheckOutScanned(): void {
    this.go('thanksCheckOutScanned');
  }
  goToCheckOut(): void {
    this.go('checkout');
  }
  gotToCheckInList(): void {
    this.go('checkinlist');
  }

  // Staff time card
  goToClockInClockOut(): void {
    this.go('ClockInClockOut');
  }
  goToClockOut(): void {
    this.go('ClockOut');
  }
  goToClockOutSubmit(clockOutDetail: unknown): void {
    this.go('ClockOutSubmit', { clockOutDetail });
  }

  // My work
  goToMyworkTabs(): void {
    this.go('MyworkTabs');
  }
  goToFilter(): void {
    // `returnApi` is also the param through which a `FilterScreen` tells the list to reload, after
    // it has stored the filter. On the calling screen this runs `onLoadFunction`.
    this.go('TaskFilter', { returnApi: this.callback('onLoadFunction') });
  }
  goToTaskDetail(task: unknown, statusIdTask: unknown, schedule: unknown): void {
    // The param is `returnApiTasks`, not `returnApi` as in the other routes, though it runs the
    // usual `returnData`.
    this.go('TaskDetail', { task, statusIdTask, schedule, returnApiTasks: this.callback('returnData') });
  }
  goToTaskComments(taskIds: unknown): void {
    this.go('TaskComments', { taskIds });
  }
  goToAlert(): void {
    this.go('alerts');
  }
  goToAlterFilter(): void {
    // A different operation from the one `goToFilter` names, so a screen that shows both tasks and
    // alerts can reload just the list whose filter changed.
    this.go('AlertFilter', { returnApi: this.callback('onLoadFunctionForAlert') });
  }
  goToAlertDetail(notiId: unknown): void {
    this.go('AlertDetail', { notiId });
  }
  goToMentionDetail(notiId: unknown): void {
    this.go('MentionDetail', { notiId });
  }
  goToComments(ucIds: unknown): void {
    this.go('AlertComments', { ucIds });
  }
  goToAddFollowUp(ucId: unknown): void {
    this.go('Addfollowup', { ucId });
  }
  addfollowupslist(notiId: unknown, resId: unknown): void {
    this.go('AddFollowUpslist', { notiId, resId });
  }
  selectAssignTo(selectedTags: unknown): void {
    // The chosen people come back through `selectedTagsFunction`, which the calling screen has to
    // define.
    this.go('Selectassignto', { selectedTags, returnData: this.callback('selectedTagsFunction') });
  }
  goToNotificationList(): void {
    this.go('NotificationList');
  }
  goToNotificationDetail(notiId: unknown): void {
    this.go('NotificationDetail', { notiId });
  }
  goToAnnouncementList(): void {
    // Call this only once the screen has its copy of the profile: the cast takes it for granted,
    // while `resLabel` shows that the field can hold an array before that.
    this.go('AnnouncementList', { id: (this.state.LoginUserInfo as UserInfo).loginId });
  }
  goToAnnouncementDetail(detail: unknown, isNotification = false): void {
    this.go('AnnouncementDetail', { detail, isNotification });
  }
  goToAnnouncementRead(id: Id): void {
    this.go('AnnouncementRead', { id });
  }

  // Photo-post feed
  goTowall(): void {
    this.go('Wall');
  }
  goToPinloom(id: Id, img: string | null): void {
    this.go('PinloomFeed', { id, img });
  }
  AddResidentFeed(): void {
    this.go('AddResidentFeed');
  }
  AddPost(iscam: unknown): void {
    // `AddPost`, `tagIndividuals` and `updateIndividuals` all report to `returnData`, so a screen
    // that opens more than one of them must tell the results apart there.
    this.go('AddPost', { iscam, returnData: this.callback('returnData') });
  }
  EditPostLink(postId: Id): void {
    // An edited post comes back through `returnPostUpdate`, apart from the `returnData` that a new
    // one uses.
    this.go('EditPost', { postId, returnData: this.callback('returnPostUpdate') });
  }
  postComments(postId: Id, likeByme: unknown, totalLikes: unknown): void {
    // The like state and count are passed as they stand now; later changes reach the feed only
    // through `returnDataFromComments`.
    this.go('PostComments', { postId, likeByme, totalLikes, returnData: this.callback('returnDataFromComments') });
  }
  tagIndividuals(selectedTags: unknown): void {
    this.closeMenus();
    this.go('AddIndividuals', { selectedTags, returnData: this.callback('returnData') });
  }
  updateIndividuals(selectedTags: unknown): void {
    this.closeMenus();
    // Same params and callback as `tagIndividuals`; only the route differs.
    this.go('UpdatePostIndividuals', { selectedTags, returnData: this.callback('returnData') });
  }

  // On-call log
  goToOnCallLog(): void {
    this.go('OnCallLog');
  }
  goToOnCallLogWithResident(resident: unknown): void {
    // The same route as `goToOnCallLog`, which sends no params, so the log must handle a missing
    // `resident`.
    this.go('OnCallLog', { resident });
  }
}
