import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { appTheme, HeaderMenuButton, IconColorType, IconStyle, IconType } from 'app/kit';
import { push } from 'app/session/navigation';
import { StyleSheet } from 'react-native';
import type { FilterPages } from '../state';
import { isListFiltered } from './useListFilter';

type FilterHeaderIconProps = { onPress: () => void; isEnabled: boolean };

/** Stands out while the list below is filtered. */
function FilterHeaderIcon({ onPress, isEnabled }: FilterHeaderIconProps) {
  return (
    <HeaderMenuButton
      {...(isEnabled ? FILLED : OUTLINED)}
      accessibilityLabel={isEnabled ? 'Filter, filtered now' : 'Filter'}
      onPress={onPress}
      testProperty="Swaps:Filter"
    />
  );
}

/** Leads to the pages that filter the list of this screen. */
export function SwapFilterButton({ filterPage }: { filterPage: FilterPages }) {
  const dispatch = useThunkDispatch();
  const params = { setDraftFilters: true, filterPage };
  return (
    <FilterHeaderIcon
      isEnabled={useAppSelector((state) => isListFiltered(state, filterPage))}
      onPress={() => dispatch(push('SwapFilter', { params }))}
    />
  );
}

const { box } = StyleSheet.create({
  box: { height: '100%', backgroundColor: appTheme.colors.primary[100] },
});
const FILLED = {
  iconName: 'filter',
  iconType: IconType.FontAwesome5Pro,
  size: 5,
  color: IconColorType.LIGHT_BLUE,
  fa5Style: IconStyle.Solid,
  containerStyle: box,
} as const;
const OUTLINED = { iconName: 'filter-outline', iconType: IconType.MaterialCommunity } as const;
