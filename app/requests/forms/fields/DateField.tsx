import { DozaraDate, isDateText } from 'app/foundation/dates';
import { useAppSelector } from 'app/foundation/state';
import { ClearableRow } from 'app/kit';
import { CalendarModal } from 'app/schedule';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { useState } from 'react';
import type { CustomFormField } from '../../state';
import { describeDay } from '../formRecords';
import { describeField, FormFieldRow } from './FormFieldRow';

type DateFieldProps = {
  field: CustomFormField;
  onEnter: (value: string) => void;
  onClear: () => void;
};

export function DateField({ field, onEnter, onClear }: DateFieldProps) {
  const company = useAppSelector(getSelectedCompanyOrThrow);
  const [isOpen, setIsOpen] = useState(false);
  const { name, value, isRequired } = field;
  return (
    <>
      <ClearableRow label={name} onClear={value && !isRequired ? onClear : undefined}>
        <FormFieldRow {...describeField(field)} onPress={() => setIsOpen(true)}>
          {describeDay(value, company)}
        </FormFieldRow>
      </ClearableRow>
      <CalendarModal
        isVisible={isOpen}
        onSelectDay={(day) => {
          onEnter(day.formatAsYearMonthDay());
          setIsOpen(false);
        }}
        onVisibilityChange={setIsOpen}
        selectedCompany={company}
        selectedDay={isDateText(value) ? new DozaraDate(value).toDate() : undefined}
      />
    </>
  );
}
