import { IncomingMessage, type ServerResponse } from 'node:http';
import { json, send } from '../web/answer.ts';
import { type Call, parsedBody } from '../web/call.ts';
import type { World } from '../world/world.ts';
import { createProvider } from './provider.ts';
import { answerSignIn } from './signIn.ts';

/** The OpenID Connect issuer under /identity. */
export function createIdentity(world: World, signInsFile?: string) {
  const provider = createProvider(world, signInsFile);
  const answerProtocol = provider.callback();

  return async function answerIdentity(
    call: Call,
    request: IncomingMessage,
    response: ServerResponse,
  ) {
    if (call.path.startsWith('identity/sign-in/')) {
      return answerSignIn(provider, world, call, request, response);
    }
    if (isRefresh(call) && world.identity.isRefreshRefused) {
      return send(response, json({ error: 'invalid_grant' }, 400));
    }
    return answerProtocol(replay(call, request), response);
  };
}

function isRefresh(call: Call) {
  const form = call.path === 'identity/token' ? parsedBody(call) : undefined;
  return (form as Record<string, string> | undefined)?.grant_type === 'refresh_token';
}

/** The provider reads the body itself, so it is given the request anew. */
function replay(call: Call, original: IncomingMessage) {
  const request = new IncomingMessage(original.socket);
  const headers = { ...original.headers };
  // A public client has no secret; the app sends its id in a Basic header all the same.
  if (headers.authorization?.startsWith('Basic ')) delete headers.authorization;
  Object.assign(request, {
    method: original.method,
    httpVersion: original.httpVersion,
    // Or Node takes the request for a broken one and cuts the connection.
    complete: true,
    originalUrl: original.url,
    url: original.url?.slice('/identity'.length),
  });
  Object.defineProperty(request, 'headers', { value: headers });
  request.push(call.body);
  request.push(null);
  return request;
}
