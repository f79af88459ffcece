import { type CompanyDateConventions, DozaraDate } from 'app/foundation/dates';
import { SwapMarketItemStatusType, SwapMarketSwapType } from 'app/foundation/sharedTypes';
import {
  appTheme,
  Colors,
  DozaraIcon,
  DozaraText,
  getFontSizeForScreenSize,
  type IconName,
  IconType,
  isSmallWidthScreen,
  lineBelow,
  NamedPicture,
  Pressable,
  StaffLabel,
  TaskLabel,
} from 'app/kit';
import type { Company } from 'app/session/companies';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { formatEntryTime } from '../../cards/formatEntryTime';
import { SwapDirectionIcon } from '../../cards/SwapDirectionIcon';
import type { SwapMarketListItem } from '../types';
import { MarketStatusIcon } from './MarketStatusIcon';
import { lookOfItem, lookOfRequest } from './marketStatus';

/** What the lists show beside the shift itself. */
export type MarketRowLook = {
  /** That somebody has to be chosen. */
  showSelectionNeeded?: boolean;
  /** Which way it goes, and the last name of whoever posted it. */
  isActionNeededList?: boolean;
  /** Which way it goes. */
  isAvailableShiftsView?: boolean;
  /** What became of the person's own application, in place of the shift. */
  useRequestStatusForIcon?: boolean;
  isMobilePriorityOpenShiftsTagEnabled?: boolean;
};

type RowProps = {
  item: SwapMarketListItem;
  company: Company;
  onSelect: (item: SwapMarketListItem) => void;
  look: MarketRowLook;
};

export const SwapMarketItemRow = memo(function SwapMarketItemRow(props: RowProps) {
  const { item, company, onSelect, look } = props;
  const isTwoWay = item.SwapMarketSwapType === SwapMarketSwapType.TwoWay;
  const hasWay = typeof item.SwapMarketSwapType === 'number';
  return (
    <Pressable accessibilityRole="button" onPress={() => onSelect(item)} style={styles.row}>
      <View style={styles.when}>
        <DozaraText style={styles.grey}>
          {new DozaraDate(item.Date).formatAsShortDateYearForCompany(company)}
        </DozaraText>
        <Time company={company} item={item} />
      </View>
      <View style={styles.content}>
        <View style={styles.line}>
          {(look.isActionNeededList || (look.isAvailableShiftsView && hasWay)) && (
            <NamedPicture name={isTwoWay ? '2-Way Swap' : '1-Way Swap'} style={styles.way}>
              <SwapDirectionIcon color={appTheme.colors.primary[500]} isTwoWaySwap={isTwoWay} />
            </NamedPicture>
          )}
          <TaskLabel task={item.Task} />
        </View>
        <View style={styles.line}>
          <DozaraText style={styles.grey}>FROM</DozaraText>
          <StaffLabel
            includeLastName={look.isActionNeededList}
            staff={item.StaffMember}
            usePriorityOpenShiftsTags
          />
        </View>
        {look.showSelectionNeeded && (
          <DozaraText style={styles.grey}>Staff Selection Needed</DozaraText>
        )}
      </View>
      <View style={styles.icons}>
        <MarketStatusIcon look={statusOf(item, look)} size={16} />
        {item.HasNote && <GreyIcon label="Has a note" name="speaker-notes" type="Material" />}
        {look.isMobilePriorityOpenShiftsTagEnabled && item.IsTagged && (
          <GreyIcon label="Tagged" name="tag" type="FontAwesome5" />
        )}
      </View>
    </Pressable>
  );
});

function Time({ item, company }: { item: SwapMarketListItem; company: CompanyDateConventions }) {
  const time = formatEntryTime(item, company);
  return time === '' ? null : <DozaraText style={styles.grey}>{time}</DozaraText>;
}

/** Nobody's application counts once the shift was taken off the market. */
const statusOf = (item: SwapMarketListItem, { useRequestStatusForIcon }: MarketRowLook) =>
  useRequestStatusForIcon && item.SwapMarketItemStatus !== SwapMarketItemStatusType.Removed
    ? lookOfRequest(item.CurrentUserRequestItemStatus, item.IsPendingApproval)
    : lookOfItem(item.SwapMarketItemStatus, item.IsPendingApproval);

type GreyIconProps = { name: IconName; type: 'Material' | 'FontAwesome5'; label: string };

const GreyIcon = ({ name, type, label }: GreyIconProps) => (
  <NamedPicture name={label}>
    <DozaraIcon
      iconName={name}
      iconSize="13px"
      iconType={IconType[type]}
      overrideColor={Colors.Grey}
    />
  </NamedPicture>
);

const IS_SMALL = isSmallWidthScreen();

const styles = StyleSheet.create({
  row: {
    minHeight: 102,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    ...lineBelow,
    backgroundColor: Colors.White,
  },
  when: { width: IS_SMALL ? 84 : 96, alignItems: 'center', gap: 2 },
  grey: {
    color: Colors.DisabledDarkerGrey,
    fontSize: getFontSizeForScreenSize(14),
    textAlign: 'center',
  },
  content: { flex: 1, alignItems: 'flex-start', gap: 8, paddingVertical: 10 },
  line: { maxWidth: '100%', flexDirection: 'row', alignItems: 'center', gap: 6 },
  way: { width: 30, alignItems: 'center' },
  icons: { width: IS_SMALL ? 30 : 40, alignItems: 'center', gap: 6 },
});
