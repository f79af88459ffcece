import type { WithGaps } from 'app/foundation/records';
import type { AppThunk } from 'app/foundation/state';
import { askAfresh } from 'app/session/server';
import type { EditTimePunchEvent, WallText } from 'app/time/state';
import { isRequest } from '../../list/groupPunches';
import type { ManagedTimePunch } from '../../managedPunches';
import type { EditTimePunchParams } from '../../routes';
import { punchNow } from '../api';
import { findChange, type PunchChange } from './findChange';
import type { PunchBody } from './toPunchBody';

/** As the person began with it, and as it is to be. */
export interface Edit {
  params: EditTimePunchParams;
  opened: EditTimePunchEvent;
  edited: EditTimePunchEvent;
}

/** Why a punch isn't sent: somebody else was quicker. */
export interface Overtaken {
  reason: string;
  /** The punch, open when its editing began, has ended at that time since. */
  ended?: WallText;
  changed?: PunchChange;
}

export function findOvertaken(
  body: PunchBody,
  punches: WithGaps<ManagedTimePunch> | undefined,
  edit?: Edit,
  changed?: PunchChange,
): Overtaken | undefined {
  const ended = findEndSince(body, punches?.items);
  if (ended) return { reason: ENDED, ended, changed };
  if (edit && wasPutIn(edit, punches)) return { reason: PUT_IN };
  return changed && { reason: CHANGED, changed };
}

const ENDED =
  'This time punch has ended since you opened it. Please check its end, and submit it again.';
const CHANGED =
  'This time punch has changed since you opened it. Please check it, and submit it again.';
const PUT_IN =
  'Somebody has put in this time punch since you opened it. Please go back to your time punches, and check it there.';

/** Of a punch that the service has already. */
export const askForChange =
  (
    companyKey: string,
    { params, opened, edited }: Edit,
  ): AppThunk<Promise<PunchChange | undefined>> =>
  async (dispatch) => {
    const { timePunchEventKey, timePunchRequestKey, scheduleEntryKey } = params;
    if (!hasKey(timePunchEventKey, timePunchRequestKey)) return undefined;
    const args = { companyKey, timePunchEventKey, timePunchRequestKey, scheduleEntryKey };
    const now = await dispatch(askAfresh(punchNow, args)).catch(() => undefined);
    return now && findChange(opened, edited, now);
  };

/** A missing one stands in the list without a key, until somebody has put it in. */
const wasPutIn = ({ params, opened }: Edit, punches?: WithGaps<ManagedTimePunch>) =>
  !params.isAdd &&
  !hasKey(opened.timePunchEventKey, opened.timePunchEventRequestKey) &&
  punches !== undefined &&
  punches.missing === 0 &&
  punches.items.length > 0 &&
  punches.items.every((one) => hasKey(one.TimePunchEventKey, one.TimePunchEventRequestKey));

const hasKey = (...keys: unknown[]) => keys.some((key) => key !== undefined && key !== null);

/** An open punch is sent as one without an end, which would take away that of a clock-out made meanwhile. */
const findEndSince = (body: PunchBody, punches: readonly ManagedTimePunch[] = []) =>
  body.EffectiveEndDateTimeLocal || body.TimePunchEventKey === undefined
    ? undefined
    : punches.find(
        (punch) => punch.TimePunchEventKey === body.TimePunchEventKey && !isRequest(punch),
      )?.EffectiveEndDateTimeLocal;
