import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { appTheme, Colors, DozaraText, PageScroll, RowArrow, TouchButton } from 'app/kit';
import { getSelectedCompanyOrThrow, type SelectedCompany } from 'app/session/companies';
import { back } from 'app/session/place';
import { StyleSheet } from 'react-native';
import { ScheduleDateUpdateSource, setSelectedScheduleDate } from '../state/context';
import {
  getCurrentSchedulePeriod,
  getIsSpecificDateContext,
  getSchedulePeriods,
  type SchedulePeriod,
  setIsSpecificDateContext,
} from '../state/periods';
import { selectDateOptions } from './selectDateOptions';

/** The planning periods of a schedule view: choosing one goes to its first day. */
export function SchedulePeriodsList() {
  const dispatch = useThunkDispatch();
  const company = useAppSelector(getSelectedCompanyOrThrow);
  const periods = useAppSelector(getSchedulePeriods);
  const isDateChosen = useAppSelector(getIsSpecificDateContext);
  const currentKey = useAppSelector(getCurrentSchedulePeriod)?.key;

  function choose({ startDate }: SchedulePeriod) {
    dispatch(setSelectedScheduleDate(startDate, ScheduleDateUpdateSource.DatePickerHeader));
    if (isDateChosen) dispatch(setIsSpecificDateContext(false));
    dispatch(back());
  }

  return (
    <PageScroll style={styles.list}>
      {periods.map((period) => (
        <PeriodRow
          company={company}
          isCurrent={period.key === currentKey}
          key={period.key}
          onPress={() => choose(period)}
          period={period}
        />
      ))}
    </PageScroll>
  );
}

SchedulePeriodsList.navigationOptions = selectDateOptions;

type PeriodRowProps = {
  period: SchedulePeriod;
  company: SelectedCompany;
  isCurrent: boolean;
  onPress: () => void;
};

function PeriodRow({
  period: { startDate, endDate },
  company,
  isCurrent,
  onPress,
}: PeriodRowProps) {
  const start = startDate.formatAsLongMonthAndDayForCompany(company);
  const end = endDate.formatAsLongMonthDayAndYearForCompany(company);
  return (
    <TouchButton onPress={onPress} style={styles.row}>
      <DozaraText style={styles.range}>{`${start} - ${end}`}</DozaraText>
      {isCurrent && <DozaraText style={styles.current}>Current</DozaraText>}
      <RowArrow />
    </TouchButton>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1, backgroundColor: Colors.White },
  row: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingHorizontal: 16,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: appTheme.colors.coolGray[300],
  },
  range: { flex: 1, fontSize: 16, color: appTheme.colors.darkText },
  current: { color: appTheme.colors.coolGray[500], fontSize: 14, fontStyle: 'italic' },
});
