import type { Question } from './features/feature.ts';
import { endpoints } from './features/index.ts';
import { createTokenReader } from './identity/keys.ts';
import { type Answer, html, json, Refusal } from './web/answer.ts';
import { type Call, parsedBody } from './web/call.ts';
import type { World } from './world.ts';

const COMPANY_HEADER = 'x-dozara-companykey';

/** The JSON interface under /api. */
export function createApi(url: string, world: World) {
  const readToken = createTokenReader(`${url}/identity`);

  return function answerApi(call: Call): Answer {
    const endpoint = endpoints[`${call.method} ${call.path}`];
    if (!endpoint) return html('<!doctype html><title>Not Found</title><h1>Not Found</h1>', 404);
    try {
      const question = questionFrom(call, world);
      if (endpoint.needs === 'nothing') return json(endpoint.answer(question));
      const account = findAccount(call);
      if (endpoint.needs === 'account') return json(endpoint.answer({ ...question, account }));
      const company = findCompany(call, account.userKey);
      return json(endpoint.answer({ ...question, account, company }));
    } catch (problem) {
      if (problem instanceof Refusal) return problem.answer;
      console.error(`${call.method} ${call.path}`, problem);
      return json({ Message: 'An error has occurred.' }, 500);
    }
  };

  function findAccount(call: Call) {
    const token = call.headers.authorization?.match(/^Bearer (.+)$/)?.[1];
    const claims = token ? readToken(token) : undefined;
    const isValid =
      claims?.aud === `${url}/api/` &&
      claims.generation === world.identity.generation &&
      claims.exp * 1000 > world.clock.now().getTime();
    const account = isValid
      ? world.hospital.accounts.find((one) => one.userKey === claims.sub)
      : undefined;
    if (!account) throw new Refusal(401, { Message: 'Authorization has been denied.' });
    return account;
  }

  function findCompany(call: Call, userKey: string) {
    const key = call.headers[COMPANY_HEADER];
    if (typeof key !== 'string') {
      throw new Refusal(400, { Message: 'The X-Dozara-CompanyKey header is missing.' });
    }
    const company = world.hospital.companiesOf(userKey).find((one) => one.companyKey === key);
    if (!company) throw new Refusal(403, { Message: 'No access to this company.' });
    return company;
  }
}

function questionFrom(call: Call, world: World): Question {
  const optionalQuery = (name: string) => call.query.get(name) ?? undefined;
  return {
    optionalQuery,
    query: (name) => {
      const value = optionalQuery(name);
      if (value === undefined) throw new Refusal(400, { Message: `${name} is missing.` });
      return value;
    },
    body: parsedBody(call) ?? {},
    hospital: world.hospital,
    world,
  };
}
