import { RequestStatusType, RequestType } from 'app/foundation/sharedTypes';
import type { RequestDetailsAction, RequestDetailsData } from '../state';
import { offerInDetails, offerInSummary } from './offeredActions';

const REQUEST = {
  RequestType: RequestType.Add,
  RequestStatus: RequestStatusType.PendingAdminApproval,
  StaffMember: { StaffMemberKey: 'ann' },
  IsTaskShiftActive: true,
} as RequestDetailsData;
const APPROVER = {
  IsUserRequestApprover: true,
  CurrentUserCanApproveOrRejectRequest: true,
  CurrentUserCanApproveAndNotifyRequest: true,
};
const SENDER = { CurrentUserCanUndoRequest: true };
const WAITING = { RequestType: RequestType.Waitlist };

const APPROVE = 'Approve Request';
const NOTIFY = 'Approve Request & Notify';
const REJECT = 'Reject Request';
const UNDO = 'Undo Request';
const LEAVE = 'Remove from Waitlist';

type Case = {
  request: Partial<RequestDetailsData>;
  openedFor?: RequestDetailsAction;
  /** A title in brackets can be seen, and not pressed. */
  summary: string[];
  details: string[];
};

const cases: Record<string, Case> = {
  'an approver, from what waits for a decision': {
    request: APPROVER,
    openedFor: 'APPROVE_REJECT',
    summary: [APPROVE, NOTIFY, REJECT],
    details: [APPROVE, NOTIFY, REJECT],
  },
  'an approver, from anywhere else': {
    request: APPROVER,
    summary: [],
    details: [APPROVE, NOTIFY, REJECT],
  },
  'somebody who may only approve with a notice': {
    request: { CurrentUserCanApproveAndNotifyRequest: true, IsUserRequestApprover: true },
    openedFor: 'APPROVE_REJECT',
    summary: [NOTIFY],
    details: [NOTIFY],
  },
  'the approver of another step': {
    request: { ...APPROVER, IsUserRequestApprover: false },
    openedFor: 'APPROVE_REJECT',
    summary: [`(${APPROVE})`, `(${NOTIFY})`, `(${REJECT})`],
    details: [APPROVE, NOTIFY, REJECT],
  },
  'an approver, once the shift is inactive': {
    request: { ...APPROVER, IsTaskShiftActive: false },
    openedFor: 'APPROVE_REJECT',
    summary: [`(${APPROVE})`, `(${NOTIFY})`, REJECT],
    details: [`(${APPROVE})`, `(${NOTIFY})`, REJECT],
  },
  'an approver, where a change ticket decides': {
    request: { ...APPROVER, ChangeLogTicketKey: '4711' },
    openedFor: 'APPROVE_REJECT',
    summary: [],
    details: [],
  },
  'the sender': { request: SENDER, openedFor: 'UNDO', summary: [UNDO], details: [] },
  'the sender, once it is decided': { request: {}, openedFor: 'NONE', summary: [], details: [] },
  'the sender, who waits for a full day': {
    request: { ...SENDER, ...WAITING },
    openedFor: 'UNDO',
    summary: [UNDO, LEAVE],
    details: [LEAVE],
  },
  'the sender, once they were let onto the waitlist': {
    request: { ...WAITING, RequestStatus: RequestStatusType.Approved },
    openedFor: 'NONE',
    summary: [LEAVE],
    details: [LEAVE],
  },
  // Their request stands on the schedule, and nowhere else.
  'a colleague of whoever waits': {
    request: { ...WAITING, StaffMember: { StaffMemberKey: 'ben' } as never },
    openedFor: 'NONE',
    summary: [LEAVE],
    details: [],
  },
  'the sender, who waited in vain': {
    request: { ...WAITING, RequestStatus: RequestStatusType.DeniedByAdmin },
    openedFor: 'NONE',
    summary: [],
    details: [],
  },
};

test.each(Object.entries(cases))('what is offered to %s', (_, expected) => {
  const request = { ...REQUEST, ...expected.request };
  const titles = (offered: ReturnType<typeof offerInDetails>) =>
    offered.map(({ action: { title }, isEnabled }) => (isEnabled ? title : `(${title})`));
  expect(titles(offerInSummary(request, expected.openedFor))).toEqual(expected.summary);
  expect(titles(offerInDetails(request, 'ann'))).toEqual(expected.details);
});
