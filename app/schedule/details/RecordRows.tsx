import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { AlertLevel, CommonDismissibleAlert } from 'app/kit';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { getNonTextablePhoneNumberTypes, isScheduleViewsEnabled } from 'app/session/navItems';
import { back } from 'app/session/place';
import { useRef } from 'react';
import type { LocationDto } from '../data/apiTypes';
import { buildDetailRows, type DetailedRecord } from './detailRows';
import { ScheduleEntryDetailRow } from './rows/ScheduleEntryDetailRow';

type RecordRowsProps = {
  record: DetailedRecord;
  /** None in a company that doesn't show them. */
  locations: LocationDto[];
  /** For the pager of whoever has the entry. Without it there is no such button. */
  onPressPage?: () => void;
};

/** All about an entry of a schedule, or about a request for one: a line for each value. */
export function RecordRows({ record, locations, onPressPage }: RecordRowsProps) {
  const { TimeFormat: companyTimeFormat } = useAppSelector(getSelectedCompanyOrThrow);
  const isScheduleViewShown = useAppSelector(isScheduleViewsEnabled);
  const nonTextablePhoneNumberTypes = useAppSelector(getNonTextablePhoneNumberTypes);
  const tellOfUnreadableDate = useInvalidDateAlert();

  const rows = buildDetailRows(record, { locations, isScheduleViewShown, companyTimeFormat });
  return rows.map(
    (row, position) =>
      !row.hidden && (
        <ScheduleEntryDetailRow
          handleDateFieldError={tellOfUnreadableDate}
          isPagerNumberPageable={onPressPage && record.IsPagerNumberPageable}
          item={row}
          key={row.label + position}
          nonTextablePhoneNumberTypes={nonTextablePhoneNumberTypes}
          onPressPage={() => onPressPage?.()}
        />
      ),
  );
}

/** Tells it once, however often the row is drawn. */
function useInvalidDateAlert() {
  const dispatch = useThunkDispatch();
  const isTold = useRef(false);
  return function tellOnce() {
    if (isTold.current) return;
    isTold.current = true;
    CommonDismissibleAlert.showAlert(
      'Invalid Date',
      'Please refresh your schedule list',
      AlertLevel.Warning,
      { label: 'OK', onPress: () => dispatch(back()) },
      null,
    );
  };
}
