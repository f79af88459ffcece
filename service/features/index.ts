import type { Endpoints } from '../calls/endpoint.ts';
import { appInfo } from './appInfo.ts';
import { companies } from './companies.ts';
import { contactInformation } from './contactInformation.ts';
import { credentialing } from './credentialing.ts';
import { daily } from './daily.ts';
import { dailyAssignments } from './dailyAssignments.ts';
import { devices } from './devices.ts';
import { devtools } from './devtools.ts';
import { files } from './files.ts';
import { locations } from './locations.ts';
import { messageContacts } from './messageContacts.ts';
import { messaging } from './messaging.ts';
import { navigation } from './navigation.ts';
import { notificationPreferences } from './notificationPreferences.ts';
import { notifications } from './notifications.ts';
import { changeTickets } from './requests/changeTickets.ts';
import { requestApprovers } from './requests/requestApprovers.ts';
import { requestBundles } from './requests/requestBundles.ts';
import { requestDecisions } from './requests/requestDecisions.ts';
import { requestForms } from './requests/requestForms.ts';
import { requestLists } from './requests/requestLists.ts';
import { requestOptions } from './requests/requestOptions.ts';
import { requestSubmission } from './requests/requestSubmission.ts';
import { schedule } from './schedule/schedule.ts';
import { scheduleChanges } from './schedule/scheduleChanges.ts';
import { scheduleDetails } from './schedule/scheduleDetails.ts';
import { scheduleEntry } from './schedule/scheduleEntry.ts';
import { scheduleViews } from './schedule/scheduleViews.ts';
import { security } from './security.ts';
import { selfScheduling } from './selfScheduling.ts';
import { staffTargets } from './staffTargets.ts';
import { marketOffers } from './swaps/marketOffers.ts';
import { swapDecisions } from './swaps/swapDecisions.ts';
import { swapFilters } from './swaps/swapFilters.ts';
import { swapMarket } from './swaps/swapMarket.ts';
import { swapOffers } from './swaps/swapOffers.ts';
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
