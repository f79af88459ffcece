import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { type DayMarks, ExpandableCalendar } from 'app/kit';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { memo } from 'react';
import { ScheduleDateUpdateSource, setSelectedScheduleDate } from '../state/context';
import { getScheduleContextDate } from '../state/contextSelectors';
import { getStartDayOfWeekIndexForCompany } from '../state/weekStartHelpers';

type HybridDatePickerProps = { markedScheduleEntries?: DayMarks; testID?: string };

/** The week of the selected date, which can be pulled open into its month. */
export const HybridDatePicker = memo(function HybridDatePicker({
  markedScheduleEntries,
  testID,
}: HybridDatePickerProps) {
  const dispatch = useThunkDispatch();
  const company = useAppSelector(getSelectedCompanyOrThrow);

  return (
    <ExpandableCalendar
      marks={markedScheduleEntries}
      onSelectDay={(day) =>
        dispatch(setSelectedScheduleDate(day, ScheduleDateUpdateSource.HybridDatePickerChange))
      }
      selectedDay={useAppSelector(getScheduleContextDate)}
      startDayOfWeek={getStartDayOfWeekIndexForCompany(company)}
      testID={testID && `${testID}.hybridCalendar`}
    />
  );
});
