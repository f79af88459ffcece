import { DozaraConfig, LogLevel } from './config';
import { withReason } from './errors';
import { configureLogging, Log, type LogOptions } from './log';

type Method = 'debug' | 'info' | 'warn' | 'error';

const PRINTERS = { debug: 'debug', info: 'log', warn: 'warn', error: 'error' } as const;

function configure(environment: string, logLevel = LogLevel.Debug) {
  Object.assign(DozaraConfig, { environment, logLevel });
}

async function reports() {
  await new Promise((resolve) => setTimeout(resolve));
  return (globalThis.dozaraTwins?.calls ?? []).map(({ detail }) => detail);
}

beforeAll(configureLogging);

beforeEach(() => {
  globalThis.dozaraTwins = undefined;
  for (const printer of Object.values(PRINTERS)) {
    jest
      .spyOn(console, printer)
      .mockReset()
      .mockImplementation(() => {});
  }
});

type Setting = Parameters<typeof configure>;
const DEV: Setting = ['dev'];
const QUIET: Setting = ['dev', LogLevel.Warning];
const PROD: Setting = ['prod'];
const warning = (unhandled: boolean) => ({ severity: 'warning', unhandled });
const error = { severity: 'error', unhandled: true };

test.each<[string, Setting, Method, LogOptions | undefined, boolean, object | null]>([
  ['info in development', DEV, 'info', { logTag: 'API' }, true, null],
  ['info below the level', QUIET, 'info', { logTag: 'API' }, false, null],
  ['info in production', PROD, 'info', { logTag: 'API' }, false, null],
  ['a warning in development', DEV, 'warn', { unhandled: true }, true, warning(false)],
  ['a silenced warning in development', DEV, 'warn', { suppressConsoleLogs: true }, false, null],
  ['a warning kept from the reports', PROD, 'warn', { logToBugsnag: false }, false, null],
  ['a bare warning in production', PROD, 'warn', undefined, false, warning(true)],
  ['a tagged warning in production', PROD, 'warn', { logTag: 'Home' }, false, warning(false)],
  ['an error above the level', QUIET, 'error', { logTag: 'API' }, true, error],
  ['a silenced error in development', DEV, 'error', { suppressConsoleLogs: true }, false, error],
  ['an error in production', PROD, 'error', undefined, false, error],
  ['an error that was dealt with', PROD, 'error', { unhandled: false }, false, warning(false)],
])('%s', async (_name, settings, method, options, isPrinted, report) => {
  configure(...settings);
  Log[method]('No answer', options, 3);

  const line = options?.logTag ? `[${options.logTag}] No answer` : 'No answer';
  const printed = jest.mocked(console[PRINTERS[method]]).mock.calls;
  expect(printed).toEqual(isPrinted ? [[line, [3]]] : []);
  expect(await reports()).toEqual(report ? [expect.objectContaining(report)] : []);
});

test('what went wrong is told in Safari, too, whose stacks hold the calls alone', () => {
  configure('dev');
  const error = new RangeError('Invalid date');
  error.stack = 'readDate@app.js:1:20';
  Log.error(error);
  expect(console.error).toHaveBeenCalledWith('RangeError: Invalid date\nreadDate@app.js:1:20', []);
});

test('a report names its environment and the way that led to it, and quotes nobody', async () => {
  configure('prod');
  Log.leaveBreadcrumb('Navigation', { newScene: 'HomeHome' });
  Log.error(new SyntaxError(`Unexpected token, "{"name":"Ann Lee"}" of ann@lee.test is not JSON`), {
    errorReportData: (report) => report.addMetadata('Answer', { fields: 4 }),
  });
  Log.warn({ status: 500, data: { name: 'Ann Lee', record: 4711 }, rows: ['Ann Lee'] });

  const [first, second] = await reports();
  expect(first).toMatchObject({
    metadata: { releaseStage: { environment: 'prod' }, Answer: { fields: 4 } },
    breadcrumbs: [{ message: 'Navigation', metadata: { newScene: 'HomeHome' } }],
  });
  expect(JSON.stringify([first, second])).not.toMatch(/ann|lee|4711/i);
  expect(JSON.stringify(second)).toContain('500');
});

test('a refused call is reported by its address and status', async () => {
  configure('prod');
  const answer = { status: 500, url: 'https://api.test/user/info?name=Lee', json: () => ({}) };
  Log.warn(answer, { logTag: 'UserAction' });
  Log.warn(withReason('Nobody was found', answer));
  expect(await reports()).toMatchObject([
    { errors: [{ errorMessage: 'API error on /user/info, status: 500' }] },
    { errors: [{ errorMessage: 'Nobody was found: API error on /user/info, status: 500' }] },
  ]);
});
