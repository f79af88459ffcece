import { LocationListPage } from './lists/LocationListPage';
import { ScheduleEntryDetails } from './ScheduleEntryDetails';
import { SendPage } from './sendPage/SendPage';

/** An entry and what opens from there, for every stack that shows schedules. */
export const entryScreens = { ScheduleEntryDetails, SendPage, LocationListPage };

export { ScheduleViewsListPage } from './lists/ScheduleViewsListPage';
