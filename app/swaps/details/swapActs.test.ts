import { SwapDisplayStatusType } from 'app/foundation/sharedTypes';
import type { SwapDetails } from '../state';
import { offerSwapActs } from './swapActs';

const APPROVER = { IsApproveButtonDisplayed: true, IsRejectButtonDisplayed: true };
const ADMIN = { ...APPROVER, IsApproveAndNotifyButtonDisplayed: true };
const SENDER = { IsCancelButtonDisplayed: true };
const decide = { showActionButtons: true };
const cancel = { showCancelButton: true };

test.each([
  ['a colleague', APPROVER, decide, ['Approve Swap', 'Reject Swap']],
  ['an administrator', ADMIN, decide, ['Approve Swap', 'Approve Swap & Notify', 'Reject Swap']],
  ['an administrator who looks at old ones', ADMIN, cancel, []],
  ['whoever sent it', SENDER, cancel, ['Remove']],
  ['whoever sent it, from a notification', SENDER, decide, []],
  ['anybody else', {}, { ...decide, ...cancel }, []],
])('what is offered to %s', (_, rights, openedFor, titles) => {
  const swap = {
    RequestKey: 'a',
    SwapDisplayStatus: SwapDisplayStatusType.PendingMyApprovalAsStaff,
    ...rights,
  } as SwapDetails;
  expect(offerSwapActs(swap, openedFor, true).map(({ title }) => title)).toEqual(titles);
});
