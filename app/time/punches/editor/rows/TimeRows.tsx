import { DozaraDate, formatCompanyDate, formatCompanyTime } from 'app/foundation/dates';
import { useAppSelector } from 'app/foundation/state';
import { TimePickerModal } from 'app/kit';
import { CalendarModal } from 'app/schedule';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import type { EditTimePunchEvent, WallText } from 'app/time/state';
import { useState } from 'react';
import type { PunchedEntry } from '../../routes';
import { atTime, ENDS, getTimeOfDay, onDay, type PunchEnd } from '../punchRules';
import { FormRow } from './FormRow';

type TimeRowsProps = {
  end: PunchEnd;
  punch: EditTimePunchEvent;
  entry: PunchedEntry;
  onChange: (change: Partial<EditTimePunchEvent>) => void;
};

/** The day and the time of day at which a punch begins or ends, by the company's clocks. */
export function TimeRows({ end, punch, entry, onChange }: TimeRowsProps) {
  const company = useAppSelector(getSelectedCompanyOrThrow);
  const [open, setOpen] = useState<'date' | 'time'>();
  const { field, name, firstShown } = ENDS[end];
  const { Date: date, [ENDS[end].planned]: planned } = entry;
  const time = punch[field];
  // An end that isn't there yet is most likely on the day of the start.
  const likely = time || (end === 'end' && punch.effectiveStartDateTimeLocal) || date;
  const close = () => setOpen(undefined);

  function change(newTime: WallText) {
    // Which of two equal times was meant was said of the old ones.
    onChange({ [field]: newTime, dstOptions: undefined });
    close();
  }

  return (
    <>
      <FormRow
        label={`${name} Date`}
        onPress={() => setOpen('date')}
        placeholder="Select"
        value={formatCompanyDate(time || (end === 'start' ? date : undefined), company)}
      />
      <FormRow
        label={`${name} Time`}
        onPress={() => setOpen('time')}
        placeholder="Select"
        value={getTimeOfDay(time) && formatCompanyTime(time, company)}
      />
      <CalendarModal
        isVisible={open === 'date'}
        onSelectDay={(day) => change(onDay(time, day.formatAsYearMonthDay(), planned))}
        onVisibilityChange={close}
        selectedCompany={company}
        selectedDay={noonOf(likely)}
      />
      <TimePickerModal
        increment={1}
        is24Hours={company.TimeFormat.includes('H')}
        isVisible={open === 'time'}
        onCancel={close}
        onSubmit={(timeText) => change(atTime(timeText, likely))}
        submitButtonText={`Set ${name} Time`}
        time={getTimeOfDay(time) ?? getTimeOfDay(planned) ?? firstShown}
      />
    </>
  );
}

/** That hour is there on every day, in every zone that a phone may be in. */
const noonOf = (time: string) => new DozaraDate(`${time.slice(0, 10)}T12:00:00`).toDate();
