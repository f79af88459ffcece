import { leadOn } from 'app/answers';
import type { AppThunk } from 'app/foundation/state';
import { Toast } from 'app/kit';
import type { ScheduleEntryDetail } from 'app/schedule/state';
import { push } from 'app/session/navigation';
import { beginAct, getNamesToKeep, outcomeOf } from 'app/session/server';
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

declare module 'app/session/place' {
  interface RouteParams {
    [name: `${string}SendPage`]: SendPageParams;
  }
}

const WORDS = {
  done: 'Page has successfully been sent',
  refused: 'An error has occurred while sending the page',
  unknown:
    'No answer came from Dozara, so the page may have been sent. Call before you page again.',
};

/** Tells the outcome wherever the person is by then. What could not be sent can be taken up again. */
export function sendPageTo(
  { scheduleEntry, fromRoute }: SendPageParams,
  draft: PageDraft,
): AppThunk<Promise<void>> {
  return async (dispatch) => {
    const act = beginAct();
    const { companyKey: fromCompanyKey = '' } = act;
    const recipientStaffMemberKey = scheduleEntry.StaffMember.StaffMemberKey;
    const page = { recipientStaffMemberKey, fromCompanyKey, ...draft };
    const { end } = await outcomeOf(
      () => submitSendPage(page),
      { once: JSON.stringify(page) },
      act,
    );

    if (end === 'done') {
      Toast.present([WORDS.done, ...getNamesToKeep(act)]);
      return;
    }
    const params: SendPageParams = { scheduleEntry, fromRoute, draft };
    const to = push(`${fromRoute}SendPage`, { params });
    dispatch(leadOn({ act, routeKey: undefined, told: WORDS[end], button: 'Retry', to }));
  };
}
