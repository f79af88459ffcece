import { formatCompanyShortDate } from 'app/foundation/dates';
import { SwapMarketSwapType } from 'app/foundation/sharedTypes';
import { useAppSelector } from 'app/foundation/state';
import {
  appTheme,
  Colors,
  DozaraText,
  FontAwesome5ProIconNames,
  StaffLabel,
  TaskLabel,
} from 'app/kit';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { StyleSheet, View } from 'react-native';
import { formatEntryTime } from '../cards/formatEntryTime';
import { SwapDirectionIcon } from '../cards/SwapDirectionIcon';
import type { SwappedEntry } from '../state';
import { BlueIcon } from './SelectableItem';

type AvailableShiftsHeaderProps = {
  scheduleEntry: SwappedEntry;
  /** Marks it as posted to the market. */
  postedAs?: SwapMarketSwapType;
};

/** The assignment that a page is about: when, beside whose and what. */
export function AvailableShiftsHeader({ scheduleEntry, postedAs }: AvailableShiftsHeaderProps) {
  const company = useAppSelector(getSelectedCompanyOrThrow);
  const { StaffMember: staff, Task: task, IsStruck: struck } = scheduleEntry;
  const time = formatEntryTime(scheduleEntry, company);
  return (
    <View style={styles.band}>
      <View style={styles.when}>
        <DozaraText style={styles.text}>
          {formatCompanyShortDate(scheduleEntry.Date, company)}
        </DozaraText>
        {time !== '' && <DozaraText style={styles.text}>{time}</DozaraText>}
      </View>
      {postedAs !== undefined && (
        <View style={styles.posted}>
          <BlueIcon name={FontAwesome5ProIconNames.Thumbtack} />
          <SwapDirectionIcon
            color={Colors.Blue}
            isTwoWaySwap={postedAs === SwapMarketSwapType.TwoWay}
          />
        </View>
      )}
      <View style={styles.labels}>
        <StaffLabel includeLastName isTailEllipsis staff={staff} struck={struck} />
        <TaskLabel struck={struck} task={task} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  band: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
    padding: 12,
    borderBottomWidth: 1,
    borderBottomColor: appTheme.colors.coolGray[200],
  },
  when: {
    alignItems: 'center',
    paddingRight: 10,
    borderRightWidth: 1,
    borderRightColor: appTheme.colors.coolGray[300],
  },
  text: { color: Colors.DisabledDarkerGrey, fontSize: 14 },
  posted: { alignItems: 'center', gap: 4 },
  labels: { flexShrink: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 6 },
});
