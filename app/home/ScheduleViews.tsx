import { REFRESH_SCHEDULE_EVENT, useEventListener } from 'app/foundation/appEvents';
import { useAppSelector } from 'app/foundation/state';
import { DismissibleAlert } from 'app/kit';
import { useScheduleViews } from 'app/schedule';
import { getHomeSchedule } from 'app/schedule/state';
import { useEffect } from 'react';

/** For Home: learns whether the schedule chosen for it is still offered, and tells when it is gone. */
export function ScheduleViews() {
  const { refetch, isUninitialized } = useScheduleViews();
  useEventListener(REFRESH_SCHEDULE_EVENT, function askAgain() {
    if (!isUninitialized) refetch();
  });

  const isChoiceGone = useAppSelector((state) => getHomeSchedule(state)?.isChoiceGone ?? false);
  useEffect(
    function tellOfMissingView() {
      if (!isChoiceGone) return;
      const alert = DismissibleAlert.alert(TITLE, MESSAGE, {
        cancelable: false,
        showCancel: false,
        okLabel: 'OK',
      });
      alert.promise.catch(() => {});
    },
    [isChoiceGone],
  );
  return null;
}

const TITLE = 'Default Schedule View Unavailable';
const MESSAGE =
  "Your selected default schedule view is no longer available. The default schedule view has been reset to 'My Schedule'. Please visit the Schedule Settings if you'd like to change your default schedule view.";
