import { tellDone, tellFailure, tellUntilRead } from 'app/answers';
import { useThunkDispatch } from 'app/foundation/state';
import { AlertLevel, BarButton, ColorScheme } from 'app/kit';
import { renewed, within } from 'app/session/server';
import { useRef, useState } from 'react';
import { askWhoIsThere } from '../../punching/askWhoIsThere';
import { beginClockPress, isAwaited } from '../../punching/clockPress';
import type { ClockPress } from '../../state';
import { attestAllScheduleEntryTimePunches, getTimePunchAttestationMessage } from '../attestation';
import type { ManagedTimePunch } from '../managedPunches';
import type { PunchedEntry } from '../routes';

type AttestButtonProps = { entry: PunchedEntry; punches: readonly ManagedTimePunch[] };

/** Confirms the hours of all punches at once, or takes that back. */
export function AttestButton({ entry, punches }: AttestButtonProps) {
  const dispatch = useThunkDispatch();
  const isBusy = useRef(false);
  const [isSending, setIsSending] = useState(false);
  const isAttested = punches.some((punch) => punch.TimePunchAttestationMessageKey !== undefined);
  const isLocked = entry.IsScheduleEntryPayrollLocked || punches.some((punch) => punch.IsViewOnly);
  const title = isAttested ? 'Unattest to All' : 'Attest to All';
  const { ScheduleKey: scheduleKey, StaffMember: staff } = entry;

  async function send(press: ClockPress, messageKey?: number | string) {
    if (!scheduleKey) return;
    const attest = attestAllScheduleEntryTimePunches(scheduleKey, staff.StaffMemberKey, messageKey);
    const outcome = await within(press, () => dispatch(attest));
    if (outcome.end !== 'done') tellFailure(`${title} Failed`, outcome);
    // The page itself shows it.
    else if (!dispatch(isAwaited(press))) {
      tellDone(messageKey ? 'Time Punches Attested' : 'Attestation Withdrawn', press);
    }
  }

  async function ask(press: ClockPress) {
    if (!scheduleKey) return;
    const outcome = await dispatch(getTimePunchAttestationMessage(scheduleKey));
    if (outcome.end !== 'done') {
      tellFailure(`${title} Failed`, outcome);
      return;
    }
    if (!outcome.answer) return;
    const { TimePunchAttestationMessage: message, TimePunchAttestationMessageKey: key } =
      outcome.answer;
    const look = { level: AlertLevel.Info, okLabel: 'Yes', cancelLabel: 'No' };
    const confirm = async () => {
      const answer = await tellUntilRead(title, message, look, ColorScheme.Info);
      if (answer === 'ok') await send(renewed(press), key);
    };
    await dispatch(askWhoIsThere(press, 'Not Attested Yet', 'Go On', confirm));
  }

  async function start() {
    if (isBusy.current) return;
    isBusy.current = true;
    setIsSending(true);
    try {
      const press = dispatch(beginClockPress());
      await (isAttested ? send(press) : ask(press));
    } finally {
      isBusy.current = false;
      setIsSending(false);
    }
  }

  return (
    <BarButton
      colorScheme={isAttested || isLocked ? 'primary' : 'success'}
      disabled={isLocked}
      isLoading={isSending}
      onPress={start}
      title={title}
    />
  );
}
