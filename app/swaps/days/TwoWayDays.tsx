import type { ListRenderItemInfo, ViewToken } from '@shopify/flash-list';
import { useKeptFresh } from 'app/answers';
import { DozaraDate } from 'app/foundation/dates';
import { appTheme, LongList } from 'app/kit';
import { NoAssignmentsListItem, ScheduleEntryListSectionHeader } from 'app/schedule';
import { useIsLaidOut } from 'app/session/navigation';
import { type RefObject, useEffect, useMemo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { TwoWaySwaps } from '../state';
import { SwapTwoWayListItem, type TwoWayRowLook } from './SwapTwoWayListItem';
import { listTwoWayRows, type Place, placeToBegin, type TwoWayRow } from './twoWayRows';

type TwoWayDaysProps = {
  days: TwoWaySwaps['days'];
  look: TwoWayRowLook;
  onEndReached: () => void;
  answeredAt?: number;
  onRefresh: (day: DozaraDate) => void;
};

/** The days that are loaded, one after the other. */
export function TwoWayDays({ days, ...props }: TwoWayDaysProps) {
  const [firstDay = ''] = days.keys();
  const place = useRef<Place>({ firstDay, day: firstDay });
  useKeptFresh({
    fulfilledTimeStamp: props.answeredAt,
    refetch: () => props.onRefresh(new DozaraDate(place.current.day)),
  });
  return (
    <View style={styles.area}>
      {/* Rows above that were never drawn have no size yet: a list that scrolled there would miss the day. */}
      {useIsLaidOut() && <Rows {...props} days={days} key={firstDay} place={place} />}
    </View>
  );
}

type RowsProps = TwoWayDaysProps & { place: RefObject<Place> };

function Rows({ days, place, ...props }: RowsProps) {
  const { rows, headerIndices } = useMemo(() => listTwoWayRows(days), [days]);
  const [firstIndex] = useState(() => placeToBegin(rows, place.current));
  const [noteTop] = useState(() => ({ viewableItems: [top] }: Viewable) => {
    if (top) place.current = { ...place.current, day: top.item.day, key: top.item.key };
  });
  useEffect(
    function noteFirstDay() {
      place.current = { ...place.current, firstDay: rows[0]?.day ?? '' };
    },
    [place, rows],
  );

  return (
    <LongList
      data={rows}
      extraData={props.look}
      getItemType={kindOf}
      initialScrollIndex={firstIndex}
      keyExtractor={keyOf}
      onEndReached={props.onEndReached}
      onEndReachedThreshold={1.1}
      onViewableItemsChanged={noteTop}
      renderItem={renderRow}
      stickyHeaderIndices={headerIndices}
    />
  );
}

type Viewable = { viewableItems: ViewToken<TwoWayRow>[] };

function renderRow({ item: row, extraData }: ListRenderItemInfo<TwoWayRow>) {
  switch (row.kind) {
    case 'day':
      return <ScheduleEntryListSectionHeader day={row.day} title={row.title} />;
    case 'free':
      return <NoAssignmentsListItem />;
    case 'entry':
      return <SwapTwoWayListItem look={extraData as TwoWayRowLook} row={row.entry} />;
  }
}

const keyOf = (row: TwoWayRow) => row.key;
const kindOf = (row: TwoWayRow) => row.kind;

const styles = StyleSheet.create({
  area: { flex: 1, backgroundColor: appTheme.colors.coolGray[50] },
});
