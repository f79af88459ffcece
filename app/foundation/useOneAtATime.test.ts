import { act, renderHook } from '@testing-library/react';
import { useOneAtATime } from './useOneAtATime';

test('the second tap does nothing; another try after a failure does', async () => {
  const { result } = renderHook(useOneAtATime);
  const answer = Promise.withResolvers<string>();
  const send = jest.fn(() => answer.promise);
  const taps = act(() => Promise.allSettled([result.current.run(send), result.current.run(send)]));
  answer.reject(new Error('No connection'));
  expect(await taps).toMatchObject([{ status: 'rejected' }, { value: undefined }]);

  send.mockResolvedValue('done');
  await act(async () => expect(await result.current.run(send)).toBe('done'));
  expect(send).toHaveBeenCalledTimes(2);
  expect(result.current.isBusy).toBe(false);
});
