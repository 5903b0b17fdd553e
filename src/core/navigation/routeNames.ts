/**
 * Every route of the signed-in screens, under the name by which staff know its feature. Screens move by these exact
 * names, and some of them differ only in case.
 */
export const featureRoutes = {
  'Care tracker': [
    'skinmark',
    'CareTracker',
    'CareTrackerServices',
    'CareTrackerServiceDetail',
    'CareTrackerAddOrEditService',
    'CareTrackerLogDetail',
    'residentFilters',
  ],
  Residents: [
    'ResidentList',
    'ResidentSearch',
    'ResidentDetail',
    'BasicInformation',
    'ElectronicVisitInfoTab',
    'Alergies',
    'Diagnosis',
    'ListOfCurrentMedication',
    'BioInformationFacesheet',
    'Contacts',
    'ServicesContacts',
    'SpecialInstruction',
    'StaffingRatio',
    'ServiceContactsListing',
    'AddContact',
  ],
  Attendance: [
    'attendance',
    'attendancefilter',
    'checkInScan',
    'checkOutScan',
    'manageCheckedinScanned',
    'manageCheckedOut',
    'searchResident',
  ],
  'Time card': ['ClockInClockOut', 'ClockOut', 'ClockOutSubmit', 'ChecklistForm'],
  'My Work': [
    'MyworkTabs',
    'TaskDetail',
    'TaskComments',
    'TaskFilter',
    'AlertDetail',
    'Addfollowup',
    'AddFollowUpslist',
    'AlertFilter',
    'MentionDetail',
    'AlertComments',
    'Selectassignto',
    'AnnouncementList',
    'AnnouncementDetail',
    'AnnouncementRead',
    'NotificationList',
    'NotificationDetail',
  ],
  'Incident reports': [
    'incidentReports',
    'filterscreenirlist',
    'Signature',
    'addSignatureIC',
    'SelectStaffResponsibleError',
    'reportAnIncident',
    'selectIndividualsInvolved',
    'addTypeOfIncidents',
    'selectStaffPresent',
    'staffResponseDetailed',
    'supervisorAction',
    'moresupervisorinfo',
    'uploaddocument',
    'addSignature',
    'uploadAndSignDocument',
  ],
  'ICF incident reports': [
    'icfIncidentReports',
    'icfReportAnIncident',
    'icfSelectIndividualsInvolved',
    'icfIncidentReportFilters',
    'icfInidentCommunication',
    'icfSupervisorAction',
    'ICFSupervisorDetails',
    'icfSupervisorReview',
    'icfAddSpervisorReview',
    'icfPCQIDPFollowUp',
    'ICFPCQIDPFollowUpDetails',
    'icfNursingSection',
    'icfNursingSectionDetails',
  ],
  'HCBS incident reports': [
    'HCBSIncidentReports',
    'HCBSReportAnIncident',
    'HCBSSelectIndividualsInvolved',
    'HCBSIncidentReportFilters',
    'HCBSInidentCommunication',
    'HCBSSupervisorAction',
    'HCBSSupervisorActionDetails',
    'HCBSSupervisorReview',
    'HCBSAddSpervisorReview',
    'HCBSPCQIDPFollowUp',
    'HCBSPCQIDPFollowUpDetails',
  ],
  'Transportation log': [
    'MileageLog',
    'PersonalVehicleList',
    'AddOrEditMileageLog',
    'AddOrEditAgencyMileageLog',
    'AddOrEditIndividualMileage',
    'IndividualMileage',
    'AgencyVehicleList',
    'MileageLogSignature',
  ],
  Trainings: ['trainings', 'IndividualTrainings', 'registerClassTrainings', 'trainingFilters', 'quizScreen'],
  'Maintenance requests': [
    'maintenanceRequests',
    'addRequests',
    'mrFilters',
    'detailMaintenanceRequest',
    'historyLogRequest',
    'assignDetailMaintenanceRequest',
    'editAssignRequests',
    'attacmentMaintenanceRequest',
    'addAssignToRoles',
    'commentsRequest',
    'addAssignRequests',
    'addAssignToUsers',
    'addAssignToVendors',
    'markDoneMaintenanceRequest',
  ],
  'Message board': [
    'Message',
    'MessageDetail',
    'ReplyChatMessage',
    'Thread',
    'ReplyAll',
    'SelectRecipients',
    'MessageLogs',
    'ComposeMessage',
    'ForwardConversation',
    'UpdateRecipients',
    'BccConversation',
    'SearchMessage',
    'MessageSelectGroup',
    'MessageSelectRole',
    'MessageSelectPrograms',
  ],
  Pinloom: ['Wall', 'AddPost', 'EditPost', 'PostComments', 'AddIndividuals', 'UpdatePostIndividuals', 'PinloomFeed'],
  'On-call log': [
    'OnCallLog',
    'AddOrEditOnCallLog',
    'OnCallLogDetail',
    'OnCallLogComment',
    'OnCallLogFilter',
    'AddOCLFollowUp',
    'FollowUpComplete',
  ],
} as const;

/**
 * Derived from the table, so a route added there is part of the type at once. The first index
 * takes the lists of all headings, the second their entries: for 'Time card' alone that would be
 * 'ClockInClockOut' | 'ClockOut' | 'ClockOutSubmit' | 'ChecklistForm'. This needs the "as const"
 * above; without it the entries would widen to string and any name would pass. The headings
 * themselves are not part of the type. A name listed under two headings would merge into one
 * member without an error, so the compiler doesn't keep names unique.
 */
export type RouteName = (typeof featureRoutes)[keyof typeof featureRoutes][number];

/**
 * These names stay out of featureRoutes and so out of RouteName. The tables keyed by RouteName,
 * FeatureScreens and RouteLoaders, therefore don't accept them, and neither does the list of forms
 * given to onLateSave; 'Login' fits KnownRoute but not RouteName. Moving a name from here into the
 * table makes it a valid key there and leaves KnownRoute unchanged, as that joins both. Being a
 * type alone, this list has no value at run time, so code that loops over featureRoutes doesn't
 * meet these routes.
 */
type ShellRoute = 'Login' | 'Dashboard' | 'DashboardScreen' | 'settings' | 'Updatepassword';

/** Operations lead there, but no screen stands behind them. */
type RouteWithoutScreen =
  | 'switchfacility'
  | 'scanqr'
  | 'checkout'
  | 'checkinlist'
  | 'thanksCheckinScanned'
  | 'thanksCheckOutScanned'
  | 'alerts'
  | 'AddResidentFeed';

/** Where a screen can lead: a misspelled name doesn't compile. */
export type KnownRoute = RouteName | ShellRoute | RouteWithoutScreen;
