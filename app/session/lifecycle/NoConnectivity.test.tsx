import { act, render, screen } from '@testing-library/react';
import { configureNetInfo } from 'app/session/server';
import { NoConnectivity } from './NoConnectivity';

const answerCertificate = (isValid: boolean) => {
  globalThis.dozaraTwins = { answers: { certificatePinning: { isValid } } };
};

afterEach(() => {
  jest.useRealTimers();
  globalThis.dozaraTwins = undefined;
});

test('a connection that broke while it was looked at is trusted again by itself', async () => {
  jest.useFakeTimers();
  globalThis.fetch = async () => new Response();
  answerCertificate(false);
  configureNetInfo();
  render(<NoConnectivity />);
  await act(() => jest.advanceTimersByTimeAsync(100));
  await act(() => jest.advanceTimersByTimeAsync(5000));
  expect(screen.queryByText('Unverified Connection')).not.toBeNull();

  answerCertificate(true);
  await act(() => jest.advanceTimersByTimeAsync(5000));
  expect(screen.queryByText('Unverified Connection')).toBeNull();
});
