import { formatCompanyDate } from 'app/foundation/dates';
import { useAppSelector } from 'app/foundation/state';
import {
  Colors,
  DozaraIcon,
  DozaraText,
  type IconName,
  IconType,
  NamedStaff,
  StaffLabel,
} from 'app/kit';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { StyleSheet, View } from 'react-native';
import { useMarketName } from '../market/marketName';
import type { SwappedEntry } from '../state';
import { type ShiftHalf, SplitShiftActionType } from './submitSplitShift';

const ICONS: Record<SplitShiftActionType, IconName> = {
  [SplitShiftActionType.Keep]: 'thumbs-up',
  [SplitShiftActionType.AvailableShift]: 'thumbtack',
  [SplitShiftActionType.Swap]: 'user',
};

type SwapSplitShiftSummaryProps = {
  scheduleEntry: SwappedEntry;
  chosen: ShiftHalf;
};

/** When a half is, and what becomes of it. */
export function SwapSplitShiftSummary({
  scheduleEntry: { Date: day, StartDateTimeLocal: start = day, StaffMember },
  chosen: { actionType, staff },
}: SwapSplitShiftSummaryProps) {
  const company = useAppSelector(getSelectedCompanyOrThrow);
  const market = useMarketName();
  const isOffered = actionType === SplitShiftActionType.AvailableShift;
  return (
    <View style={styles.row}>
      {actionType !== undefined && (
        <DozaraIcon
          iconName={ICONS[actionType]}
          iconSize="16px"
          iconType={IconType.FontAwesome5}
          overrideColor={Colors.Blue}
        />
      )}
      <DozaraText style={styles.text}>{formatCompanyDate(start, company)}</DozaraText>
      {isOffered ? (
        <DozaraText style={styles.text}>{market}</DozaraText>
      ) : (
        <StaffLabel staff={StaffMember} />
      )}
      {actionType === SplitShiftActionType.Swap && (
        <>
          <DozaraIcon
            iconName="arrow-right"
            iconSize="18px"
            iconType={IconType.MaterialCommunity}
            overrideColor={Colors.Grey}
          />
          {staff && <NamedStaff staff={staff} />}
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  text: { fontSize: 16 },
});
