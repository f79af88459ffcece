import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { BarButton } from 'app/kit';
import { getNavItemsInfo } from 'app/session/navItems';
import { navigate, useHeldBack } from 'app/session/navigation';
import { clockPageOptions } from '../pages/clockPageOptions';
import { clearSelectedKeys } from '../state';
import { ClockOutQuestion } from './ClockOutQuestion';
import { type ClockOutRoute, useClockOutPages } from './useClockOutPages';

/** The person confirms the hours of their punch, or says why their break was missed. */
export function ClockOutAttestation({ route }: ClockOutRoute) {
  const dispatch = useThunkDispatch();
  const { punch, isSending, attest, finish, closeThisPage } = useClockOutPages(route);
  const hasOverrides = useAppSelector(getNavItemsInfo)?.IsMealBreakSignOffEnabled ?? false;

  useHeldBack(true, function leaveUnanswered() {
    // Should it fail, the page is still there for another try.
    if (!isSending) closeThisPage();
  });

  function selectOverride() {
    // However that page is left, the next visit begins without a choice.
    dispatch(clearSelectedKeys('clockOut'));
    dispatch(navigate('ClockOutSelectOverride', { params: punch }));
  }

  return (
    <ClockOutQuestion question={punch.attestationMessage} title="Clock Out With Attestation">
      <BarButton
        disabled={isSending}
        onPress={hasOverrides ? selectOverride : finish}
        testProperty="ClockOutAttestation:No"
        title={hasOverrides ? 'No, Select Override' : 'No'}
        variant="outline"
      />
      <BarButton
        isLoading={isSending}
        onPress={() => attest()}
        testProperty="ClockOutAttestation:Yes"
        title="Yes"
      />
    </ClockOutQuestion>
  );
}

ClockOutAttestation.navigationOptions = clockPageOptions();
