import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { ScheduleService } from 'app/schedule';
import type { ViewData } from 'app/schedule/state';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { useRef, useState } from 'react';
import { openOnCallPage } from './openOnCallPage';
import type { OpenSchedule } from './openSchedule';

/**
 * Opens what a person presses, and remembers it among the schedules viewed last. `onReturn` is called when
 * a page of the web was opened: no screen of the app was left, and gets the focus back.
 */
export function useScheduleOpener(openSchedule: OpenSchedule, onReturn?: () => void) {
  const dispatch = useThunkDispatch();
  const { CompanyKey } = useAppSelector(getSelectedCompanyOrThrow);
  /** Of the on-call page that is on its way. */
  const [openingUrl, setOpeningUrl] = useState<string>();
  const latestUrl = useRef<string>(undefined);

  async function open(view: ViewData) {
    if (view.scheduleKey) {
      // A storage that fails keeps nobody from their schedule.
      ScheduleService.storeRecentlyViewedSchedule(view.scheduleKey, CompanyKey).catch(() => {});
    }
    if (view.publicUrl) await openPage(view.publicUrl);
    else await dispatch(openSchedule(view));
  }

  async function openPage(url: string) {
    const isLatest = () => latestUrl.current === url;
    if (isLatest()) return;
    show(url);
    const hasOpened = await dispatch(openOnCallPage(url, isLatest));
    if (!isLatest()) return;
    show(undefined);
    if (hasOpened) onReturn?.();
  }

  function show(url: string | undefined) {
    latestUrl.current = url;
    setOpeningUrl(url);
  }

  return { open, openingUrl };
}
