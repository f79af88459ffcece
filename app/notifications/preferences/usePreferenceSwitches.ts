import { hideFailure, showFailure } from 'app/answers';
import type { NotificationCenterItemType } from 'app/foundation/sharedTypes';
import { useThunkDispatch } from 'app/foundation/state';
import { useCallback, useRef, useState } from 'react';
import { setUserPreference } from './api';
import { type Channel, type NotificationUserPreference, switchChannel } from './coupling';

type Changes = ReadonlyMap<NotificationCenterItemType, NotificationUserPreference>;

/** What was switched shows at once, and goes back unless it was saved. Each kind is saved one at a time. */
export function usePreferenceSwitches(companyKey: string) {
  const dispatch = useThunkDispatch();
  const latest = useRef<Changes>(new Map());
  const [saving, setSaving] = useState(latest.current);

  const flip = useCallback(
    async function flip(preference: NotificationUserPreference, channel: Channel) {
      const { NotificationCenterItemType: kind } = preference;
      if (latest.current.has(kind)) return;
      function hold(changes: Changes) {
        latest.current = changes;
        setSaving(changes);
      }
      const changed = switchChannel(preference, channel);
      hold(new Map(latest.current).set(kind, changed));
      // Several may be on their way at once.
      const notSaved = `${preference.DisplayName}: Setting Not Saved`;
      hideFailure(notSaved);
      try {
        const outcome = await dispatch(setUserPreference(companyKey, changed));
        if (outcome.end !== 'done') showFailure(notSaved, outcome);
      } finally {
        hold(new Map([...latest.current].filter(([other]) => other !== kind)));
      }
    },
    [dispatch, companyKey],
  );
  return { saving, flip };
}
