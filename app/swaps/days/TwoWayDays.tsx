import { FlashList, type FlashListRef, type ListRenderItemInfo } from '@shopify/flash-list';
import { useKeptFresh } from 'app/answers';
import { DozaraDate } from 'app/foundation/dates';
import { appTheme, STICKY_HEADERS, useRowFrame } from 'app/kit';
import { NoAssignmentsListItem, ScheduleEntryListSectionHeader } from 'app/schedule';
import { useMemo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { TwoWaySwaps } from '../state';
import { SwapTwoWayListItem, type TwoWayRowLook } from './SwapTwoWayListItem';
import { listTwoWayRows, type TwoWayRow } from './twoWayRows';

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
  const topDay = useTopDay(firstDay);
  const { rows, headerIndices } = useMemo(() => listTwoWayRows(days), [days]);
  const list = useRef<FlashListRef<TwoWayRow>>(null);

  useKeptFresh({
    fulfilledTimeStamp: props.answeredAt,
    refetch() {
      const { startIndex = 0 } = list.current?.computeVisibleIndices() ?? {};
      props.onRefresh(new DozaraDate(rows[startIndex]?.day ?? firstDay));
    },
  });

  return (
    <View style={styles.area}>
      <FlashList
        CellRendererComponent={useRowFrame(rows.length)}
        data={rows}
        extraData={props.look}
        getItemType={kindOf}
        initialScrollIndex={headerIndices.find((index) => rows[index]?.day === topDay)}
        // Rows above that were never drawn have no size yet: a list that scrolled there would miss the day.
        key={firstDay}
        keyExtractor={keyOf}
        onEndReached={props.onEndReached}
        onEndReachedThreshold={1.1}
        ref={list}
        renderItem={renderRow}
        stickyHeaderConfig={STICKY_HEADERS}
        stickyHeaderIndices={headerIndices}
      />
    </View>
  );
}

/** Where the list begins: earlier days that were added stand above, the last of them in view. */
function useTopDay(firstDay: string): string {
  const [place, setPlace] = useState({ firstDay, topDay: firstDay });
  if (place.firstDay === firstDay) return place.topDay;
  const topDay = new DozaraDate(place.firstDay).subDays(1).formatAsYearMonthDay();
  setPlace({ firstDay, topDay });
  return topDay;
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

const keyOf = (row: TwoWayRow) => row.key;
const kindOf = (row: TwoWayRow) => row.kind;

const styles = StyleSheet.create({
  area: { flex: 1, backgroundColor: appTheme.colors.coolGray[50] },
});
