import { nameOrGap } from 'app/kit';
import { detailsOptions, type ScreenContext } from 'app/session/navigation';
import { getNavParameters } from 'app/session/place';
import type { LocationDto } from '../../data/apiTypes';
import { NamesList } from './NamesList';

type Params = { locations: LocationDto[] };

declare module 'app/session/place' {
  interface RouteParams {
    [name: `${string}LocationListPage`]: Params;
  }
}

export function LocationListPage({ route }: Pick<ScreenContext, 'route'>) {
  const { locations = [] } = getNavParameters<Params>(route);
  return <LocationsList locations={locations} />;
}

LocationListPage.navigationOptions = detailsOptions('Locations', 'LocationsList:Back');

function LocationsList({ locations }: Params) {
  const items = locations.map(({ locationKey, name }, position) => ({
    key: locationKey ?? `unknown ${position}`,
    name: nameOrGap(name),
  }));
  return <NamesList items={items} />;
}
