import { EntryType, SwapMarketSwapType } from 'app/foundation/sharedTypes';
import {
  appTheme,
  Colors,
  DozaraIcon,
  DozaraText,
  FontAwesomeIconNames,
  IconColorType,
  IconStyle,
  IconType,
} from 'app/kit';
import { StyleSheet, View } from 'react-native';
import type { ScheduleListItem } from '../../data/listItem';
import { ICON_SIZE, isSwapMarketItem } from './entryLayout';
import { SvgPendingRejectedIcon } from './SvgPendingRejectedIcon';

const ICON_POINTS = `${ICON_SIZE}px` as const;

export function OnNowBadge() {
  return <DozaraText style={styles.onNow}>ON</DozaraText>;
}

type SwapMarkProps = { type?: SwapMarketSwapType; isAvailableShiftsSchedule: boolean };

export function SwapMark({ type, isAvailableShiftsSchedule }: SwapMarkProps) {
  const hasType = isAvailableShiftsSchedule && type !== undefined;
  const direction = type === SwapMarketSwapType.TwoWay ? 'exchange' : 'long-arrow-right';
  return (
    <View style={styles.swap}>
      <DozaraIcon
        iconColor={IconColorType.BLACK}
        iconName={hasType ? direction : 'thumb-tack'}
        iconSize={ICON_POINTS}
        iconType={IconType.FontAwesome5}
      />
    </View>
  );
}

/** Whether an entry that gives no credit says so. */
export function isNoCreditShown(entry: ScheduleListItem, isHideNoCreditEnabled: boolean): boolean {
  return (
    !entry.IsCredit &&
    Boolean(entry.StaffMember) &&
    !isHideNoCreditEnabled &&
    entry.ScheduleEntryType !== EntryType.Request &&
    !isSwapMarketItem(entry)
  );
}

export function hasStatusMarks(entry: ScheduleListItem): boolean {
  return (
    Boolean(entry.HasNote || entry.IsTagged || !entry.IsCredit) ||
    entry.ScheduleEntryType === EntryType.Request
  );
}

type StatusMarksProps = { entry: ScheduleListItem; isNoCredit: boolean };

export function StatusMarks({ entry, isNoCredit }: StatusMarksProps) {
  if (!isSwapMarketItem(entry) && entry.ScheduleEntryType === EntryType.Request) {
    return (
      <View style={styles.marks}>
        {entry.IsPendingRejection ? (
          <SvgPendingRejectedIcon />
        ) : (
          <DozaraIcon
            fa5Style={IconStyle.Solid}
            iconColor={IconColorType.CONFLICT}
            iconName="exclamation-triangle"
            iconSize={ICON_POINTS}
          />
        )}
      </View>
    );
  }
  return (
    <View style={styles.marks}>
      {entry.HasNote && <MaterialMark name="speaker-notes" />}
      {isNoCredit && (
        <DozaraIcon
          iconColor={IconColorType.DANGER}
          iconName={FontAwesomeIconNames.NoCreditBan}
          iconSize={ICON_POINTS}
          iconType={IconType.FontAwesome5}
        />
      )}
      {entry.IsTagged && <MaterialMark name="local-offer" />}
    </View>
  );
}

function MaterialMark({ name }: { name: 'speaker-notes' | 'local-offer' }) {
  return (
    <DozaraIcon
      iconColor={IconColorType.GRAY}
      iconName={name}
      iconSize={ICON_POINTS}
      iconType={IconType.Material}
    />
  );
}

const styles = StyleSheet.create({
  onNow: {
    marginRight: 4,
    paddingHorizontal: 4,
    paddingVertical: 2,
    borderRadius: 3,
    overflow: 'hidden',
    backgroundColor: appTheme.colors.strong.success,
    color: Colors.White,
    fontSize: 10,
    fontWeight: 'bold',
  },
  swap: { alignItems: 'center', width: 20 },
  marks: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 2,
    width: 40,
    marginLeft: 'auto',
  },
});
