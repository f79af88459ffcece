import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { useState } from 'react';
import { ScheduleService } from '../preferences/ScheduleService';
import type { ViewData } from '../state';
import { openOnCallPage, openSchedule } from './openSchedule';

/** Opens what a person presses, and remembers it among the schedules viewed last. */
export function useScheduleOpener(onViewed?: () => void) {
  const dispatch = useThunkDispatch();
  const { CompanyKey } = useAppSelector(getSelectedCompanyOrThrow);
  /** Of the on-call page that is on its way. */
  const [openingUrl, setOpeningUrl] = useState<string>();

  function open(view: ViewData) {
    // A storage that fails keeps nobody from their schedule.
    if (view.scheduleKey) {
      ScheduleService.storeRecentlyViewedSchedule(view.scheduleKey, CompanyKey).then(
        onViewed,
        () => {},
      );
    }
    if (!view.publicUrl) {
      dispatch(openSchedule(view));
    } else if (!openingUrl) {
      setOpeningUrl(view.publicUrl);
      dispatch(openOnCallPage(view.publicUrl)).finally(() => setOpeningUrl(undefined));
    }
  }
  return { open, openingUrl };
}
