import { tellFailure, tellUntilRead } from 'app/answers';
import { useThunkDispatch } from 'app/foundation/state';
import { AlertLevel, BarButton, ColorScheme } from 'app/kit';
import { useRef, useState } from 'react';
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

  async function send(messageKey?: number | string) {
    if (!scheduleKey) return;
    const outcome = await dispatch(
      attestAllScheduleEntryTimePunches(scheduleKey, staff.StaffMemberKey, messageKey),
    );
    if (outcome.end !== 'done') tellFailure(`${title} Failed`, outcome);
  }

  async function ask() {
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
    if ((await tellUntilRead(title, message, look, ColorScheme.Info)) === 'ok') await send(key);
  }

  async function press() {
    if (isBusy.current) return;
    isBusy.current = true;
    setIsSending(true);
    try {
      await (isAttested ? send() : ask());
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
      onPress={press}
      title={title}
    />
  );
}
