import { useIsOn } from 'app/foundation/featureSwitches';
import { FeatureKey } from 'app/foundation/sharedTypes';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { appTheme, BarButton, BasicButton, BUTTON_MARGIN, Colors } from 'app/kit';
import { StyleSheet } from 'react-native';
import { useIsHandSteady } from '../punching/steadyHand';
import { getClockState, getPunchOnItsWay, type PunchAct } from '../state';
import { pressClock } from './runClock';

const { strong } = appTheme.colors;

const LOOKS = {
  clockIn: { title: 'Clock In', testProperty: 'Home:ClockIn', color: strong.success },
  clockOut: { title: 'Clock Out', testProperty: 'Home:ClockOut', color: strong.danger },
  transfer: { title: 'Transfer', testProperty: 'Home:Transfer', color: strong.success },
} as const;

/** From the first tap on it waits, and so do the others: a second one would make a second punch. */
export function ClockButton({ act }: { act: PunchAct }) {
  const dispatch = useThunkDispatch();
  const isAssociating = useIsOn(FeatureKey.MobileLocationClockInAssociation);
  const clock = useAppSelector(getClockState);
  // A page may have sent one and been left before the answer.
  const sending = useAppSelector(getPunchOnItsWay);
  const isHandSteady = useIsHandSteady();
  const isWaiting = (clock.at !== 'rest' && clock.at !== 'choosing') || sending !== undefined;
  const isLoading = isWaiting && clock.at !== 'ending' && (clock.press?.act ?? sending) === act;
  const { title, testProperty, color } = LOOKS[act];
  const onPress = () => dispatch(pressClock(act));

  if (isAssociating) {
    return (
      <BarButton
        colorScheme={act === 'clockOut' ? 'danger' : 'success'}
        disabled={isWaiting || !isHandSteady}
        isLoading={isLoading}
        onPress={onPress}
        testProperty={testProperty}
        title={title}
        variant={act === 'transfer' ? 'formControl' : 'solid'}
      />
    );
  }
  return (
    <BasicButton
      backgroundColor={color}
      disabled={isWaiting || !isHandSteady}
      onPress={onPress}
      showLoadingSpinner={isLoading}
      style={styles.button}
      testProperty={testProperty}
      textColor={Colors.White}
      title={title}
    />
  );
}

const styles = StyleSheet.create({ button: { flex: 1, margin: BUTTON_MARGIN } });
