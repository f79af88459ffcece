import { appInfo } from './appInfo.ts';
import { changeTickets } from './changeTickets.ts';
import { companies } from './companies.ts';
import { contactInformation } from './contactInformation.ts';
import { credentialing } from './credentialing.ts';
import { daily } from './daily.ts';
import { dailyAssignments } from './dailyAssignments.ts';
import { devices } from './devices.ts';
import { devtools } from './devtools.ts';
import type { Endpoints } from './feature.ts';
import { files } from './files.ts';
import { locations } from './locations.ts';
import { marketOffers } from './marketOffers.ts';
import { messageContacts } from './messageContacts.ts';
import { messaging } from './messaging.ts';
import { navigation } from './navigation.ts';
import { notificationPreferences } from './notificationPreferences.ts';
import { notifications } from './notifications.ts';
import { requestApprovers } from './requestApprovers.ts';
import { requestBundles } from './requestBundles.ts';
import { requestDecisions } from './requestDecisions.ts';
import { requestForms } from './requestForms.ts';
import { requestLists } from './requestLists.ts';
import { requestOptions } from './requestOptions.ts';
import { requestSubmission } from './requestSubmission.ts';
import { schedule } from './schedule.ts';
import { scheduleChanges } from './scheduleChanges.ts';
import { scheduleDetails } from './scheduleDetails.ts';
import { scheduleEntry } from './scheduleEntry.ts';
import { scheduleViews } from './scheduleViews.ts';
import { security } from './security.ts';
import { selfScheduling } from './selfScheduling.ts';
import { staffTargets } from './staffTargets.ts';
import { swapDecisions } from './swapDecisions.ts';
import { swapFilters } from './swapFilters.ts';
import { swapMarket } from './swapMarket.ts';
import { swapOffers } from './swapOffers.ts';
import { timeClock } from './timeClock.ts';
import { timePunches } from './timePunches.ts';
import { users } from './users.ts';

/** Every call of the JSON interface. A new feature adds a file here. */
export const endpoints: Endpoints = {
  ...appInfo,
  ...security,
  ...users,
  ...companies,
  ...devices,
  ...navigation,
  ...notifications,
  ...devtools,
  ...notificationPreferences,
  ...scheduleChanges,
  ...contactInformation,
  ...credentialing,
  ...schedule,
  ...scheduleEntry,
  ...scheduleDetails,
  ...daily,
  ...swapMarket,
  ...marketOffers,
  ...swapOffers,
  ...swapDecisions,
  ...swapFilters,
  ...scheduleViews,
  ...requestOptions,
  ...requestSubmission,
  ...requestLists,
  ...requestApprovers,
  ...requestDecisions,
  ...requestBundles,
  ...requestForms,
  ...changeTickets,
  ...dailyAssignments,
  ...staffTargets,
  ...timeClock,
  ...timePunches,
  ...locations,
  ...selfScheduling,
  ...files,
  ...messaging,
  ...messageContacts,
};
