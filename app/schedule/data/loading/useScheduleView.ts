import { useTodayToLoad } from 'app/foundation/dates';
import { useAppSelector } from 'app/foundation/state';
import { getSelectedCompany } from 'app/session/companies';
import {
  getEffectiveScheduleMode,
  getScheduleContextDate,
  getSelectedDateChangeTrigger,
} from '../../state/contextSelectors';
import { getScheduleEntryToRemove } from '../../state/scheduleStateSelectors';
import { ScheduleViewTypes } from '../../state/scheduleViews';
import type { ScheduleDataOptions } from '../scheduleData';
import type { ScheduleSource } from './fetchSchedule';
import type { ScheduleView } from './scheduleState';

/** Nothing while no company is selected, which is so for a moment when somebody signs out. */
export function useScheduleView(options: ScheduleDataOptions): ScheduleView | undefined {
  const { viewType, scheduleFetchKey, quickLinkParams, isScheduleView, scheduleViewKey } = options;
  const isHomeTab = scheduleFetchKey?.startsWith('home') ?? false;

  const company = useAppSelector(getSelectedCompany);
  const scheduleMode = useAppSelector((state) => getEffectiveScheduleMode(state, isHomeTab));
  const selectedDate = useAppSelector(getScheduleContextDate);
  const dateUpdateSource = useAppSelector(getSelectedDateChangeTrigger);
  const removedEntry = useAppSelector(getScheduleEntryToRemove);
  const isRealTime = viewType === ScheduleViewTypes.RealTime;
  const today = useTodayToLoad(isRealTime ? quickLinkParams?.timeZoneId : undefined);
  if (!company) return undefined;

  const source: ScheduleSource = {
    companyKey: company.CompanyKey,
    viewType,
    quickLinkParams,
    ...(isScheduleView && { isScheduleView, scheduleViewKey }),
  };
  return {
    source: JSON.stringify(source),
    viewType,
    scheduleMode,
    weekDisplayType: company.EffectiveWeekDisplayType,
    selectedDate,
    dateUpdateSource,
    today,
    removedEntry,
  };
}
