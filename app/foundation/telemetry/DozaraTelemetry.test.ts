import { DozaraTelemetry } from './DozaraTelemetry';

const mockRecord = jest.fn();
const mockStartTracing = jest.fn(() => mockRecord);
jest.mock('./tracing', () => ({ startTracing: () => mockStartTracing() }));

const options = { applicationName: 'Test', readOwner: () => ({ userKey: 'ann' }) };
const recordedNames = () => mockRecord.mock.calls.map(([span]) => span.name);

beforeEach(() => mockRecord.mockClear());

test('measures nothing until it is switched on', () => {
  const telemetry = new DozaraTelemetry();
  expect(telemetry.startSpan('start')).toBeUndefined();
  telemetry.endSpan(undefined);
  expect(telemetry.activeSpans).toEqual([]);
});

test('what began while tracing was still loading is recorded too', async () => {
  const telemetry = new DozaraTelemetry();
  const loading = telemetry.init(options);
  telemetry.endSpan(telemetry.startSpan('start'));
  expect(await loading).toBe(telemetry);
  expect(recordedNames()).toEqual(['start']);
  expect(await telemetry.init(options)).toBeUndefined();
});

test('a name ends its oldest span, and nothing ends twice', async () => {
  const telemetry = new DozaraTelemetry();
  await telemetry.init(options);
  const [first, second] = [telemetry.startSpan('resume'), telemetry.startSpan('resume')];
  telemetry.endSpan('resume');
  telemetry.endSpan(first);
  expect(telemetry.activeSpans).toEqual([second]);
  telemetry.endSpan('another');
  await Promise.resolve();
  expect(recordedNames()).toEqual(['resume']);
});

test('can be tried again after tracing could not be loaded', async () => {
  const telemetry = new DozaraTelemetry();
  mockStartTracing.mockImplementationOnce(() => {
    throw new Error('offline');
  });
  const loading = telemetry.init(options);
  telemetry.endSpan(telemetry.startSpan('start'));
  await expect(loading).rejects.toThrow('offline');
  expect(telemetry.startSpan('start')).toBeUndefined();
  expect(await telemetry.init(options)).toBe(telemetry);
});
