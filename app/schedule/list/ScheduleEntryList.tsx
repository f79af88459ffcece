import type { FlashListRef, ListRenderItemInfo } from '@shopify/flash-list';
import { eventEmitter, REFRESH_SCHEDULE_EVENT } from 'app/foundation/appEvents';
import { profilingDataCollector } from 'app/foundation/profiling';
import { appTheme, CenteredSpinner, DozaraText, LongList, Refreshing } from 'app/kit';
import { Profiler, useRef } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { ScheduleViewTypes } from '../state/scheduleViews';
import { useJumps, useTracedJump } from './jumps';
import { LoadFailed, RefreshFailed } from './LoadFailed';
import type { FilledListProps, ScheduleEntryListProps } from './listProps';
import { ScheduleEntryListProfilingTags } from './profilingTags';
import { IncompleteDayListItem } from './rows/IncompleteDayListItem';
import { NoAssignmentsListItem } from './rows/NoAssignmentsListItem';
import { ScheduleEntryListItem } from './rows/ScheduleEntryListItem';
import { ScheduleEntryListSectionHeader } from './rows/ScheduleEntryListSectionHeader';
import { SearchedDays } from './SearchedDays';
import type { ScheduleRow } from './scheduleRows';
import { useFirstIndex } from './useFirstIndex';
import { type RowLook, useRowLook } from './useRowLook';
import { useScheduleRows } from './useScheduleRows';
import { useTopDayReport } from './useTopDayReport';

export function ScheduleEntryList(props: ScheduleEntryListProps) {
  const { content } = props;
  switch (content.status) {
    case 'loading':
      return <CenteredSpinner />;
    case 'failed':
      return <LoadFailed failure={content.failure} />;
    case 'filled':
      return <FilledList {...props} content={content} />;
  }
}

function FilledList(props: FilledListProps) {
  const { content, searchText } = props;
  const schedule = useScheduleRows(props);
  const jump = useJumps(props, schedule);
  return (
    <View style={styles.area}>
      {content.failure && (
        <RefreshFailed
          company={props.selectedCompany}
          failure={content.failure}
          loadedAt={content.loadedAt}
        />
      )}
      {schedule.rows.length > 0 ? (
        // What another search finds begins at the selected day too, not where the one before was scrolled to.
        <Rows {...props} key={`${jump} ${searchText}`} schedule={schedule} />
      ) : (
        <>
          <DozaraText style={styles.noMatches}>No Matches</DozaraText>
          <ListEnd {...props} />
        </>
      )}
      {content.isRefreshing && !searchText && <Refreshing />}
    </View>
  );
}

type RowsProps = FilledListProps & { schedule: ReturnType<typeof useScheduleRows> };

function Rows(props: RowsProps) {
  const { schedule, content, selectedDay } = props;
  const list = useRef<FlashListRef<ScheduleRow>>(null);
  const firstIndex = useFirstIndex(schedule, selectedDay);
  const onLoad = useTracedJump();
  const onScroll = useTopDayReport(list, props, firstIndex);

  return (
    <Profiler
      id={ScheduleEntryListProfilingTags.ListRender}
      onRender={profilingDataCollector.profileComponent}
    >
      <LongList
        data={schedule.rows}
        extraData={useRowLook(props)}
        getItemType={kindOf}
        initialScrollIndex={firstIndex}
        key={firstIndex}
        keyExtractor={keyOf}
        ListFooterComponent={<ListEnd {...props} />}
        onEndReached={props.searchText || content.failure ? undefined : content.loadLater}
        onLoad={onLoad}
        onRefresh={refreshOnPull}
        onScroll={onScroll}
        ref={list}
        refreshing={false}
        renderItem={renderRow}
        stickyHeaderIndices={schedule.headerIndices}
      />
    </Profiler>
  );
}

function renderRow({ item: row, extraData }: ListRenderItemInfo<ScheduleRow>) {
  switch (row.kind) {
    case 'day':
      return <ScheduleEntryListSectionHeader day={row.day} title={row.title} />;
    case 'free':
      return <NoAssignmentsListItem />;
    case 'incomplete':
      return <IncompleteDayListItem />;
    case 'entry':
      return <ScheduleEntryListItem {...(extraData as RowLook)} entry={row.entry} />;
  }
}

function ListEnd({ content, searchText, viewType, ...props }: FilledListProps) {
  const { isLoadingMore, loadLater } = content;
  if (searchText && viewType !== ScheduleViewTypes.RealTime) {
    return (
      <SearchedDays
        company={props.selectedCompany}
        endDay={props.endDay}
        isLoadingMore={isLoadingMore}
        onSearchFurther={loadLater}
        startDay={props.startDay}
      />
    );
  }
  return isLoadingMore ? (
    <View style={styles.loadingMore}>
      <CenteredSpinner />
    </View>
  ) : null;
}

const isBrowser = Platform.OS === 'web';
/** Browsers can't pull, and what stands in for it there would keep the list from scrolling. */
const refreshOnPull = isBrowser ? undefined : () => void eventEmitter.emit(REFRESH_SCHEDULE_EVENT);

const keyOf = (row: ScheduleRow) => row.key;
const kindOf = (row: ScheduleRow) => row.kind;

const styles = StyleSheet.create({
  area: { flex: 1, backgroundColor: appTheme.colors.coolGray[50] },
  noMatches: { marginTop: 40, fontSize: 16, textAlign: 'center' },
  loadingMore: { height: 80 },
});
