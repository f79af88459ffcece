import { getFlattenedErrorsFromResponse, handleFetchResponse } from './responses';

const answer = (status: number, body: unknown = {}) =>
  new Response(status === 204 ? null : JSON.stringify(body), { status });
const refuseAll = () => false;

test.each([
  { status: 200, passes: true },
  { status: 204, passes: true },
  { status: 404, passes: true },
  { status: 201, passes: false },
  { status: 500, passes: false },
  { status: 200, rules: { resolveCondition: refuseAll }, passes: false },
  { status: 200, rules: { resolveCondition: refuseAll, suppressErrors: true }, passes: true },
  { status: 500, rules: { suppressErrors: true }, passes: true },
])('$status with $rules passes: $passes', async ({ status, rules, passes }) => {
  const response = answer(status);
  const outcome = handleFetchResponse(response, rules);
  await (passes ? expect(outcome).resolves.toBe(response) : expect(outcome).rejects.toBe(response));
});

test('lists the messages of a refused request in the order of its fields', async () => {
  const ModelState = { 'request.Date': ['Choose a day', ''], 'request.Note': ['Too long'] };
  expect(await getFlattenedErrorsFromResponse(answer(400, { ModelState }))).toEqual([
    'Choose a day',
    'Too long',
  ]);
  expect(await getFlattenedErrorsFromResponse(answer(400))).toEqual([]);
  expect(await getFlattenedErrorsFromResponse(answer(500, { ModelState }))).toEqual([]);
  expect(await getFlattenedErrorsFromResponse(new Error('no answer'))).toEqual([]);
});
