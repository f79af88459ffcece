import type { FlashListRef, ListRenderItemInfo } from '@shopify/flash-list';
import { useKeptFresh } from 'app/answers';
import { DozaraDate } from 'app/foundation/dates';
import { appTheme, type KeptPlace, LongList, useKeptPlace } from 'app/kit';
import { NoAssignmentsListItem, ScheduleEntryListSectionHeader } from 'app/schedule';
import { useIsLaidOut } from 'app/session/navigation';
import { type RefObject, useEffect, useMemo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { TwoWaySwaps } from '../state';
import { SwapTwoWayListItem, type TwoWayRowLook } from './SwapTwoWayListItem';
import { findDayBefore, findRow, listTwoWayRows, type TwoWayRow } from './twoWayRows';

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
  const place: KeptPlace<TwoWayRow> = useRef(undefined);
  const drawnFrom = useRef(firstDay);
  useKeptFresh({
    fulfilledTimeStamp: props.answeredAt,
    refetch: () => props.onRefresh(new DozaraDate(place.current?.marks[0]?.day ?? firstDay)),
  });
  return (
    <View style={styles.area}>
      {/* Rows above that were never drawn have no size yet: a list that scrolled there would miss the day. */}
      {useIsLaidOut() && (
        <Rows {...props} days={days} drawnFrom={drawnFrom} key={firstDay} place={place} />
      )}
    </View>
  );
}

type RowsProps = TwoWayDaysProps & {
  place: KeptPlace<TwoWayRow>;
  /** The first of the days that were drawn last. */
  drawnFrom: RefObject<string>;
};

function Rows({ days, place, drawnFrom, ...props }: RowsProps) {
  const list = useRef<FlashListRef<TwoWayRow>>(null);
  const { rows, headerIndices } = useMemo(() => listTwoWayRows(days), [days]);
  const [newDay] = useState(() => findDayBefore(rows, drawnFrom.current));
  const { start, notePlace } = useKeptPlace(list, place, {
    markOf: itself,
    findIndex: (row) => findRow(rows, row),
    beginsAnew: () => newDay >= 0,
  });
  useEffect(
    function noteFirstDay() {
      drawnFrom.current = rows[0]?.day ?? '';
    },
    [drawnFrom, rows],
  );

  return (
    <LongList
      data={rows}
      extraData={props.look}
      getItemType={kindOf}
      initialScrollIndex={Math.max(newDay, 0)}
      {...start}
      keyExtractor={keyOf}
      onEndReached={props.onEndReached}
      onEndReachedThreshold={1.1}
      onViewableItemsChanged={notePlace}
      ref={list}
      renderItem={renderRow}
      stickyHeaderIndices={headerIndices}
    />
  );
}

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

const itself = (row: TwoWayRow) => row;
const keyOf = (row: TwoWayRow) => row.key;
const kindOf = (row: TwoWayRow) => row.kind;

const styles = StyleSheet.create({
  area: { flex: 1, backgroundColor: appTheme.colors.coolGray[50] },
});
