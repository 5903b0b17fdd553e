/**
 * One operation a route, so that no screen spells a route name. Results come back through
 * operations of the calling screen, handed to the opened one.
 */
import { resetTo } from '../core/navigation/navigationRef';
import type { ServiceWindow } from '../core/types/careTracker';
import type { Id, UserInfo } from '../core/userInfo';
import { base } from './base';

declare module './screenState' {
  interface LoadedState {
    /** What the service detail last asked for. A shift over midnight has two days; charting needs the right one. */
    serviceWindow?: ServiceWindow;
  }
}

/**
 * Parameters of type `never` let a function with any parameter list pass as a `Callback`. The type
 * therefore says nothing about what an opened screen hands back.
 */
type Callback = (...results: never[]) => unknown;

/**
 * Nearly every operation ends in `go`; the drawer, going back and the two calls of `resetTo` are
 * the exceptions. Values go out as route params, and a callback among the params is the way back
 * into the calling screen.
 */
export abstract class Routes<P = object, S = object> extends base<P, S> {
  /** Returns to the route where the stack holds it already, instead of opening a second copy. */
  private go(route: string, params?: object) {
    this.props.navigation.navigate(route, params, { pop: true });
  }

  /** Hands on an operation of this screen by name, as it is when the opened screen calls it. */
  private callback(name: string): Callback {
    // The name is looked up at the moment of the call, and the operation runs with this screen as
    // its `this`. If the screen has no such operation, nothing happens and the result is
    // undefined. The names are plain strings, so renaming an operation means changing them here by
    // hand; the compiler won't notice.
    return (...results) => (this as unknown as Record<string, Callback | undefined>)[name]?.(...results);
  }

  private closeMenus() {
    // The calling screen can stay in the stack below the opened one. A menu or modal left open in
    // its state would still be there on the way back.
    this.update({ visibleModal: null, showmenu: false });
  }

  // Shell, sign-in and dashboard
  appDashboard(): void {
    // As `go` pops back to a dashboard that the stack already holds, the screens above it are
    // closed.
    this.go('Dashboard');
  }
  DrawerOpen(): void {
    this.props.navigation.openDrawer();
  }
  prevScreen(): void {
    this.props.navigation.goBack();
  }
  goToLogin(): void {
    this.go('Login');
  }
  goToLoginWithToken(accessCode: string, clientId: string, clientLogo: string, companyName: string): void {
    // Goes through `resetTo` from the navigation module rather than this screen's own `navigation`
    // prop. The four values reach the login screen as params.
    resetTo('Login', { accessCode, clientId, clientLogo, companyName });
  }
  UpdateRegistrationKeys(): void {
    resetTo('UpdateRegistrationKeys');
  }
  SwitchFacility(): void {
    // Route names are matched exactly, capitals included, and they follow no single style: compare
    // this one with 'Updatepassword' below. Each must stay as the navigator registers it.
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
    // The same `unAssignedPerm` is handed on again by `goToServices`, so a screen in between has
    // to keep it.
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
    // The shift's id, times and date travel beside the service's details. What the detail screen
    // reports goes to `returnData` of this screen.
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
  /**
   * Adding, editing and refusing a service share one route. The opened screen tells them apart by
   * `isEdit` and `isRefuse`, and a caller that leaves out the last gets false.
   */
  addOrEditService(
    serviceDetails: unknown,
    selectedSchedule: unknown,
    logId: unknown,
    isEdit: boolean,
    date: string,
    isRefuse = false,
  ): void {
    // Has to come before the route is opened, while this screen is still the one in front.
    this.closeMenus();
    // The window is taken from the state as it is now, not when the result comes back. It is
    // undefined on a screen that never set it.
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
    // The key is `returnApi` here and `returnData` in many other routes. An opened screen reads
    // its callback by that key, so the two can't be swapped freely.
    this.go('residentFilters', { returnApi: this.callback('returnData') });
  }
  gotoMarkOnSkin(points: unknown, isEditable = true): void {
    // The points can be changed unless the caller passes false. Changed points come back through
    // `updateSkinPoints`, not through the general `returnData`.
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
  goToContactsServices(programId: Id, id: Id): void {
    // The program comes first and the person second. Both have the type `Id`, so the compiler
    // won't catch them the wrong way round.
    this.go('ServiceContactsListing', { programId, id });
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
    // `prevScreen` is a plain param here and has nothing to do with the operation of that name
    // above. The chosen filters come back through `returnBackFilters`.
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
    // The whole detail is handed over, where `goToClockOut` passes nothing.
    this.go('ClockOutSubmit', { clockOutDetail });
  }

  // My work
  goToMyworkTabs(): void {
    this.go('MyworkTabs');
  }
  goToFilter(): void {
    // The filter screen hands back to `onLoadFunction`, so each screen that opens it needs an
    // operation of that name.
    this.go('TaskFilter', { returnApi: this.callback('onLoadFunction') });
  }
  goToTaskDetail(task: unknown, statusIdTask: unknown, schedule: unknown): void {
    // A third key for a callback, `returnApiTasks`; it still leads to `returnData` of this screen.
    this.go('TaskDetail', { task, statusIdTask, schedule, returnApiTasks: this.callback('returnData') });
  }
  goToTaskComments(taskIds: unknown): void {
    this.go('TaskComments', { taskIds });
  }
  goToAlert(): void {
    this.go('alerts');
  }
  goToAlterFilter(): void {
    // Has its own operation, apart from the one for the task filter, so a screen with both tasks
    // and alerts can tell which filter was changed.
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
    // The people picked come back through `selectedTagsFunction`; the ones already chosen go out
    // as `selectedTags`.
    this.go('Selectassignto', { selectedTags, returnData: this.callback('selectedTagsFunction') });
  }
  goToNotificationList(): void {
    this.go('NotificationList');
  }
  goToNotificationDetail(notiId: unknown): void {
    this.go('NotificationDetail', { notiId });
  }
  goToAnnouncementList(): void {
    // Needs the signed-in person in the state. The cast only quiets the compiler: without a
    // person, reading `loginId` throws.
    this.go('AnnouncementList', { id: (this.state.LoginUserInfo as UserInfo).loginId });
  }
  goToAnnouncementDetail(detail: unknown, isNotification = false): void {
    // Takes the announcement itself, while `goToAnnouncementRead` takes only an id.
    this.go('AnnouncementDetail', { detail, isNotification });
  }
  goToAnnouncementRead(id: Id): void {
    this.go('AnnouncementRead', { id });
  }

  // Incident reports
  goToIncidentReports(): void {
    this.go('incidentReports');
  }
  goToReportAnIncident(): void {
    // The ICF and HCBS reports below hand back to the same `afterSaveIrReport`, so a list screen
    // has the one operation to provide whichever kind it opens.
    this.go('reportAnIncident', { returnData: this.callback('afterSaveIrReport') });
  }
  /**
   * Takes the function itself and not a name. It is called as it was given, without a new lookup,
   * so the caller must see to its `this`, for instance with an arrow function.
   */
  goToFilterScreenIrList(selectedFilters: unknown, selectClasses: unknown, returnData: Callback): void {
    this.go('filterscreenirlist', { selectedFilters, selectClasses, returnData });
  }
  goToSignatureIR(
    facilityIRSignatureSettings: unknown,
    savePermission: unknown,
    saveAsPrivatePermission: unknown,
  ): void {
    // The two permissions are decided by the caller and passed on unchanged. The signature comes
    // back through `saveSignature`.
    this.go('Signature', {
      facilityIRSignatureSettings,
      savePermission,
      saveAsPrivatePermission,
      returnData: this.callback('saveSignature'),
    });
  }
  goToAddSignatureIC(facilityIRSignatureSettings: unknown): void {
    // This form has no log, resident or report to pass, so all three go out as null;
    // `goToAddSignature` fills the same keys. The result goes to `showSignature` instead of
    // `signReturn`.
    this.go('addSignatureIC', {
      facilityIRSignatureSettings,
      irLogId: null,
      residentId: null,
      report: null,
      returnData: this.callback('showSignature'),
    });
  }
  gotoSelectIndividualsInvolved(selectedIndividuals: unknown): void {
    // `updateIncidentReportValues` receives the people picked here and in the ICF and HCBS forms,
    // and also the answers of `goToStaffResponseDetailed`. A change to what it accepts touches all
    // four.
    this.go('selectIndividualsInvolved', {
      selectedIndividuals,
      returnData: this.callback('updateIncidentReportValues'),
    });
  }
  selectTypesOfIncident(selectedTypes: unknown): void {
    // Types of incident have an operation of their own, so they don't mix with the people picked.
    this.go('addTypeOfIncidents', { selectedTypes, returnData: this.callback('updateIncidentReportValuesForTypes') });
  }
  gotoSelectStaffPresent(selectedStaff: unknown, isInActiveChecked: unknown): void {
    // Staff present and staff responsible for an error come back through the same operation,
    // though their routes differ.
    this.go('selectStaffPresent', {
      selectedStaff,
      isInActiveChecked,
      returnData: this.callback('updateIncidentReportValuesForStaffPresentattime'),
    });
  }
  gotoSelectStaffResponsibleError(selectedStaff: unknown, isInActiveChecked: unknown): void {
    this.go('SelectStaffResponsibleError', {
      selectedStaff,
      isInActiveChecked,
      returnData: this.callback('updateIncidentReportValuesForStaffPresentattime'),
    });
  }
  goToStaffResponseDetailed(selectedResponse: unknown, showstaffAdditionalResponseFields: unknown): void {
    this.go('staffResponseDetailed', {
      selectedResponse,
      showstaffAdditionalResponseFields,
      returnData: this.callback('updateIncidentReportValues'),
    });
  }
  screenopenSupervisorAction(): void {
    this.go('supervisorAction');
  }
  goToMoreSupervisorInfo(irId: unknown, residentId: Id | null, report: unknown): void {
    // No callback is handed over, so this screen hears nothing from the opened one by that way.
    this.go('moresupervisorinfo', { irId, residentId, report });
  }
  goToUploadDocument(irLogId: unknown, residentId: Id | null, report: unknown): void {
    // `residentId` may be null, and the opened screen has to allow for it. The two neighbours that
    // take the same three values do likewise.
    this.go('uploaddocument', { irLogId, residentId, report, returnData: this.callback('documentReturn') });
  }
  goToAddSignature(irLogId: unknown, residentId: Id | null, report: unknown): void {
    this.go('addSignature', { irLogId, residentId, report, returnData: this.callback('signReturn') });
  }
  goToICFIncidentReports(): void {
    this.go('icfIncidentReports');
  }
  goToICFReportAnIncident(): void {
    this.go('icfReportAnIncident', { returnData: this.callback('afterSaveIrReport') });
  }
  gotoICFSelectIndividualsInvolved(selectedIndividuals: unknown): void {
    // Differs from `gotoSelectIndividualsInvolved` only in its route; the params and the way back
    // are the same.
    this.go('icfSelectIndividualsInvolved', {
      selectedIndividuals,
      returnData: this.callback('updateIncidentReportValues'),
    });
  }
  goToHCBSIncidentReports(): void {
    this.go('HCBSIncidentReports');
  }
  goToHCBSReportAnIncident(): void {
    this.go('HCBSReportAnIncident', { returnData: this.callback('afterSaveIrReport') });
  }
  gotoHCBSSelectIndividualsInvolved(selectedIndividuals: unknown): void {
    this.go('HCBSSelectIndividualsInvolved', {
      selectedIndividuals,
      returnData: this.callback('updateIncidentReportValues'),
    });
  }

  // Mileage log
  goToMileageLog(): void {
    this.go('MileageLog');
  }
  goToMileageLogList(): void {
    this.go('PersonalVehicleList');
  }
  goToAgencyMileageLogList(): void {
    this.go('AgencyVehicleList');
  }
  goToIndividualMileageList(mileageType: unknown, mileageLog: unknown = {}): void {
    // The default spares the opened screen an undefined log: it gets an empty object. It applies
    // only when the argument is left out or undefined, so a null goes through as null.
    this.go('IndividualMileage', { mileageType, mileageLog });
  }
  goToAddOrEditMileageLog(stepOne: unknown, stepTwo: unknown, isEditable: boolean, mileageLog: unknown = {}): void {
    // The entries of both steps travel together with the log, so the form can be filled from the
    // params alone.
    this.go('AddOrEditMileageLog', { stepOne, stepTwo, isEditable, mileageLog });
  }
  goToAddOrEditAgencyMileageLog(
    stepOne: unknown,
    stepTwo: unknown,
    isEditable: boolean,
    mileageLog: unknown = {},
  ): void {
    this.go('AddOrEditAgencyMileageLog', { stepOne, stepTwo, isEditable, mileageLog });
  }
  /**
   * `logId` and `mileageType` come last and have defaults. To give either, a caller must also fill
   * the places before it; undefined there keeps the default.
   */
  goToAddOrEditIndividualMileage(
    stepOne: unknown,
    stepTwo: unknown,
    isEditable: boolean,
    mileageLog: unknown = {},
    logId: Id | null = null,
    mileageType: unknown = '',
  ): void {
    this.go('AddOrEditIndividualMileage', { stepOne, stepTwo, isEditable, mileageLog, logId, mileageType });
  }
  goToMileageLogSignature(mileageLog: unknown, referenceTypeId: unknown = {}, mileageType: unknown = ''): void {
    this.go('MileageLogSignature', { mileageLog, referenceTypeId, mileageType });
  }

  // Trainings
  goToTrainings(): void {
    this.go('trainings');
  }
  goToIndividualTrainings(residentId: Id | null, imagePath: unknown, resName: unknown): void {
    this.go('IndividualTrainings', { residentId, imagePath, resName });
  }
  goToRegisterClass(trainingId: unknown, training: unknown): void {
    // `residentId` comes from this screen's state and not from an argument, so it is undefined
    // where no resident was set. What the opened screen passes to the callback becomes the
    // arguments of `trainingForAResidentByIdApi`.
    this.go('registerClassTrainings', {
      trainingId,
      training,
      residentId: this.state.residentId,
      returnData: this.callback('trainingForAResidentByIdApi'),
    });
  }
  goToTrainingFilters(selectedFilters: unknown): void {
    // The callback leads straight to the operation that loads the trainings, so its parameters and
    // what the filter screen passes have to match.
    this.go('trainingFilters', { selectedFilters, returnData: this.callback('staffTrainingsApi') });
  }
  goToQuizScreen(quiz: unknown, quizId: unknown): void {
    this.go('quizScreen', { quiz, quizId });
  }

  // Maintenance requests
  goToMaintenanceRequests(): void {
    this.go('maintenanceRequests');
  }
  goToAddRequests(): void {
    // Adding a request, changing the filters and marking a request done all lead back to
    // `_onRefreshMr`, so the list has one place where it is renewed.
    this.go('addRequests', { returnData: this.callback('_onRefreshMr') });
  }
  openMrFilters(): void {
    this.go('mrFilters', { returnData: this.callback('_onRefreshMr') });
  }
  goToMaintenanceRequestsDetail(mrId: unknown): void {
    // Only the id goes out here. The operations below hand over `mrDetails`, so they can be used
    // only once the details are loaded.
    this.go('detailMaintenanceRequest', { mrId });
  }
  goToLogHistory(mrDetails: unknown): void {
    this.go('historyLogRequest', { mrDetails });
  }
  goToAssignDetailMaintenanceRequest(mrDetails: unknown): void {
    this.go('assignDetailMaintenanceRequest', { mrDetails });
  }
  goToAddAssignRequests(mrDetails: unknown): void {
    this.go('addAssignRequests', { mrDetails });
  }
  goToEditAssignRequests(mrDetails: unknown, assignDetails: unknown): void {
    this.go('editAssignRequests', { mrDetails, assignDetails });
  }
  goToAttacmentMaintenanceRequest(mrDetails: unknown): void {
    this.go('attacmentMaintenanceRequest', { mrDetails });
  }
  goToAddAssignToRoles(selectedRoles: unknown): void {
    // `rolesReturn` is also where `goToSelectRole` of the message board hands back. A screen that
    // opened both pickers would get both results in one operation.
    this.go('addAssignToRoles', { selectedRoles, returnData: this.callback('rolesReturn') });
  }
  goToAddAssignToUsers(selectedUsers: unknown, selectedRoles: unknown): void {
    // The roles go out along with the users, but only `usersReturn` is handed over for the result.
    this.go('addAssignToUsers', { selectedUsers, selectedRoles, returnData: this.callback('usersReturn') });
  }
  goToAddAssignToVendor(selectedVendors: unknown): void {
    this.go('addAssignToVendors', { selectedVendors, returnData: this.callback('vendorsReturn') });
  }
  goToMarkDoneMR(mrDetails: unknown): void {
    this.go('markDoneMaintenanceRequest', { mrDetails, returnData: this.callback('_onRefreshMr') });
  }
  goToCommentsRequest(mrDetails: unknown): void {
    this.go('commentsRequest', { mrDetails });
  }

  // Message board
  goToMessages(): void {
    this.go('Message');
  }
  goToMessageDetail(singleMessage: unknown): void {
    this.go('MessageDetail', { singleMessage });
  }
  goToReplyChatMessage(singleMessage: unknown, comments: unknown): void {
    // The reply, thread, reply-all and recipient screens all hand back to `updateDetailMessage`,
    // so an open conversation takes in each change at one point.
    this.go('ReplyChatMessage', { singleMessage, comments, returnData: this.callback('updateDetailMessage') });
  }
  goToThread(singleMessage: unknown, comments: unknown): void {
    this.go('Thread', { singleMessage, comments, returnData: this.callback('updateDetailMessage') });
  }
  goToReplyAll(singleMessage: unknown, isPrivate: unknown): void {
    this.go('ReplyAll', { singleMessage, isPrivate, returnData: this.callback('updateDetailMessage') });
  }
  goToSelectRecipents(
    staffSelected: unknown,
    selectedRoles: unknown,
    selectedGroups: unknown,
    returnData: Callback,
    isFilter: unknown,
    selectedPrograms: unknown,
  ): void {
    // As with the incident list's filter, `returnData` is the caller's own function, which lets
    // one screen open this picker for different purposes.
    this.go('SelectRecipients', {
      staffSelected,
      selectedRoles,
      selectedGroups,
      returnData,
      isFilter,
      selectedPrograms,
    });
  }
  goTologMessages(threadId: unknown): void {
    this.go('MessageLogs', { threadId });
  }
  goToComposeMessage(): void {
    // Composing, forwarding and the Bcc conversation lead back to `_onRefreshMessages`, the list's
    // operation, and not to that of a single message.
    this.go('ComposeMessage', { returnData: this.callback('_onRefreshMessages') });
  }
  goToforwardConversation(message: unknown, comments: unknown): void {
    this.go('ForwardConversation', { message, comments, returnData: this.callback('_onRefreshMessages') });
  }
  goToUpdateRecipents(staffSelected: unknown, threadId: unknown, messageId: unknown): void {
    // Needs both ids, that of the thread and that of the message, besides the staff already
    // selected.
    this.go('UpdateRecipients', {
      staffSelected,
      threadId,
      messageId,
      returnData: this.callback('updateDetailMessage'),
    });
  }
  goToBccConversation(message: unknown, comments: unknown): void {
    this.go('BccConversation', { message, comments, returnData: this.callback('_onRefreshMessages') });
  }
  goToSearchMessage(searchText: unknown, allThreads: unknown): void {
    this.go('SearchMessage', { searchText, allThreads });
  }
  goToSelectGroups(selectedGroup: unknown): void {
    this.go('MessageSelectGroup', { selectedGroup, returnData: this.callback('groupsReturn') });
  }
  goToSelectRole(selectedRole: unknown): void {
    this.go('MessageSelectRole', { selectedRole, returnData: this.callback('rolesReturn') });
  }
  goToSelectPrograms(selectedProgrms: unknown): void {
    this.go('MessageSelectPrograms', { selectedProgrms, returnData: this.callback('programsReturn') });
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
    this.go('AddPost', { iscam, returnData: this.callback('returnData') });
  }
  EditPostLink(postId: Id): void {
    // Returns through `returnPostUpdate`, while a new post from `AddPost` returns through
    // `returnData`. A feed can so tell a changed post from an added one.
    this.go('EditPost', { postId, returnData: this.callback('returnPostUpdate') });
  }
  postComments(postId: Id, likeByme: unknown, totalLikes: unknown): void {
    // The likes go along as they are shown now, and what changes on the comments screen comes back
    // through `returnDataFromComments`.
    this.go('PostComments', { postId, likeByme, totalLikes, returnData: this.callback('returnDataFromComments') });
  }
  tagIndividuals(selectedTags: unknown): void {
    this.closeMenus();
    this.go('AddIndividuals', { selectedTags, returnData: this.callback('returnData') });
  }
  updateIndividuals(selectedTags: unknown): void {
    this.closeMenus();
    // Takes the same params as `tagIndividuals` and returns the same way; only the route differs.
    this.go('UpdatePostIndividuals', { selectedTags, returnData: this.callback('returnData') });
  }

  // On-call log
  goToOnCallLog(): void {
    this.go('OnCallLog');
  }
  goToOnCallLogWithResident(resident: unknown): void {
    // Opens the same route as `goToOnCallLog`, which passes no params at all. The opened screen
    // must therefore cope with missing params as well as with a given `resident`.
    this.go('OnCallLog', { resident });
  }
}
