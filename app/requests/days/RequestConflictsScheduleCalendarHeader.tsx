import { DozaraDate } from 'app/foundation/dates';
import { RequestConfigurationTaskDateSelectionType } from 'app/foundation/sharedTypes';
import { useAppSelector } from 'app/foundation/state';
import { HeardText } from 'app/kit';
import { CalendarModal, DateTitle } from 'app/schedule';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getMakeRequestState, type RequestCalendarState } from '../state';

type HeaderProps = {
  chosen: RequestCalendarState;
  /** A day of the month on screen. */
  month: DozaraDate;
  onChangeMonth: (firstOfMonth: DozaraDate) => void;
};

/** What is chosen so far, and the way to a month far off. */
export function RequestConflictsScheduleCalendarHeader({
  chosen,
  month,
  onChangeMonth,
}: HeaderProps) {
  const company = useAppSelector(getSelectedCompanyOrThrow);
  const [isPickerOpen, setIsPickerOpen] = useState(false);

  return (
    <View style={styles.header}>
      <ChosenDays chosen={chosen} />
      <DateTitle
        isOutlined={false}
        onPress={() => setIsPickerOpen(true)}
        title={month.formatAsFullMonthAndYear()}
      />
      <CalendarModal
        hideSelectedDay
        isVisible={isPickerOpen}
        onSelectDay={(day) => {
          setIsPickerOpen(false);
          onChangeMonth(day.startOf('month'));
        }}
        onVisibilityChange={setIsPickerOpen}
        selectedCompany={company}
        selectedDay={month.toDate()}
      />
    </View>
  );
}

function ChosenDays({
  chosen: { startDate, endDate = startDate, selectedDays },
}: Pick<HeaderProps, 'chosen'>) {
  const company = useAppSelector(getSelectedCompanyOrThrow);
  const { requestingType } = useAppSelector(getMakeRequestState);
  const isRange = requestingType === RequestConfigurationTaskDateSelectionType.RangeOfDates;
  const nameOf = (day: string) => new DozaraDate(day).formatAsMonthDateYearForCompany(company);
  const range =
    startDate && endDate ? `${nameOf(startDate)} - ${nameOf(endDate)}` : 'Select dates below…';

  return (
    <HeardText kind="state" style={styles.chosen}>
      {isRange ? `Overall Range: ${range}` : `Number of Days: ${selectedDays.length}`}
    </HeardText>
  );
}

const styles = StyleSheet.create({
  header: { alignItems: 'center', paddingTop: 10 },
  chosen: { paddingHorizontal: 12, fontSize: 15, textAlign: 'center' },
});
