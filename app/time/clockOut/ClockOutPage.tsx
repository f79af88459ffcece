import { useThunkDispatch } from 'app/foundation/state';
import { BarButton } from 'app/kit';
import { navigate, useHeldBack } from 'app/session/navigation';
import { clockPageOptions } from '../pages/clockPageOptions';
import { ClockOutQuestion } from './ClockOutQuestion';
import { type ClockOutRoute, useClockOutPages } from './useClockOutPages';

/** Only whoever ends their shift confirms its hours: others come back from a break. */
export function ClockOutPage({ route }: ClockOutRoute) {
  const dispatch = useThunkDispatch();
  const { punch, finish } = useClockOutPages(route);
  useHeldBack(true, finish);

  return (
    <ClockOutQuestion question="Are you ending your shift?" title="Clock Out">
      <BarButton onPress={finish} testProperty="ClockOutPage:No" title="No" variant="outline" />
      <BarButton
        onPress={() => dispatch(navigate('ClockOutAttestation', { params: punch }))}
        testProperty="ClockOutPage:Yes"
        title="Yes"
      />
    </ClockOutQuestion>
  );
}

ClockOutPage.navigationOptions = clockPageOptions();
