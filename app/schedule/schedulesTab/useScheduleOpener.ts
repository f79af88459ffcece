import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { useState } from 'react';
import { ScheduleService } from '../preferences/ScheduleService';
import type { ViewData } from '../state';
import { openOnCallPage, openSchedule } from './openSchedule';

/**
 * Opens what a person presses, and remembers it among the schedules viewed last. `onReturn` is called when
 * a page of the web was opened: no screen of the app was left, and gets the focus back.
 */
export function useScheduleOpener(onReturn?: () => void) {
  const dispatch = useThunkDispatch();
  const { CompanyKey } = useAppSelector(getSelectedCompanyOrThrow);
  /** Of the on-call page that is on its way. */
  const [openingUrl, setOpeningUrl] = useState<string>();

  async function open(view: ViewData) {
    if (view.scheduleKey) {
      // A storage that fails keeps nobody from their schedule.
      ScheduleService.storeRecentlyViewedSchedule(view.scheduleKey, CompanyKey).catch(() => {});
    }
    if (!view.publicUrl) {
      await dispatch(openSchedule(view));
    } else if (!openingUrl) {
      setOpeningUrl(view.publicUrl);
      const hasOpened = await dispatch(openOnCallPage(view.publicUrl));
      setOpeningUrl(undefined);
      if (hasOpened) onReturn?.();
    }
  }
  return { open, openingUrl };
}
