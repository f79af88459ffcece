import { comingDetails, comingPage, neverCaptured } from 'app/session/navigation/screens';

/** Tabs of the notification center, which also has the messages and the tracker. */
export const notificationListScreens = {
  NotificationCenterNotifications: comingPage('Notification Center', 'comments'),
  NotificationCenterArchive: neverCaptured(comingPage('Notification Center', 'comments')),
};

/** What a notification opens. */
export const notificationScreens = {
  NotificationCenterPreferences: comingDetails('Settings'),
  NotificationCenterSchedulerNotificationDetails: comingDetails('Notification'),
  NotificationCenterScheduleChangesNotificationDetails: comingDetails('Notification'),
  NotificationCenterRequestSubmissionRangesNotificationDetails: comingDetails('Notification'),
  SignOffWindowNotification: comingDetails('Notification'),
  SelfSchedulingNotification: comingDetails('Notification'),
  AutoClockOutNotification: comingDetails('Notification'),
};
