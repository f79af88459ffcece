import assert from 'node:assert/strict';
import { test } from 'node:test';
import { NORTHFIELD, serveNorthfield } from '../testing/northfield.ts';
import { FieldType, LEAVE_FORM } from './leaveForm.ts';

type Row = {
  RequestKey: string;
  RequestBundleKey?: string;
  Date: string;
  RequestStatus: number;
  RequestType: number;
};
type TaskRow = { task: { taskKey: string }; requestFormKey: string | null };
type Result = { Counts: Record<string, number>; Data: { IsWaitlist: boolean }[] };

const service = serveNorthfield();
const maya = 'maya.brooks@example.org';
const samuel = 'samuel.whitlock@example.org';
const noah = 'noah.finch@example.org';

const { call } = service;

async function vacation(...days: string[]) {
  const { Data: staff } = await call<{ Data: { StaffMemberKey: string }[] }>(maya, 'request/staff');
  const { items } = await call<{ items: TaskRow[] }>(maya, 'request/tasks');
  return {
    SelectedDates: days,
    StaffMemberKey: staff[0]?.StaffMemberKey,
    TaskKey: items[0]?.task.taskKey,
    RequestType: 0,
  };
}
const submit = async (...days: string[]) =>
  call<Result>(maya, 'mobileRequest/addRequest', await vacation(...days));
const history = async () => (await call<{ Data: Row[] }>(maya, 'request/history')).Data;
const left = async () =>
  (await call<{ Data: { RequestCountRemaining: number }[] }>(maya, 'request/limits')).Data[0]
    ?.RequestCountRemaining;

test('what is sent waits for a decision, and once approved stands on the schedule', async () => {
  const before = (await left()) ?? 0;
  assert.equal((await submit('2027-03-18')).Counts.Submitted, 1);
  assert.equal(await left(), before - 1);
  const [request] = await history();
  assert.deepEqual([request?.Date, request?.RequestStatus], ['2027-03-18T00:00:00', 1]);

  type Waiting = { items: { requestKey: string }[] };
  const isWaiting = async () =>
    (await call<Waiting>(samuel, 'request/actionNeededWithChangeLog')).items.some(
      ({ requestKey }) => requestKey === request?.RequestKey,
    );
  assert.equal(await isWaiting(), true);
  await call(samuel, 'request/approve', { RequestKey: request?.RequestKey });
  assert.equal(await isWaiting(), false);
  assert.equal((await history())[0]?.RequestStatus, 2);

  const day = 'StartDate=2027-03-18&EndDate=2027-03-18&ScheduleListMode=0';
  const path = `schedule?${day}&CompanyKey=${NORTHFIELD}`;
  const schedule = await service.ask(maya, path);
  const { items, tasks } = (await schedule.json()) as {
    items: { taskKey: string }[];
    tasks: Record<string, { name: string }>;
  };
  assert.deepEqual(
    items.map(({ taskKey }) => tasks[taskKey]?.name),
    ['Vacation'],
  );
});

test('days that are full, blocked or split are told and not kept', async () => {
  const outcomes: [days: string[], counts: Record<string, number>][] = [
    [['2027-04-12'], { Submitted: 1, Waitlist: 0, Conflict: 0, Split: 0 }],
    [['2027-04-12', '2027-04-13'], { Submitted: 2, Waitlist: 1, Conflict: 0, Split: 0 }],
    [['2027-04-14', '2027-04-15'], { Submitted: 2, Waitlist: 0, Conflict: 1, Split: 0 }],
    [['2027-04-17'], { Submitted: 1, Waitlist: 0, Conflict: 1, Split: 0 }],
    [['2027-04-24'], { Submitted: 1, Waitlist: 0, Conflict: 0, Split: 1 }],
  ];
  const before = (await history()).length;
  for (const [days, counts] of outcomes) assert.deepEqual((await submit(...days)).Counts, counts);
  const parts = await Promise.all(['2027-04-14', '2027-04-15'].map((day) => vacation(day)));
  const { Counts } = await call<Result>(maya, 'request/requestSplits', { Requests: parts });
  assert.deepEqual(Counts, { Submitted: 2, Waitlist: 0, Conflict: 1, Split: 0 });
  assert.equal((await history()).length, before);

  const waiting = { ...(await vacation('2027-04-12')), RequestType: 2 };
  await call(maya, 'mobileRequest/addRequest', waiting);
  assert.equal((await history())[0]?.RequestType, 3);
});

test('a request that was taken back can no longer be approved', async () => {
  await submit('2027-03-18');
  const RequestKey = (await history())[0]?.RequestKey;
  await call(maya, 'request/undo', { RequestKey });
  const late = await service.ask(samuel, 'request/approve', { body: { RequestKey } });
  assert.equal(late.status, 409);
});

test('a task with a form is only taken with what that form requires, and shows it afterwards', async () => {
  const { key: requestFormKey, fields } = LEAVE_FORM;
  const fill = (missing?: string) => ({
    requestFormKey,
    values: fields
      .filter(({ isRequired, name }) => isRequired && name !== missing)
      .map(({ key, type }) => ({
        requestFieldKey: key,
        value: type === FieldType.files ? uploadedKey : 'Yes',
      })),
  });
  const upload = new FormData();
  upload.append('companyKey', NORTHFIELD);
  upload.append('file', new File(['A'], 'note.pdf', { type: 'application/pdf' }));
  const uploaded = await fetch(`${service.url}/api/file/upload`, {
    method: 'POST',
    headers: { Authorization: `Bearer ${(await service.signIn(maya)).access_token}` },
    body: upload,
  });
  const uploadedKey = (await uploaded.json()) as string;

  const { items } = await call<{ items: TaskRow[] }>(maya, 'request/tasks');
  const leave = items.find((item) => item.requestFormKey === requestFormKey);
  const request = {
    ...(await vacation('2027-03-18', '2027-03-19')),
    TaskKey: leave?.task.taskKey,
    IsBundled: true,
  };
  for (const RequestForm of [undefined, fill('Certificate'), fill('Reason')]) {
    const refusal = await service.ask(maya, 'mobileRequest/addRequest', {
      body: { ...request, RequestForm },
    });
    assert.equal(refusal.status, 400);
  }

  await call(maya, 'mobileRequest/addRequest', { ...request, RequestForm: fill() });
  const sent = await call<{ fields: { name: string; attachments: object[] }[] }>(
    samuel,
    `request/fetchCustomFormForRequestBundle?RequestBundleKey=${(await history())[0]?.RequestBundleKey}`,
  );
  assert.deepEqual(sent.fields.find(({ name }) => name === 'Certificate')?.attachments, [
    { fileName: 'note.pdf', uploadedAttachmentKey: uploadedKey, virusScanningStatus: 1 },
  ]);
});

test('a shift is its person’s until the approver whom they chose has let them go', async () => {
  const shift = { date: '2027-03-18', task: 'ICU D' };
  const ScheduleKey = service.steer.addShift('maya.brooks@example.org', NORTHFIELD, shift);
  type Rules = TaskRow & { requestWorkflowKey: string; task: { abbreviation: string } };
  const { items } = await call<{ items: Rules[] }>(maya, 'request/tasks');
  const { task, requestWorkflowKey } =
    items.find((item) => item.task.abbreviation === 'ICU D') ?? {};
  const workflow = `request/requestBundleApprovers?WorkflowKey=${requestWorkflowKey}`;
  type Steps = { currentWorkflowStep: { approvers: { approverUserKey: string }[] } };
  const { currentWorkflowStep } = await call<Steps>(maya, workflow);
  const request = {
    ...(await vacation()),
    ScheduleKey,
    TaskKey: task?.taskKey,
    StartDate: shift.date,
    RequestType: 1,
    Notes: 'My son is ill',
  };
  const entry = async () => {
    const path = `schedule/entry?CompanyKey=${NORTHFIELD}&Date=${shift.date}&ScheduleEntryKey=${ScheduleKey}`;
    const answer = await service.ask(maya, path);
    return (await answer.json()) as {
      item: { hasPendingRemovalRequest: boolean; currentUserIsStaffMember: boolean };
    };
  };

  assert.equal(
    (await service.ask(maya, 'mobileRequest/addRequest', { body: request })).status,
    400,
  );
  const AssignedApprovalUserKey = currentWorkflowStep.approvers[0]?.approverUserKey;
  const send = () =>
    call<Result>(maya, 'mobileRequest/addRequest', { ...request, AssignedApprovalUserKey });
  assert.equal((await send()).Counts.Conflict, 0);
  assert.equal((await send()).Counts.Conflict, 1);
  assert.equal((await entry()).item.hasPendingRemovalRequest, true);

  await call(samuel, 'request/approve', { RequestKey: (await history())[0]?.RequestKey });
  const { item } = await entry();
  assert.deepEqual([item.hasPendingRemovalRequest, item.currentUserIsStaffMember], [false, false]);
});

test('a bundle passes two approvers, and comes back to its sender on the way', async () => {
  const request = { ...(await vacation('2027-03-18', '2027-03-19')), IsBundled: true };
  await call(maya, 'mobileRequest/addRequest', request);
  const requestBundleKey = (await history())[0]?.RequestBundleKey;
  const act = (who: string, path: string, more = {}) =>
    call<{ hasError: boolean }>(who, `request/${path}`, { requestBundleKey, ...more });
  const waiting = async () => {
    type Waiting = { items: { requestBundleKey: string }[] };
    const people = { maya, samuel, noah };
    const found = Object.entries(people).map(async ([name, who]) => {
      const { items } = await call<Waiting>(who, 'request/actionNeededWithChangeLog');
      return items.some((item) => item.requestBundleKey === requestBundleKey) ? name : '';
    });
    return (await Promise.all(found)).filter(Boolean).join(' ');
  };

  assert.equal(await waiting(), 'samuel noah');
  const first = { currentWorkflowStepOrdinal: 0 };
  assert.equal((await act(samuel, 'advanceRequestInWorkflow', first)).hasError, false);
  assert.equal((await act(noah, 'advanceRequestInWorkflow', first)).hasError, true);
  assert.equal(await waiting(), 'noah');
  await act(noah, 'returnRequestToSubmitter', { note: 'Which ward?' });
  assert.equal(await waiting(), 'maya');
  await act(maya, 'resubmitRequest');
  assert.equal(await waiting(), 'noah');
  await act(noah, 'approve');
  assert.deepEqual(
    (await history()).slice(0, 2).map(({ RequestStatus }) => RequestStatus),
    [2, 2],
  );
  type Logs = { logs: { requestBundleEventName: string; note?: string }[] };
  const { logs } = await call<Logs>(
    maya,
    `request/requestBundleLogs?RequestBundleKey=${requestBundleKey}`,
  );
  assert.deepEqual(
    logs.map(({ requestBundleEventName: name, note }) => (note ? `${name}: ${note}` : name)),
    ['Submitted', 'Advanced', 'Returned: Which ward?', 'Resubmitted', 'Approved'],
  );
});

test('with bundles, what was sent by itself is a bundle, which one approver decides from its notice', async () => {
  const shift = { date: '2027-03-24', task: 'ED D' };
  const ScheduleKey = service.steer.addShift(maya, NORTHFIELD, shift);
  const removal = { ...(await vacation()), ScheduleKey, StartDate: shift.date, RequestType: 1 };
  await submit('2027-03-22', '2027-03-23');
  await call(maya, 'mobileRequest/addRequest', removal);

  const sent = (await history()).slice(0, 3);
  assert.equal(new Set(sent.map(({ RequestBundleKey }) => RequestBundleKey)).size, 3);
  for (const { RequestKey, RequestBundleKey } of sent) {
    const notice = service.steer
      .notices(samuel, NORTHFIELD)
      .find(({ about }) => about?.RequestKey === RequestKey);
    assert.equal(notice?.about?.RequestBundleKey, RequestBundleKey);
    const path = `request/requestBundleDetails?RequestBundleKey=${RequestBundleKey}`;
    type Rights = { currentUserCanApproveOrRejectRequest: boolean };
    const { currentUserCanApproveOrRejectRequest: mayDecide } = await call<Rights>(samuel, path);
    assert.equal(mayDecide, true);
    await call(samuel, 'request/approve', { RequestBundleKey });
  }
  const statuses = (await history()).slice(0, 3).map(({ RequestStatus }) => RequestStatus);
  assert.deepEqual(statuses, [2, 2, 2]);
});

test('a change to the schedule is made once everybody has agreed, and decided by nobody who is late', async () => {
  type Ticket = { changeLogTicketKey: string; scheduleDate: string; staffKey: string };
  const ticketOf = async (who: string) =>
    (
      await call<{ changeLogs: Ticket[] }>(who, 'request/actionNeededWithChangeLog')
    ).changeLogs.find(({ changeLogTicketKey }) => changeLogTicketKey === '4712');
  const path = 'request/changeLogWorkflowDetail?ChangeLogTicketKey=4712';
  const { timestamp } = await call<{ timestamp: string }>(samuel, path);
  const decide = (who: string, decision: 'promote' | 'reject') =>
    call<{ hasError: boolean }>(who, `request/${decision}ChangeLogTicketV2`, {
      changeLogTicketKey: '4712',
      timestamp,
    });

  const ticket = await ticketOf(samuel);
  const day = ticket?.scheduleDate.slice(0, 10);
  const isWorking = async () => {
    const { items } = await call<{ items: { staffKey: string }[] }>(
      samuel,
      `schedule?StartDate=${day}&EndDate=${day}&ScheduleListMode=1`,
    );
    return items.some(({ staffKey }) => staffKey === ticket?.staffKey);
  };
  assert.equal(await isWorking(), false);
  assert.equal((await decide(samuel, 'promote')).hasError, false);
  assert.equal((await decide(noah, 'reject')).hasError, true);
  assert.equal(await isWorking(), true);
  assert.equal(await ticketOf(noah), undefined);
});
