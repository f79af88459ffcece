import type { AppThunk } from 'app/foundation/state';
import { Toast } from 'app/kit';
import type { ScheduleEntryDetail } from 'app/schedule';
import { getSelectedCompanyKey } from 'app/session/companies';
import { push, type RouteName } from 'app/session/navigation';
import { outcomeOf } from 'app/session/server';
import { submitSendPage } from './submitSendPage';

/** What a person types into the page. */
export interface PageDraft {
  fromName: string;
  callbackNumber: string;
  location: string;
  message: string;
}

export interface SendPageParams {
  scheduleEntry: ScheduleEntryDetail;
  fromRoute: 'Home' | 'Schedule';
  /** Of a page that was not sent, or may not have been. */
  draft?: PageDraft;
}

const TIME_TO_RETRY_MS = 15_000;

const WORDS = {
  done: 'Page has successfully been sent',
  refused: 'An error has occurred while sending the page',
  unknown: 'No answer came, so the page may have been sent. Call before you page again.',
};

/** Tells the outcome wherever the person is by then. What could not be sent can be taken up again. */
export function sendPageTo(
  { scheduleEntry, fromRoute }: SendPageParams,
  draft: PageDraft,
): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const fromCompanyKey = getSelectedCompanyKey(getState()) ?? '';
    const recipientStaffMemberKey = scheduleEntry.StaffMember.StaffMemberKey;

    function reopen() {
      if (getSelectedCompanyKey(getState()) !== fromCompanyKey) return;
      const params: SendPageParams = { scheduleEntry, fromRoute, draft };
      dispatch(push(`${fromRoute}SendPage` as RouteName, { params }));
    }

    const page = { recipientStaffMemberKey, fromCompanyKey, ...draft };
    const { end } = await outcomeOf(() => submitSendPage(page));
    const retry = {
      msToShow: TIME_TO_RETRY_MS,
      actionButtons: [{ text: 'Retry', onPress: reopen }],
    };
    Toast.present([WORDS[end]], end === 'done' ? undefined : retry);
  };
}
