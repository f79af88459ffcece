import { openNorth } from 'app/session/testCompany';
import { answerCalls, json } from 'app/session/testSupport';
import { submitSendPage } from './submitSendPage';

test.each([
  ['sent', { IsValid: true }, 'fulfilled'],
  ['refused', { IsValid: false }, 'rejected'],
  ['answered without a word', null, 'rejected'],
])('a page that is %s', async (_, answer, status) => {
  openNorth();
  const { calls } = answerCalls({ 'POST /sendPage/send': () => json(answer) });
  const page = { fromName: '', callbackNumber: '5', location: '', message: '' };
  const keys = { recipientStaffMemberKey: 'ada', fromCompanyKey: 'north' };
  expect(await Promise.allSettled([submitSendPage({ ...keys, ...page })])).toMatchObject([
    { status },
  ]);
  expect(JSON.parse(calls[0]?.body ?? '')).toEqual({
    RecipientStaffMemberKey: 'ada',
    FromCompanyKey: 'north',
    FromName: '',
    CallbackNumber: '5',
    Location: '',
    Message: '',
    IsPager: true,
  });
});
