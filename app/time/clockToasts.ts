import { ColorScheme, DozaraToast, type ToastHandle } from 'app/kit';
import { type Act, beginAct, getCompanyInView, withItsNames } from 'app/session/server';

/** All good news of the clock has it, so that one message never covers another. */
export const toastID = 'toastId';

type ClockNews =
  | 'Successfully Clocked In'
  | 'Already Clocked In'
  | 'Clock In Successful!'
  | 'Clock Out Successful!'
  | 'Transfer Successful';

/** Only once the service has said so. It says where, so that nobody believes they have begun in another hospital. */
export function showClockSuccess(title: ClockNews, act: Act = beginAct()): void {
  DozaraToast.show({
    id: toastID,
    title: withItsNames(act, title),
    description: getCompanyInView(act),
    colorScheme: ColorScheme.Success,
    pressedAt: act.pressedAt,
  });
}

let unmadePunch: ToastHandle | undefined;

/** Says that a punch isn't made yet, and leads back to it. */
export function keepUntilNextPunch(message: ToastHandle | undefined): void {
  unmadePunch = message;
}

/** The next punch has begun: what was said of the last one is no longer news. */
export function hideClockNews(): void {
  DozaraToast.close(toastID);
  unmadePunch?.dismiss();
}
