import { CenteredSpinner, Colors, NavigationOptions } from 'app/kit';
import {
  BackButton,
  type ScreenContext,
  useHeaderAction,
  useHeldBack,
} from 'app/session/navigation';
import { getNavParameters } from 'app/session/place';
import { StyleSheet, View } from 'react-native';
import { StepPages } from './StepPages';
import { SwapSplitShiftComplete } from './SwapSplitShiftComplete';
import { SwapSplitShiftProgress } from './SwapSplitShiftProgress';
import { SwapSplitShiftSelectAction } from './SwapSplitShiftSelectAction';
import { SwapSplitShiftSelectTime } from './SwapSplitShiftSelectTime';
import { halvesOf } from './splitHalves';
import { halfOf, isChoosingStaff, refusedHalves } from './splitWizard';
import { SplitShiftActionType } from './submitSplitShift';
import { type SplitShiftParams, useSplitWizard } from './useSplitWizard';

/** Cuts an assignment in two, in four steps. */
export function SwapSplitShift({ route }: Pick<ScreenContext, 'route'>) {
  const params = getNavParameters<SplitShiftParams>(route) as SplitShiftParams;
  // The screen may be open already, with another assignment.
  return <Steps key={params.scheduleEntry.ScheduleKey} {...params} />;
}

SwapSplitShift.navigationOptions = (context: ScreenContext) => ({
  ...NavigationOptions('Split Shift', 'scissors')(context),
  headerLeft: () => <BackButton />,
});

function Steps(params: SplitShiftParams) {
  const { wizard, tell, cutAt, submit } = useSplitWizard(params);
  const { step, isSending } = wizard;

  useHeldBack(step > 0, () => tell({ type: 'wentBack' }));
  useHeaderAction({
    title: 'Submit',
    isShown: step === 3,
    isEnabled: !refusedHalves(wizard),
    isBusy: isSending,
    onPress: submit,
    testProperty: 'Navigation:Submit',
  });

  return (
    <View style={styles.screen}>
      <SwapSplitShiftProgress
        jumpToStep={(earlier) => tell({ type: 'jumpedTo', step: earlier })}
        stepNumber={step}
      />
      {isSending ? <CenteredSpinner /> : <StepPages step={step}>{drawPage()}</StepPages>}
    </View>
  );

  function drawPage() {
    const { scheduleEntry, showSendToAvailableShifts = false } = params;
    switch (step) {
      case 0:
        return <SwapSplitShiftSelectTime onSelectSplitTime={cutAt} scheduleEntry={scheduleEntry} />;
      case 1:
      case 2: {
        const half = halfOf(step);
        return (
          <SwapSplitShiftSelectAction
            half={half}
            isShowKeep={half === 'first' || wizard.first.actionType !== SplitShiftActionType.Keep}
            isShowStaffList={isChoosingStaff(wizard)}
            onSelectAction={(actionType) => tell({ type: 'chose', half, actionType })}
            onSelectStaff={(staff) => tell({ type: 'gaveTo', half, staff })}
            otherTaker={half === 'second' ? wizard.first.staff : undefined}
            scheduleEntry={halvesOf(scheduleEntry, wizard.splitTime)[half]}
            showSendToAvailableShifts={showSendToAvailableShifts}
          />
        );
      }
      case 3:
        return <SwapSplitShiftComplete scheduleEntry={scheduleEntry} tell={tell} wizard={wizard} />;
    }
  }
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: Colors.White } });
