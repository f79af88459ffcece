/** The service's feature switches by their ids, as a real deployment would have them. */
const ON = [
  46, // NotificationCenter
  381, // WebSwapSplitting
  406, // MessageAttachmentsHyperlinks
  493, // MobileEnableAndroidScreenshot
  497, // DisplayStaffTargetsOnMobile
  498, // MobileInAppReviewRequests
  499, // MobileInAppReviewSwaps
  505, // MobileMessageRecipientFilteringAndEditing
  519, // PromptClockInOrOutNotes
  531, // RoomDefaultNotifications
  553, // SendEmailsFromMessages
  572, // MobileUpdatedMessageThreadsApi
  593, // SignOffWindowNotification
  596, // NewMobileScheduleViewBySelector
  671, // AvailableShiftValidation
  682, // ScheduleChangeNotifications
  756, // UpdatedMobileSwapCards
  761, // MobilePriorityAvailableShifts
  774, // MobileDefaultScheduleSettings
  782, // TimePunchAutoClockOut
  784, // MobileSnapToToday
  800, // MobileRequestForm
  806, // PriorityAvailableShiftValidationConfiguration
  837, // MobileCustomizableSupportContactInformation
  849, // ScheduleLoadingSkeleton
  886, // MobileUserSettingsResetSecurityPin
  951, // MobileLocationClockInAssociation
  957, // MobileMealBreakOverrides
  1008, // MobileTimePunchesAndLocationsOverrides
  1029, // MobileUpdatedScheduleEntryListComponent
  1052, // MobileGuidedRequestingPerformanceImprovements
  1063, // MobileCalendarWeekDisplay
  1079, // MobileHybridScheduleListView
  1095, // MobileFrameworkCompatibilityUpdate
  1144, // NewMobileCapacityUi
  1154, // AvailableShiftsReleaseAssignments
];

const OFF = [
  517, // EnhancedMobileSecurityUpdates
  647, // MobileDeviceManagement
  983, // MobilePushNotificationLibraryConsolidation
  990, // MobileOtel
  1074, // MobilePriorityOpenShiftsTag
  1094, // MobileRemoveDozaraEventKeyFromWithNavEnhancements
  1152, // CustomerPortalLink
  1153, // MobileSignalrRealTimeUpdates
];

export const createSwitches = () =>
  new Map([...ON.map((id) => [id, true] as const), ...OFF.map((id) => [id, false] as const)]);
