import type { DozaraDate } from 'app/foundation/dates';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { ScrollingCalendarPicker } from 'app/kit';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { back } from 'app/session/place';
import { ScheduleDateUpdateSource, setSelectedScheduleDate } from '../state/context';
import { getScheduleContextDate } from '../state/contextSelectors';
import { getIsSpecificDateContext, setIsSpecificDateContext } from '../state/periods';
import { getStartDayOfWeekIndexForCompany } from '../state/weekStartHelpers';
import { selectDateOptions } from './selectDateOptions';

/** For a schedule view with periods: any day of any of them. */
export function DatePickerCalendar() {
  const dispatch = useThunkDispatch();
  const company = useAppSelector(getSelectedCompanyOrThrow);
  const isDateChosen = useAppSelector(getIsSpecificDateContext);

  function choose(day: DozaraDate) {
    dispatch(setSelectedScheduleDate(day, ScheduleDateUpdateSource.DatePickerHeader));
    if (!isDateChosen) dispatch(setIsSpecificDateContext(true));
    dispatch(back());
  }

  return (
    <ScrollingCalendarPicker
      isReturnToTodayEnabled
      onPressDay={choose}
      selectedDay={useAppSelector(getScheduleContextDate)}
      startDayOfWeek={getStartDayOfWeekIndexForCompany(company)}
    />
  );
}

DatePickerCalendar.navigationOptions = selectDateOptions;
