import { ScheduleModeType } from 'app/foundation/sharedTypes';
import { ScheduleService } from 'app/schedule';
import { useEffect, useState } from 'react';

/** List or month, as the person last looked at any schedule. Undefined until that is known. */
export function useStoredMode() {
  const [mode, setMode] = useState<ScheduleModeType>();
  useEffect(function readStoredMode() {
    // A damaged storage must not keep the shifts away.
    ScheduleService.getDefaultScheduleMode()
      .catch(() => ScheduleModeType.List)
      .then((stored) => setMode((chosen) => chosen ?? stored));
  }, []);

  function chooseMode(chosen: ScheduleModeType) {
    setMode(chosen);
    ScheduleService.storeDefaultScheduleMode(chosen).catch(() => {});
  }
  return [mode, chooseMode] as const;
}
