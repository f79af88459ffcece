import type { AppThunk } from 'app/foundation/state';
import { ColorScheme, DozaraToast } from 'app/kit';
import { type Company, getSelectedCompanyKey } from 'app/session/companies';

/** All good news of the time clock has it, so that one message never covers another. */
export const toastID = 'toastId';

type ClockNews =
  | 'Successfully Clocked In'
  | 'Clock In Successful!'
  | 'Clock Out Successful!'
  | 'Transfer Successful';

/** Only once the service has said so. The company is named where another one is open by now. */
export function showClockSuccess(title: ClockNews, description?: string): void {
  DozaraToast.show({ id: toastID, title, description, colorScheme: ColorScheme.Success });
}

/** For an answer that may have taken its time. */
export const showClockSuccessOf =
  ({ CompanyKey, Name }: Pick<Company, 'CompanyKey' | 'Name'>, title: ClockNews): AppThunk =>
  (_dispatch, getState) =>
    showClockSuccess(title, getSelectedCompanyKey(getState()) === CompanyKey ? undefined : Name);

/** The next punch has begun: what was said of the last one is no longer news. */
export const hideClockSuccess = () => DozaraToast.close(toastID);
