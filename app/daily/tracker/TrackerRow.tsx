import { type CompanyDateConventions, writeDate } from 'app/foundation/dates';
import {
  canConfirmNotificationStatus,
  canUpdateConfirmationNotificationStatus,
  getConfirmationStatusDisplayItemForTracker,
} from 'app/foundation/sharedTypes';
import {
  appTheme,
  CheckBox,
  DozaraIcon,
  DozaraText,
  FontAwesome5ProIconNames,
  getFontSizeForScreenSize,
  IconStyle,
  IconType,
  scheduleFormatters,
  TouchButton,
} from 'app/kit';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { columnStyles } from './columns';
import { getStaffDisplayName } from './sorting';
import type { ItemKey, NotificationTrackerItem } from './types';

type TrackerRowProps = {
  item: NotificationTrackerItem;
  company: CompanyDateConventions;
  isSelected: boolean;
  /** These two stay the same, or every row is drawn anew. */
  onTick: (key: ItemKey) => void;
  onPressStatus: (key: ItemKey) => void;
};

/** When somebody was told, what they said, and who they are. */
export const TrackerRow = memo(function TrackerRow(props: TrackerRowProps) {
  const { item, company, isSelected, onTick } = props;
  const { notificationTrackerItemKey: key, confirmationStatus, staffMember } = item;
  const name = getStaffDisplayName(item);
  const { formatColor } = scheduleFormatters;
  return (
    <View style={columnStyles.row} testID={`Tracker:${name}`}>
      <View style={[columnStyles.cell, columnStyles.tick]}>
        <CheckBox
          checked={isSelected}
          disabled={!canConfirmNotificationStatus(confirmationStatus)}
          label={`Select ${name}`}
          onPress={() => onTick(key)}
        />
      </View>
      <View style={[columnStyles.cell, columnStyles.sent]}>
        <DozaraText style={styles.sent}>
          {writeDate(
            item.dateSent,
            (sent) =>
              `${sent.formatAsDateForCompany(company)}\n${sent.formatAsTimeForCompany(company)}`,
          )}
        </DozaraText>
      </View>
      <StatusCell {...props} name={name} />
      <View
        style={[
          columnStyles.cell,
          columnStyles.staff,
          { backgroundColor: formatColor(staffMember.Style?.ColorBackgroundHex) },
        ]}
      >
        <DozaraText
          numberOfLines={2}
          style={[styles.staff, { color: formatColor(staffMember.Style?.ColorForegroundHex) }]}
        >
          {name}
        </DozaraText>
      </View>
    </View>
  );
});

function StatusCell({ item, name, onPressStatus }: TrackerRowProps & { name: string }) {
  const status = getConfirmationStatusDisplayItemForTracker(item.confirmationStatus);
  const canChange = canUpdateConfirmationNotificationStatus(item.confirmationStatus);
  const label = <DozaraText style={[styles.status, status?.style]}>{status?.label}</DozaraText>;
  const style = [columnStyles.cell, columnStyles.status];
  if (!canChange) return <View style={style}>{label}</View>;
  return (
    <TouchButton
      accessibilityLabel={`Status of ${name}: ${status?.label ?? 'None'}`}
      onPress={() => onPressStatus(item.notificationTrackerItemKey)}
      style={style}
    >
      {label}
      <DozaraIcon
        fa5Style={IconStyle.Solid}
        iconName={FontAwesome5ProIconNames.DropdownArrow}
        iconSize={5}
        iconType={IconType.FontAwesome5Pro}
        overrideColor={status?.style.color}
      />
    </TouchButton>
  );
}

const styles = StyleSheet.create({
  /** Leaves room for the arrow on the narrowest phones. */
  status: { fontSize: getFontSizeForScreenSize(14) },
  sent: { color: appTheme.colors.coolGray[500], fontSize: 13 },
  staff: { flexShrink: 1 },
});
