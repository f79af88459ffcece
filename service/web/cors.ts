import type { IncomingMessage, ServerResponse } from 'node:http';

const PREFLIGHT_LIFETIME_S = '600';
const THIS_MACHINE = /^https?:\/\/(localhost|127\.0\.0\.1|\[::1\])(:\d+)?$/;

/** The app in the browser calls from another port; on phones none of this is used. */
export function allowOtherPorts(request: IncomingMessage, response: ServerResponse) {
  const origin = request.headers.origin ?? '';
  response.setHeader('Vary', 'Origin');
  if (!THIS_MACHINE.test(origin)) return;
  response.setHeader('Access-Control-Allow-Origin', origin);
  response.setHeader('Access-Control-Expose-Headers', '*');
}

export function isPreflight(request: IncomingMessage) {
  return request.method === 'OPTIONS' && 'access-control-request-method' in request.headers;
}

export function answerPreflight(request: IncomingMessage, response: ServerResponse) {
  response.writeHead(204, {
    'Access-Control-Allow-Methods': 'GET, POST, PUT, PATCH, DELETE',
    'Access-Control-Allow-Headers': request.headers['access-control-request-headers'] ?? '*',
    'Access-Control-Max-Age': PREFLIGHT_LIFETIME_S,
  });
  response.end();
}
