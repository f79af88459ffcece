import { type CompanyDateConventions, DozaraDate } from 'app/foundation/dates';
import { fullNameOf } from 'app/foundation/sharedTypes';
import {
  appTheme,
  Colors,
  DozaraIcon,
  DozaraText,
  IconType,
  Pressable,
  StaffLabel,
  TaskLabel,
} from 'app/kit';
import { describeTime } from 'app/schedule';
import { StyleSheet, View } from 'react-native';
import { formatEntryTime } from '../../cards/formatEntryTime';
import type { OfferedShift } from './projectOffers';

type SwapOfferRowProps = {
  offer: OfferedShift;
  company: CompanyDateConventions;
  needsAdmin?: boolean;
  hasNote?: boolean;
  onPress: () => void;
};

/** An assignment that a colleague would give: when, what and whose. */
export function SwapOfferRow({ offer, company, needsAdmin, hasNote, onPress }: SwapOfferRowProps) {
  const { Task: task, StaffMember: staff } = offer;
  const day = new DozaraDate(offer.Date);
  const time = formatEntryTime(offer, company);
  const spoken = [
    `${task.Name || task.Abbreviation} on ${day.formatAsLongMonthDayAndYearForCompany(company)}`,
    describeTime(offer, company.TimeFormat ?? undefined),
    `from ${fullNameOf(staff)}`,
    needsAdmin && 'admin approval required',
    hasNote && 'with a note',
  ];
  return (
    <Pressable
      accessibilityLabel={spoken.filter(Boolean).join(', ')}
      accessibilityRole="button"
      onPress={onPress}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <View style={styles.when}>
        <DozaraText style={styles.date}>{day.formatAsShortDateYearForCompany(company)}</DozaraText>
        {time !== '' && <DozaraText>{time}</DozaraText>}
      </View>
      <View style={styles.what}>
        <TaskLabel task={task} />
        <View style={styles.from}>
          <DozaraText style={styles.caption}>FROM</DozaraText>
          <StaffLabel includeLastName staff={staff} />
        </View>
      </View>
      <View style={styles.marks}>
        {needsAdmin && <Mark name="warning" type={IconType.FontAwesome5} />}
        {hasNote && <Mark name="comment" type={IconType.MaterialCommunity} />}
      </View>
    </Pressable>
  );
}

const Mark = ({ name, type }: { name: 'warning' | 'comment'; type: IconType }) => (
  <DozaraIcon iconName={name} iconSize="14px" iconType={type} overrideColor={Colors.Grey} />
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    padding: 10,
    borderBottomWidth: 1,
    borderBottomColor: appTheme.colors.coolGray[200],
  },
  pressed: { backgroundColor: Colors.BannerBackgroundLightBlue },
  when: { width: 100, alignItems: 'center', gap: 2 },
  date: { fontWeight: 'bold' },
  what: { flex: 1, alignItems: 'flex-start', gap: 6 },
  from: { maxWidth: '100%', flexDirection: 'row', alignItems: 'center', gap: 6 },
  caption: { color: appTheme.colors.coolGray[500], fontSize: 13 },
  marks: { width: 20, alignItems: 'center', gap: 6 },
});
