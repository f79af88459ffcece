import { act, renderHook } from '@testing-library/react';
import { openNorth } from 'app/session/testCompany';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import type { ServiceMoment } from '../state';
import { type Circumstances, type SubmitEnd, useOneSubmit } from './useOneSubmit';

const street = { latitude: 41, longitude: -74, accuracy: 10 };
const door = { ...street, latitude: 40 };
const punch = { taskKey: 'a', startDateTime: '2027-03-10T12:00:00Z' as ServiceMoment };

test('whoever was refused is looked for anew, and whose answer got lost is not', async () => {
  globalThis.dozaraTwins = { answers: { location: { permission: 'granted', position: door } } };
  const ends: SubmitEnd[] = ['unsure', 'open', 'closed'];
  const sentFrom: unknown[] = [];
  const send =
    (_punch: object, { locate }: Circumstances) =>
    async () => {
      sentFrom.push(await locate?.());
      return ends.shift() as SubmitEnd;
    };
  const store = openNorth();
  const { result } = renderHook(() => useOneSubmit(send, street), {
    wrapper: ({ children }: PropsWithChildren) => <Provider store={store}>{children}</Provider>,
  });
  while (ends.length) await act(() => result.current.submit(punch));
  expect(sentFrom).toEqual([street, street, door]);
});
