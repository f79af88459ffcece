import { SwapMarketSwapType } from 'app/foundation/sharedTypes';
import type { AvailableShiftPriority } from 'app/schedule/state';

/** Whether a posting ends with its shift, because the company bypasses its threshold without a choice. */
export const isPriorityShiftWarningEnabled = (
  isFeatureEnabled: boolean,
  swapMarketSwapType: SwapMarketSwapType,
  priority: AvailableShiftPriority | undefined,
): boolean =>
  isFeatureEnabled &&
  priority !== undefined &&
  swapMarketSwapType === SwapMarketSwapType.OneWay &&
  !priority.IsPriorityAvailableShiftOptionsEnabled &&
  priority.IsAllowBypassShiftRemovalThresholdEnabled &&
  priority.IsShiftRemovalThresholdOverrideEnabled;
