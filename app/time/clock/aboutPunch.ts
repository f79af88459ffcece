import type { AppThunk } from 'app/foundation/state';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { namePunch } from '../punching/namePunch';
import type { ClockPress, CurrentTimePunch } from '../state';

/** What follows a punch is about that punch, whatever page it was made on. Asked in its company. */
export const aboutPunch =
  (press: ClockPress, punch: CurrentTimePunch): AppThunk<ClockPress> =>
  (_dispatch, getState) => ({
    ...press,
    recordName: namePunch(punch, getSelectedCompanyOrThrow(getState())),
  });

/** A question may come out of a pocket the next morning, before the next shift: it says which one it means. */
export const withPunch = ({ recordName, companyName }: ClockPress, question: string): string =>
  [recordName, companyName, '', question].filter((line) => line !== undefined).join('\n');
