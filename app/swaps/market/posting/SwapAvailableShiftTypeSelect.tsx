import { useIsOn } from 'app/foundation/featureSwitches';
import { FeatureKey, SwapMarketSwapType } from 'app/foundation/sharedTypes';
import { useThunkDispatch } from 'app/foundation/state';
import { Colors, PageScroll, usePressWindow } from 'app/kit';
import { detailsOptions, isRouteName, navigate, type ScreenContext } from 'app/session/navigation';
import { getNavParameters } from 'app/session/place';
import { StyleSheet } from 'react-native';
import { AvailableShiftsHeader } from '../../selection/AvailableShiftsHeader';
import { SelectableItem } from '../../selection/SelectableItem';
import { marketChoices } from '../../selection/swapChoices';
import { marketPageOptions } from '../marketName';
import type { PostingParams } from './usePosting';

type TypeSelectParams = Omit<PostingParams, 'swapMarketSwapType'>;

declare module 'app/session/place' {
  interface RouteParams {
    [name: `${string}SwapAvailableShiftTypeSelect`]: TypeSelectParams;
  }
}

/** Whether an assignment is given away, or posted for another in return. */
export function SwapAvailableShiftTypeSelect({ route }: Pick<ScreenContext, 'route'>) {
  const dispatch = useThunkDispatch();
  const params = getNavParameters<TypeSelectParams>(route) as TypeSelectParams;
  const { scheduleEntry, fromRoute, backFromKey } = params;
  const arePrioritiesEnabled = useIsOn(FeatureKey.MobilePriorityAvailableShifts);
  const isOnlyGivenAway =
    arePrioritiesEnabled &&
    scheduleEntry.AvailableShiftPriority?.IsShiftRemovalThresholdOverrideEnabled === true;
  const choices = marketChoices.filter(
    ({ params: way }) => !isOnlyGivenAway || way?.swapMarketSwapType !== SwapMarketSwapType.TwoWay,
  );
  const choose = usePressWindow((way: object | undefined) => {
    const screen = `${fromRoute}SwapAvailableShift` as const;
    if (!isRouteName(screen)) return;
    const origin = { scheduleEntry, fromRoute, backFromKey, swapTypeSelectEnabled: true };
    dispatch(navigate(screen, { params: { ...origin, ...way } }));
  });

  return (
    <PageScroll style={styles.page}>
      <AvailableShiftsHeader scheduleEntry={scheduleEntry} />
      {choices.map(({ title, description, topIconName, bottomIconName, params: way }) => (
        <SelectableItem
          bottomIconName={bottomIconName}
          callback={() => choose(way)}
          description={description}
          key={title}
          title={title}
          topIconName={topIconName}
        />
      ))}
    </PageScroll>
  );
}

SwapAvailableShiftTypeSelect.navigationOptions = marketPageOptions(
  'Send to ',
  detailsOptions('', 'SwapAvailableShiftTypeSelect:Back'),
);

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.White } });
