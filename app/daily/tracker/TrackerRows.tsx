import type { ListRenderItemInfo } from '@shopify/flash-list';
import { tellFailure, tellUnlessSeen } from 'app/answers';
import {
  canConfirmNotificationStatus,
  fullNameOf,
  getConfirmationStatusSelectOptions,
  getFilterStatusSelectOptions,
} from 'app/foundation/sharedTypes';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import {
  BarButton,
  ButtonBar,
  DozaraActionSheet,
  DozaraText,
  LongList,
  missingRows,
  NothingHere,
  Refreshing,
} from 'app/kit';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { RouteKey } from 'app/session/navigation';
import { getOwnAct, within } from 'app/session/server';
import { type Dispatch, useCallback, useContext, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { type TrackedDay, updateConfirmationStatus } from './api';
import { getStaffDisplayName } from './sorting';
import { TrackerHeader } from './TrackerHeader';
import { TrackerRow } from './TrackerRow';
import {
  getVisibleNotificationTrackerItems,
  type TrackerEvent,
  type TrackerView,
} from './trackerView';
import type { ItemKey, NotificationTrackerItem, Status } from './types';

type TrackerRowsProps = {
  day: TrackedDay;
  items: readonly NotificationTrackerItem[];
  /** So many more can't be shown. */
  missing: number;
  view: TrackerView;
  update: Dispatch<TrackerEvent>;
  isResending: boolean;
  /** What is being asked for again may be about to change. */
  canResend: boolean;
  onResend: (keys: readonly ItemKey[]) => void;
};

/** Who was told of their assignments of a day, and what can be done about it. */
export function TrackerRows(props: TrackerRowsProps) {
  const { day, items, missing, view, update, isResending, canResend, onResend } = props;
  const company = useAppSelector(getSelectedCompanyOrThrow);
  const [isFiltering, setIsFiltering] = useState(false);
  const { changeStatus, isChanging } = useStatusChange(day, update);
  const [statusOf, setStatusOf] = useState<ItemKey>();
  const pressed = items.find((item) => item.notificationTrackerItemKey === statusOf);
  const shown = useMemo(() => getVisibleNotificationTrackerItems(view, items), [view, items]);
  const tick = useCallback((key: ItemKey) => update({ type: 'ticked', key }), [update]);
  const selected = useMemo(() => new Set(view.selectedKeys), [view.selectedKeys]);
  const renderRow = useCallback(
    ({ item }: ListRenderItemInfo<NotificationTrackerItem>) => (
      <TrackerRow
        company={company}
        isSelected={selected.has(item.notificationTrackerItemKey)}
        item={item}
        onPressStatus={setStatusOf}
        onTick={tick}
      />
    ),
    [company, selected, tick],
  );

  const gap = missingRows(missing, 'notification');
  return (
    <View style={styles.page}>
      <TrackerHeader
        onFilter={() => setIsFiltering(true)}
        onSort={(column) => update({ type: 'sorted', column })}
        onTickAll={() => update({ type: 'tickedAll', items })}
        view={view}
      />
      {shown.length > 0 ? (
        <LongList
          data={shown}
          // Sorted or filtered anew, it begins at the top.
          key={`${view.filterType} ${view.sortColumn} ${view.sortType}`}
          keyExtractor={keyOf}
          ListHeaderComponent={gap}
          renderItem={renderRow}
        />
      ) : (
        (gap ?? <NothingHere text="No Notifications" />)
      )}
      {items.length > 0 && (
        <ButtonBar>
          <BarButton
            disabled={selected.size === 0 || !canResend}
            isLoading={isResending}
            onPress={() => onResend(view.selectedKeys)}
            title={`Resend to Selected${selected.size ? `(${selected.size})` : ''}`}
          />
        </ButtonBar>
      )}
      {isChanging && <Refreshing />}
      <DozaraActionSheet
        isOpen={statusOf !== undefined}
        onClose={() => setStatusOf(undefined)}
        onPressItem={({ value }) => pressed && changeStatus(pressed, value)}
        options={STATUSES.map((one) => ({
          ...one,
          isSelected: one.value === pressed?.confirmationStatus,
        }))}
        showBackground
        // It may lie on the row that was pressed.
        title={pressed && fullNameOf(pressed.staffMember)}
      />
      <DozaraActionSheet
        isOpen={isFiltering}
        onClose={() => setIsFiltering(false)}
        onPressItem={({ value: filterType }) => update({ type: 'filtered', filterType, items })}
        options={FILTERS.map((one) => ({ ...one, isSelected: one.value === view.filterType }))}
        showBackground
        title="Filter Status"
      />
    </View>
  );
}

/** On somebody's behalf: they may have said it on the phone. */
function useStatusChange(day: TrackedDay, update: Dispatch<TrackerEvent>) {
  const dispatch = useThunkDispatch();
  const routeKey = useContext(RouteKey);
  const [runningCount, setRunningCount] = useState(0);

  async function changeStatus(item: NotificationTrackerItem, status: Status) {
    const key = item.notificationTrackerItemKey;
    // Several may be on their way on this one page.
    const own = getOwnAct();
    const act = { ...own, recordName: `${getStaffDisplayName(item)}, ${own.recordName}` };
    setRunningCount((count) => count + 1);
    try {
      const change = updateConfirmationStatus(day, key, status);
      const outcome = await within(act, () => dispatch(change));
      if (outcome.end !== 'done') {
        tellFailure('Status Not Changed', outcome);
        return;
      }
      dispatch(tellUnlessSeen({ act, routeKey, told: 'Status Changed' }));
      if (!canConfirmNotificationStatus(status)) update({ type: 'settled', keys: [key] });
    } finally {
      setRunningCount((count) => count - 1);
    }
  }
  return { isChanging: runningCount > 0, changeStatus };
}

const keyOf = (item: NotificationTrackerItem) => String(item.notificationTrackerItemKey);

/** Each in its colour. */
const inColor = <Option extends { label: string; style: { color: string } }>(option: Option) => ({
  ...option,
  customLabel: () => <DozaraText style={[styles.option, option.style]}>{option.label}</DozaraText>,
});
const STATUSES = getConfirmationStatusSelectOptions().map(inColor);
const FILTERS = getFilterStatusSelectOptions().map(inColor);

const styles = StyleSheet.create({
  page: { flex: 1 },
  option: { flex: 1, fontSize: 17 },
});
