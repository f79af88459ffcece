import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import {
  Colors,
  DozaraIcon,
  DozaraText,
  FontAwesome5ProIconNames,
  HeardText,
  IconButton,
  IconColorType,
  IconType,
  readableWidth,
} from 'app/kit';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { StyleSheet, View } from 'react-native';
import { selfSchedulingSelectors } from '../state';
import { moveDay } from './moveDay';

export function DayHeader() {
  const dispatch = useThunkDispatch();
  const company = useAppSelector(getSelectedCompanyOrThrow);
  const day = useAppSelector(selfSchedulingSelectors.getSelectAssignmentDay);
  const isFirst = useAppSelector(selfSchedulingSelectors.isPreviousDayOutOfSelectedPeriodRange);
  const isLast = useAppSelector(selfSchedulingSelectors.isNextDayOutOfSelectedPeriodRange);
  return (
    <View style={styles.header}>
      <HeardText kind="state" accessibilityRole="header" style={styles.day}>
        <DozaraText style={styles.weekday}>{day.formatAsShortDayOfWeek().toUpperCase()}</DozaraText>
        {`  ${day.formatAsLongMonthDayAndYearForCompany(company)}`}
      </HeardText>
      <DayArrow
        iconName={FontAwesome5ProIconNames.ArrowLeft}
        isDisabled={isFirst}
        name="PreviousDay"
        onPress={() => dispatch(moveDay(-1))}
      />
      <DayArrow
        iconName={FontAwesome5ProIconNames.ArrowRight}
        isDisabled={isLast}
        name="NextDay"
        onPress={() => dispatch(moveDay(1))}
      />
    </View>
  );
}

type DayArrowProps = {
  name: 'PreviousDay' | 'NextDay';
  iconName: 'chevron-left' | 'chevron-right';
  isDisabled: boolean;
  onPress: () => void;
};

function DayArrow({ name, iconName, isDisabled, onPress }: DayArrowProps) {
  return (
    <IconButton
      disabled={isDisabled}
      name={name === 'NextDay' ? 'Next day' : 'Previous day'}
      onPress={onPress}
      testID={`SelfScheduling:${name}`}
    >
      <DozaraIcon
        iconColor={isDisabled ? IconColorType.DISABLED : IconColorType.GRAY}
        iconName={iconName}
        iconSize="md"
        iconType={IconType.FontAwesome5Pro}
      />
    </IconButton>
  );
}

const styles = StyleSheet.create({
  header: {
    ...readableWidth,
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: 16,
    paddingRight: 4,
    paddingVertical: 2,
    borderBottomColor: Colors.BorderColorGrey,
    borderBottomWidth: 1,
  },
  day: { flex: 1, fontSize: 16 },
  weekday: { fontWeight: '700' },
});
