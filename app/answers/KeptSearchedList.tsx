import { type KeptPlace, SearchedList } from 'app/kit';
import { useIsLaidOut } from 'app/session/navigation';
import { type ComponentProps, useMemo } from 'react';

type SearchedListProps<Item> = Omit<ComponentProps<typeof SearchedList<Item>>, 'place'>;

/** As `KeptList`, for rows that are searched: what another search or filter finds begins at its top. */
export function KeptSearchedList<Item>(props: SearchedListProps<Item>) {
  const { data } = props;
  const place = useMemo(() => newPlaceIn(data), [data]);
  return useIsLaidOut() && <SearchedList {...props} place={place} />;
}

const newPlaceIn = <Item,>(_rows: SearchedListProps<Item>['data']): KeptPlace<Item> => ({
  current: undefined,
});
