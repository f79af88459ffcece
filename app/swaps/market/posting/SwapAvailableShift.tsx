import { useIsOn } from 'app/foundation/featureSwitches';
import { FeatureKey, SwapMarketSwapType } from 'app/foundation/sharedTypes';
import {
  AboveKeyboard,
  BarButton,
  ButtonBar,
  ColorScheme,
  Colors,
  HeldWhileSending,
  PageScroll,
  usePressWindow,
} from 'app/kit';
import type { ScreenContext } from 'app/session/navigation';
import { getNavParameters } from 'app/session/place';
import { StyleSheet, View } from 'react-native';
import { marketPageOptions } from '../marketName';
import { WarningLine } from '../WarningLine';
import { AvailableShiftsSubmitHeader } from './AvailableShiftsSubmitHeader';
import { isPriorityShiftWarningEnabled } from './isPriorityShiftWarningEnabled';
import { SwapAvailableShiftNotes } from './SwapAvailableShiftNotes';
import { SwapAvailableShiftPriorityToggles } from './SwapAvailableShiftPriorityToggles';
import { type PostingParams, usePosting } from './usePosting';

/** Offers an assignment of one's own to everybody. */
export function SwapAvailableShift({ route }: Pick<ScreenContext, 'route'>) {
  const params = getNavParameters<PostingParams>(route) as PostingParams;
  const { scheduleEntry, swapMarketSwapType } = params;
  // The screen may be open already, with another assignment.
  return <PostingForm key={`${scheduleEntry.ScheduleKey} ${swapMarketSwapType}`} {...params} />;
}

SwapAvailableShift.navigationOptions = marketPageOptions('Send to ');

function PostingForm(params: PostingParams) {
  const { scheduleEntry, swapMarketSwapType } = params;
  const { AvailableShiftPriority: priority } = scheduleEntry;
  const arePrioritiesEnabled = useIsOn(FeatureKey.MobilePriorityAvailableShifts);
  const { notes, write, chosen, change, isSending, submit, cancel } = usePosting(params);
  const isOneWay = swapMarketSwapType === SwapMarketSwapType.OneWay;
  const isExpiring = isPriorityShiftWarningEnabled(
    arePrioritiesEnabled,
    swapMarketSwapType,
    priority,
  );

  return (
    <AboveKeyboard style={styles.page}>
      <HeldWhileSending isSending={isSending}>
        <PageScroll keyboardShouldPersistTaps="handled">
          <AvailableShiftsSubmitHeader
            scheduleEntry={scheduleEntry}
            swapMarketSwapType={swapMarketSwapType}
          />
          <SwapAvailableShiftNotes notes={notes} onChangeText={write} />
          {arePrioritiesEnabled && isOneWay && (
            <View style={styles.priorities}>
              <SwapAvailableShiftPriorityToggles
                availableShiftPriority={priority}
                isBypassingThreshold={chosen.isBypassingThreshold}
                isForcingFirstCome={chosen.isForcingFirstCome}
                onToggleAllowBypassShiftRemovalThreshold={(isBypassingThreshold) =>
                  change({ isBypassingThreshold })
                }
                onToggleForceFirstComeFirstServeEnabled={(isForcingFirstCome) =>
                  change({ isForcingFirstCome })
                }
              />
            </View>
          )}
        </PageScroll>
      </HeldWhileSending>
      <ButtonBar warning={isExpiring && <WarningLine text="Posting will expire when shift ends" />}>
        <BarButton
          colorScheme={ColorScheme.Danger}
          disabled={isSending}
          onPress={usePressWindow(cancel)}
          title="Cancel"
          variant={arePrioritiesEnabled ? 'formControlSolid' : 'outline'}
        />
        <BarButton
          colorScheme={arePrioritiesEnabled ? ColorScheme.Success : undefined}
          isLoading={isSending}
          onPress={submit}
          title="Submit"
        />
      </ButtonBar>
    </AboveKeyboard>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: Colors.White },
  priorities: { paddingHorizontal: 15, paddingVertical: 12 },
});
