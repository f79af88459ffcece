import { accountOrRefuse, companyOrRefuse } from './features/access.ts';
import type { Question } from './features/feature.ts';
import { endpoints } from './features/index.ts';
import { tellNews } from './notices/tellNews.ts';
import { type Answer, html, json, Refusal, success } from './web/answer.ts';
import { type Call, parsedBody } from './web/call.ts';
import type { World } from './world.ts';

/** The time clock is called in whatever case the app's older and newer parts write it. */
const byPath = new Map(
  Object.entries(endpoints).map(([path, endpoint]) => [path.toLowerCase(), endpoint]),
);

/** A key stands at the end, or in the place before it. */
function findEndpoint({ method, path }: Call) {
  const parts = path.split('/');
  const withKeyAt = (index: number) =>
    byPath.get(`${method} ${parts.with(index, '*').join('/')}`.toLowerCase());
  const endpoint = byPath.get(`${method} ${path}`.toLowerCase()) ?? withKeyAt(-1);
  if (endpoint || parts.length < 3) return { endpoint, pathKey: parts.at(-1) ?? '' };
  return { endpoint: withKeyAt(-2), pathKey: parts.at(-2) ?? '' };
}

/** The JSON interface under /api. */
export function answerApi(call: Call, world: World): Answer {
  const { endpoint, pathKey } = findEndpoint(call);
  if (!endpoint) {
    // The app takes a 404 for an empty answer, so a misspelt path would go unnoticed.
    console.warn(`There is no ${call.method} ${call.path}`);
    return html('<!doctype html><title>Not Found</title><h1>Not Found</h1>', 404);
  }
  try {
    const question = questionFrom(call, world, pathKey);
    if (endpoint.needs === 'nothing') return success(endpoint.answer(question));
    const account = accountOrRefuse(call, world);
    if (endpoint.needs === 'account') return success(endpoint.answer({ ...question, account }));
    const company = companyOrRefuse(world, account, companyHeader(call));
    const answer = success(endpoint.answer({ ...question, account, company }));
    if (call.method !== 'GET') tellNews(world, company);
    return answer;
  } catch (problem) {
    if (problem instanceof Refusal) return problem.answer;
    console.error(`${call.method} ${call.path}`, problem);
    return json({ Message: 'An error has occurred.' }, 500);
  }
}

function companyHeader(call: Call) {
  const key = call.headers['x-dozara-companykey'];
  if (typeof key === 'string') return key;
  throw new Refusal(400, { Message: 'The X-Dozara-CompanyKey header is missing.' });
}

function questionFrom(call: Call, world: World, pathKey: string): Question {
  const members = (parsedBody(call) ?? {}) as Record<string, unknown>;
  const required = <T>(value: T | null | undefined, name: string): T => {
    if (value === undefined || value === null) {
      throw new Refusal(400, { Message: `${name} is missing.` });
    }
    return value;
  };
  const memberOf = <T>(name: string) => {
    const smallFirst = name.slice(0, 1).toLowerCase() + name.slice(1);
    return (members[name] ?? members[smallFirst] ?? undefined) as T | undefined;
  };
  return {
    world,
    pathKey,
    files: call.form?.files ?? [],
    query: (name) => required(call.query.get(name), name),
    optionalQuery: (name) => call.query.get(name) ?? undefined,
    body: <T>(name: string) => required(memberOf<T>(name), name),
    optionalBody: memberOf,
  };
}
