import { makeDateWithTimeString } from 'app/foundation/dates';
import { useAppSelector } from 'app/foundation/state';
import { ClearableRow, TimePickerModal } from 'app/kit';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { useState } from 'react';
import { MakeGuidedRequestRow } from './MakeGuidedRequestRow';

type TimeRowProps = {
  /** Such as "Start Time". */
  label: string;
  placeholder: string;
  /** "H:mm" */
  time?: string;
  /** Where the picker begins when there is no time yet. */
  defaultTime: string;
  onChange: (time: string) => void;
  /** Where the request may do without. */
  onClear?: () => void;
};

export function TimeRow({
  label,
  placeholder,
  time,
  defaultTime,
  onChange,
  onClear,
}: TimeRowProps) {
  const company = useAppSelector(getSelectedCompanyOrThrow);
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <ClearableRow label={label} onClear={time ? onClear : undefined}>
        <MakeGuidedRequestRow
          label={label}
          onPress={() => setIsOpen(true)}
          placeholder={placeholder}
        >
          {time && makeDateWithTimeString(time).formatAsTimeForCompany(company)}
        </MakeGuidedRequestRow>
      </ClearableRow>
      <TimePickerModal
        increment={company.TimePickerIntervalType}
        is24Hours={company.TimeFormat.includes('H')}
        isVisible={isOpen}
        onCancel={() => setIsOpen(false)}
        onSubmit={(newTime) => {
          onChange(newTime);
          setIsOpen(false);
        }}
        submitButtonText={`Set ${label}`}
        time={time || defaultTime}
      />
    </>
  );
}
