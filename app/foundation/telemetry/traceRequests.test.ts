import { propagation, SpanStatusCode } from '@opentelemetry/api';
import { AWSXRayPropagator } from '@opentelemetry/propagator-aws-xray';
import {
  InMemorySpanExporter,
  SimpleSpanProcessor,
  TracerProvider,
} from '@opentelemetry/sdk-trace';
import { traceRequests } from './traceRequests';

const send = jest.fn<Promise<Response>, [RequestInfo | URL, RequestInit?]>();
const exporter = new InMemorySpanExporter();

beforeAll(() => {
  globalThis.fetch = send;
  propagation.setGlobalPropagator(new AWSXRayPropagator());
  const provider = new TracerProvider({ spanProcessors: [new SimpleSpanProcessor({ exporter })] });
  traceRequests(provider.getTracer('test'), () => ({ userKey: 'ann', companyKey: 'north' }));
});

beforeEach(() => {
  exporter.reset();
  send.mockReset().mockResolvedValue(new Response());
});

test.each<{
  name: string;
  ask: () => Promise<unknown>;
  status?: number;
  url: string;
  code?: number;
}>([
  {
    name: 'a call',
    ask: () => fetch('https://service.test/staff?search=Miller#row'),
    url: 'https://service.test/staff',
  },
  {
    name: 'a refused call',
    ask: () => fetch(new Request('https://service.test/staff?search=Miller')),
    status: 404,
    url: 'https://service.test/staff',
    code: SpanStatusCode.ERROR,
  },
  {
    name: 'a call without an answer',
    ask: () => fetch(new URL('https://elsewhere.test/')).catch(() => {}),
    status: 0,
    url: 'https://elsewhere.test/',
    code: SpanStatusCode.ERROR,
  },
])('$name has a span, without what was asked for', async ({ ask, status = 200, url, code = 0 }) => {
  if (status) send.mockResolvedValue(new Response(null, { status }));
  else send.mockRejectedValue(new TypeError('Network request failed'));
  await ask();
  const [span] = exporter.getFinishedSpans();
  expect(span).toMatchObject({ name: 'Dozara.Mobile', status: { code } });
  expect(span?.attributes).toEqual({
    component: 'fetch',
    'http.method': 'GET',
    'http.url': url,
    companykey: 'north',
    'enduser.id': 'ann',
  });
});

test.each([
  'https://service.test/appinfo/ping',
  'https://service.test/appInfo/ping',
  'https://service.test/traces',
  'http://localhost:8081/symbolicate',
  'data:image/png;base64,AAAA',
  'file:///documents/Miller.pdf',
])('%s is not traced', async (address) => {
  await fetch(address);
  expect(send).toHaveBeenCalledWith(address, undefined);
  expect(exporter.getFinishedSpans()).toEqual([]);
});

test('only the service learns which trace a call belongs to, beside the headers it is sent', async () => {
  const init = { method: 'POST', headers: { Accept: 'text/plain' } };
  await fetch('https://service.test/staff', init);
  await fetch('https://elsewhere.test/', init);

  const sent = send.mock.calls.map(([, options]) =>
    Object.fromEntries(new Headers(options?.headers)),
  );
  expect(sent).toEqual([
    { accept: 'text/plain', 'x-amzn-trace-id': expect.stringMatching(/^Root=1-\w{8}-\w{24};/) },
    { accept: 'text/plain' },
  ]);
});
