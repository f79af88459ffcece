import { RequestNoteRequired, RequestStatusType } from 'app/foundation/sharedTypes';
import type { RequestDetailsAction } from '../../state';
import type { RequestBundleDetails } from '../bundleRecords';
import { type OfferedAct, offerBundleActs } from './bundleActs';

const { None, Required, Optional } = RequestNoteRequired;

const BUNDLE: RequestBundleDetails = {
  status: RequestStatusType.PendingAdminApproval,
  requests: [],
  staffMemberKey: 'ann',
  currentRequestWorkflowStepOrder: 0,
  currentRequestWorkflowStepApprovalNoteRequiredType: None,
  currentRequestWorkflowStepRejectionNoteRequiredType: None,
};
const SENT = { currentUserCanUndoRequest: true };
const RETURNED = { isReturnedToSubmitter: true };
const LAST_STEP = { currentUserCanApproveOrRejectRequest: true };
const STEP = { currentUserCanAdvanceRequest: true };
const NOTES = {
  currentRequestWorkflowStepApprovalNoteRequiredType: Optional,
  currentRequestWorkflowStepRejectionNoteRequiredType: Required,
};
const CHOSEN = { isApproverSelectionRequired: true };

type Case = [
  name: string,
  showActions: RequestDetailsAction | undefined,
  bundle: Partial<RequestBundleDetails>,
  /** Options are in brackets. An act that takes a note or an approver first says so. */
  offered: string[],
];

test.each<Case>([
  ['who sent it, from the history', 'UNDO', SENT, ['Cancel Request']],
  ['who sent it, once it came back', 'APPROVE_REJECT', RETURNED, ['Cancel Request', 'Re-Submit']],
  [
    'who sent it, once it came back, from the history',
    'UNDO',
    { ...SENT, ...RETURNED },
    ['Cancel Request', 'Re-Submit'],
  ],
  [
    'who sent it for a colleague, once it came back',
    'APPROVE_REJECT',
    { ...SENT, ...RETURNED, staffMemberKey: 'ben' },
    ['Cancel Request', 'Re-Submit'],
  ],
  [
    'an approver, while a colleague has it back',
    'APPROVE_REJECT',
    { ...STEP, ...RETURNED, staffMemberKey: 'ben' },
    [],
  ],
  [
    'who sent it and has to choose an approver',
    'APPROVE_REJECT',
    { ...RETURNED, ...CHOSEN },
    ['Cancel Request', 'Re-Submit throughApprover'],
  ],
  ['who sees it after somebody took it back', 'UNDO', {}, []],
  [
    'the last approver',
    'APPROVE_REJECT',
    LAST_STEP,
    ['Reject', 'Approve', '(Set: Pending Rejected)', '(Return throughNote)', '(Approve & Notify)'],
  ],
  [
    'the last approver, who has to say something',
    'APPROVE_REJECT',
    { ...LAST_STEP, ...NOTES, ...CHOSEN },
    [
      'Reject throughNote',
      'Approve throughNote',
      '(Set: Pending Rejected)',
      '(Return throughNote)',
      '(Approve & Notify throughNote)',
    ],
  ],
  [
    'an earlier approver, of what shall be rejected',
    'APPROVE_REJECT',
    { ...STEP, isPendingRejection: true },
    ['Reject', 'Advance', '(Set: Pending)', '(Return throughNote)'],
  ],
  [
    'an earlier approver, who has to choose the next',
    'APPROVE_REJECT',
    { ...STEP, ...NOTES, ...CHOSEN },
    [
      'Reject throughNote',
      'Advance throughApprover',
      '(Set: Pending Rejected)',
      '(Return throughNote)',
    ],
  ],
  ['the approver of another step', 'APPROVE_REJECT', {}, []],
  ['an approver who only looks', 'NONE', LAST_STEP, []],
  [
    'an approver, once it is decided',
    'APPROVE_REJECT',
    { ...LAST_STEP, status: RequestStatusType.Approved },
    [],
  ],
])('what is offered to %s', (_name, showActions, bundle, offered) => {
  const { buttons, options } = offerBundleActs({ ...BUNDLE, ...bundle }, showActions, {
    isPendingRejectionEnabled: true,
    ownStaffKey: 'ann',
  });
  const write = ({ act, way }: OfferedAct) =>
    way === 'atOnce' ? act.title : `${act.title} ${way}`;
  expect([...buttons.map(write), ...options.map((option) => `(${write(option)})`)]).toEqual(
    offered,
  );
});

test('nobody sets a rejection aside where the company has none of that', () => {
  const { options } = offerBundleActs({ ...BUNDLE, ...STEP }, 'APPROVE_REJECT', {
    isPendingRejectionEnabled: false,
  });
  expect(options.map(({ act }) => act.title)).toEqual(['Return']);
});
