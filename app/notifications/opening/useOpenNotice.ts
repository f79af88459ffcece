import { useThunkDispatch } from 'app/foundation/state';
import { navigate, type ScreenContext, useWhenInFront } from 'app/session/navigation';
import { getNavParameters } from 'app/session/place';
import { useCallback, useEffect, useRef, useState } from 'react';
import { openNotice } from './openNotice';

type NoticeKey = number | string;
type NoticeListParams = { notificationCenterItemKey?: string };

declare module 'app/session/place' {
  interface RouteParams {
    NotificationCenterNotifications: NoticeListParams;
  }
}

/** Opens the notice that was pressed last, once for however many taps; also the one that a link names. */
export function useOpenNotice(route: ScreenContext['route']) {
  const dispatch = useThunkDispatch();
  // The phone may have been put down before the answer came.
  const whenInFront = useWhenInFront({ orLocked: true });
  const latest = useRef<NoticeKey>(undefined);
  const [isOpening, setIsOpening] = useState(false);

  const open = useCallback(
    async function open(key: NoticeKey) {
      if (latest.current === key) return;
      latest.current = key;
      setIsOpening(true);
      const isLatest = () => latest.current === key;
      try {
        await dispatch(openNotice(key, (act) => isLatest() && whenInFront(act)));
      } finally {
        if (isLatest()) {
          latest.current = undefined;
          setIsOpening(false);
        }
      }
    },
    [dispatch, whenInFront],
  );

  const { notificationCenterItemKey: linkedKey } = getNavParameters<NoticeListParams>(route);
  useEffect(
    function followLink() {
      if (!linkedKey) return;
      whenInFront(() => {
        // Followed once: whoever comes back sees the list.
        const params = { notificationCenterItemKey: undefined };
        dispatch(navigate('NotificationCenterNotifications', { params }));
        open(linkedKey);
      });
    },
    [linkedKey, dispatch, open, whenInFront],
  );
  return { open, isOpening };
}
