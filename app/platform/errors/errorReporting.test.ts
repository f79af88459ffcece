import { errorReporting } from './errorReporting';
import { makeErrorReporting } from './errorReportingCore';

// Jest would take the client for servers.
jest.mock('@bugsnag/js', () => jest.requireActual('@bugsnag/js/browser/notifier'));

test('what is sent says what failed and where, but not what the page or the answer held', async () => {
  globalThis.dozaraSettings = { BUGSNAG_API_KEY: '0123456789abcdef0123456789abcdef' };
  window.history.replaceState({}, '', '/?code=secret-code');
  const sent = new Promise<string>((resolve) => {
    jest
      .spyOn(XMLHttpRequest.prototype, 'send')
      .mockImplementation((body) => resolve(String(body)));
  });

  errorReporting.start((report) => report.addMetadata('releaseStage', { environment: 'test' }));
  errorReporting.leaveBreadcrumb('Navigation', { newScene: 'HomeHome' });
  errorReporting.report(new SyntaxError('Unexpected end of "{"name":"Ann'), 'error', (report) => {
    report.context = 'BoundaryError';
    report.groupingHash = '7';
  });

  const body = await sent;
  expect(JSON.parse(body).events).toEqual([
    expect.objectContaining({
      severity: 'error',
      context: 'BoundaryError',
      groupingHash: '7',
      request: {},
      metaData: expect.objectContaining({ releaseStage: { environment: 'test' } }),
      breadcrumbs: [
        expect.objectContaining({ name: 'Navigation', metaData: { newScene: 'HomeHome' } }),
      ],
    }),
  ]);
  expect(body).not.toMatch(/secret-code|Ann/);
});

test('a sender that couldn’t be fetched is asked for again with the next report', async () => {
  const send = jest.fn();
  const load = jest.fn().mockRejectedValueOnce(new Error('offline')).mockResolvedValue(send);
  const { report } = makeErrorReporting(load);
  for (const error of ['first', 'second']) {
    report(error, 'error');
    await new Promise(process.nextTick);
  }
  expect(send.mock.calls).toMatchObject([[{ error: 'second' }]]);
});
