/** The ways to what staff report to the office, ask of it and learn from it. */
import type { Id } from '../core/userInfo';
import { type Callback, CareRoutes } from './careRoutes';

/**
 * Each method names one route, packs what goes along into its parameters and hands both to `go`.
 * Where something is to come back, `returnData` goes with them: either what `callback` gives for a
 * name, or a function that the caller brings. Route names can't be derived from the methods:
 * `goToMileageLogList` opens "PersonalVehicleList", and some begin with a capital while others
 * don't. Copy them exactly as they stand.
 */
export abstract class OfficeRoutes<P = object, S = object> extends CareRoutes<P, S> {
  // Incident reports
  goToIncidentReports(): void {
    this.go('incidentReports');
  }
  /**
   * The ICF and HCBS ways to a new report ask for the same callback name, `afterSaveIrReport`, and
   * differ from this one only in the route. A change to what that name stands for has to suit all
   * three.
   */
  goToReportAnIncident(): void {
    this.go('reportAnIncident', { returnData: this.callback('afterSaveIrReport') });
  }
  /**
   * The caller brings the function to run, unlike the ways around it, which look one up by name.
   */
  goToFilterScreenIrList(selectedFilters: unknown, selectClasses: unknown, returnData: Callback): void {
    this.go('filterscreenirlist', { selectedFilters, selectClasses, returnData });
  }
  /**
   * The settings and both permissions are passed on as they come, without a check or a default: an
   * undefined permission reaches the route as undefined.
   */
  goToSignatureIR(
    facilityIRSignatureSettings: unknown,
    savePermission: unknown,
    saveAsPrivatePermission: unknown,
  ): void {
    this.go('Signature', {
      facilityIRSignatureSettings,
      savePermission,
      saveAsPrivatePermission,
      returnData: this.callback('saveSignature'),
    });
  }
  /**
   * The three nulls are sent outright, so this signature goes without a log, a resident or a
   * report. `goToAddSignature` is the way that carries them, and its result goes to `signReturn`
   * instead of `showSignature`.
   */
  goToAddSignatureIC(facilityIRSignatureSettings: unknown): void {
    this.go('addSignatureIC', {
      facilityIRSignatureSettings,
      irLogId: null,
      residentId: null,
      report: null,
      returnData: this.callback('showSignature'),
    });
  }
  /**
   * `updateIncidentReportValues` is also what the ICF and HCBS pickers and
   * `goToStaffResponseDetailed` ask for. A screen that opens more than one of them gets their
   * results through the one name and has to tell them apart itself.
   */
  gotoSelectIndividualsInvolved(selectedIndividuals: unknown): void {
    this.go('selectIndividualsInvolved', {
      selectedIndividuals,
      returnData: this.callback('updateIncidentReportValues'),
    });
  }
  selectTypesOfIncident(selectedTypes: unknown): void {
    this.go('addTypeOfIncidents', { selectedTypes, returnData: this.callback('updateIncidentReportValuesForTypes') });
  }
  gotoSelectStaffPresent(selectedStaff: unknown, isInActiveChecked: unknown): void {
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
  /**
   * Takes the same three values as the two ways after it, but sends no `returnData`, so nothing
   * comes back through a callback. The first value is called `irId` here and `irLogId` there, and
   * the routes receive it under those names.
   */
  goToMoreSupervisorInfo(irId: unknown, residentId: Id | null, report: unknown): void {
    this.go('moresupervisorinfo', { irId, residentId, report });
  }
  goToUploadDocument(irLogId: unknown, residentId: Id | null, report: unknown): void {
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
  /**
   * Without a log an empty object goes along, so its fields can be read without a check. The
   * default steps in for undefined only: a null from the caller is passed on as null.
   */
  goToIndividualMileageList(mileageType: unknown, mileageLog: unknown = {}): void {
    this.go('IndividualMileage', { mileageType, mileageLog });
  }
  /**
   * The agency's counterpart takes the same four values. Which kind of log is meant shows only in
   * the route, so calling the wrong one of the two raises no type error.
   */
  goToAddOrEditMileageLog(stepOne: unknown, stepTwo: unknown, isEditable: boolean, mileageLog: unknown = {}): void {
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
   * Defaults go by position: whoever gives a `mileageType` must also put something in the places
   * of `mileageLog` and `logId`. Undefined there still brings in the empty object and null.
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
  /**
   * The resident isn't an argument here but is read from the screen's state at the moment of the
   * call, so the state must hold the right one by then. `goToIndividualTrainings` is told the
   * resident by its caller.
   */
  goToRegisterClass(trainingId: unknown, training: unknown): void {
    this.go('registerClassTrainings', {
      trainingId,
      training,
      residentId: this.state.residentId,
      returnData: this.callback('trainingForAResidentByIdApi'),
    });
  }
  goToTrainingFilters(selectedFilters: unknown): void {
    this.go('trainingFilters', { selectedFilters, returnData: this.callback('staffTrainingsApi') });
  }
  /** `returnData` runs when the quiz was handed in after its screen was left. */
  goToQuizScreen(quiz: unknown, quizId: unknown, returnData?: () => void): void {
    // The key is sent even when the caller gave no function; its value is then undefined.
    this.go('quizScreen', { quiz, quizId, returnData });
  }

  // Maintenance requests
  goToMaintenanceRequests(): void {
    this.go('maintenanceRequests');
  }
  /**
   * Adding a request, filtering and marking one as done all ask for `_onRefreshMr`, so whatever
   * bears that name must cope with being run after each of them.
   */
  goToAddRequests(): void {
    this.go('addRequests', { returnData: this.callback('_onRefreshMr') });
  }
  openMrFilters(): void {
    this.go('mrFilters', { returnData: this.callback('_onRefreshMr') });
  }
  /**
   * Only the id goes along. The ways to the history, the assignments, the attachments and the
   * comments carry the whole `mrDetails`, so they can be used only once the details are at hand.
   */
  goToMaintenanceRequestsDetail(mrId: unknown): void {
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
    this.go('addAssignToRoles', { selectedRoles, returnData: this.callback('rolesReturn') });
  }
  /**
   * Gets two selections, the users and the roles, where the pickers of roles and vendors get just
   * their own. Each of the three has its own callback, which keeps their results apart.
   */
  goToAddAssignToUsers(selectedUsers: unknown, selectedRoles: unknown): void {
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
  /**
   * Replies, threads, replies to all and changed recipients come back through
   * `updateDetailMessage`; composing, forwarding and Bcc through `_onRefreshMessages`. A screen
   * that opens both kinds needs both.
   */
  goToReplyChatMessage(singleMessage: unknown, comments: unknown): void {
    this.go('ReplyChatMessage', { singleMessage, comments, returnData: this.callback('updateDetailMessage') });
  }
  goToThread(singleMessage: unknown, comments: unknown): void {
    this.go('Thread', { singleMessage, comments, returnData: this.callback('updateDetailMessage') });
  }
  goToReplyAll(singleMessage: unknown, isPrivate: unknown): void {
    this.go('ReplyAll', { singleMessage, isPrivate, returnData: this.callback('updateDetailMessage') });
  }
  /**
   * Mind the order: `returnData` stands fourth, between the selections. The other arguments are
   * `unknown`, so two of them swapped would still compile and reach the route under each other's
   * names.
   */
  goToSelectRecipents(
    staffSelected: unknown,
    selectedRoles: unknown,
    selectedGroups: unknown,
    returnData: Callback,
    isFilter: unknown,
    selectedPrograms: unknown,
  ): void {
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
    this.go('ComposeMessage', { returnData: this.callback('_onRefreshMessages') });
  }
  goToforwardConversation(message: unknown, comments: unknown): void {
    this.go('ForwardConversation', { message, comments, returnData: this.callback('_onRefreshMessages') });
  }
  goToUpdateRecipents(staffSelected: unknown, threadId: unknown, messageId: unknown): void {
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
  /**
   * `rolesReturn` is also the name that `goToAddAssignToRoles` asks for, so the roles of a message
   * and those of a maintenance request come back under one name.
   */
  goToSelectRole(selectedRole: unknown): void {
    this.go('MessageSelectRole', { selectedRole, returnData: this.callback('rolesReturn') });
  }
  /**
   * The argument's name is also the key that the route receives, because it is passed in
   * shorthand. Respelling it here alone would leave the screen without its selection.
   */
  goToSelectPrograms(selectedProgrms: unknown): void {
    this.go('MessageSelectPrograms', { selectedProgrms, returnData: this.callback('programsReturn') });
  }
}
