import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { nameOrGap } from 'app/kit';
import { isRouteName } from 'app/session/navigation';
import { navigationSelectors } from 'app/session/place';
import type { LocationDto } from '../../data/apiTypes';
import type { Navigate } from './detailRowItem';
import { Values } from './Values';

type LocationRowProps = {
  locations?: LocationDto[] | null;
  navigate: Navigate;
  shouldDisplay: boolean;
  /** Of the stack that holds the list's page; that of the drawer's item in view unless given. */
  routeNamePrefix?: string;
  fontSize?: number;
};

export function LocationRow({
  locations,
  navigate,
  shouldDisplay,
  routeNamePrefix,
  fontSize,
}: LocationRowProps) {
  const dispatch = useThunkDispatch();
  const drawerItem = useAppSelector(navigationSelectors.getSelectedDrawerRouteName) ?? '';
  if (!shouldDisplay || !locations?.length) return null;

  // Without a swap market Home and Schedules have other names, but the same page.
  const prefix = routeNamePrefix ?? drawerItem.replace('NoSwapMarket', '');
  const page = `${prefix}LocationListPage` as const;
  return (
    <Values
      fontSize={fontSize}
      names={locations.map(({ name }) => nameOrGap(name))}
      onPress={() => {
        if (isRouteName(page)) dispatch(navigate(page, { params: { locations } }));
      }}
    />
  );
}
