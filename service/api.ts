import { accountOrRefuse, companyOrRefuse } from './calls/access.ts';
import type { Endpoint, Question } from './calls/endpoint.ts';
import { endpoints } from './features/index.ts';
import { leeways } from './features/leeways.ts';
import { tellNews } from './notices/tellNews.ts';
import { tell } from './voice/voice.ts';
import { type Answer, html, json, Refusal, success } from './web/answer.ts';
import { type Call, parsedBody } from './web/call.ts';
import type { World } from './world/world.ts';

type Route = { name: string; parts: string[]; keyCount: number; endpoint: Endpoint };

/** The time clock is called in whatever case the app's older and newer parts write it. */
const partsOf = (method: string, path: string) => [method, ...path.toLowerCase().split('/')];

/** Paths without keys come first: "messageThreads/page" is no thread. */
const routes: Route[] = Object.entries(endpoints)
  .map(([name, endpoint]) => {
    const [method = '', path = ''] = name.split(' ');
    const parts = partsOf(method, path);
    return { name, parts, keyCount: parts.filter((part) => part === '*').length, endpoint };
  })
  .sort((one, other) => one.keyCount - other.keyCount);

function findEndpoint({ method, path }: Call) {
  const asked = partsOf(method, path);
  const route = routes.find(
    ({ parts }) =>
      parts.length === asked.length &&
      parts.every((part, index) => part === '*' || part === asked[index]),
  );
  const given = [method, ...path.split('/')];
  return {
    name: route?.name ?? '',
    endpoint: route?.endpoint,
    pathKeys: given.filter((_, index) => route?.parts[index] === '*'),
  };
}

/** The JSON interface under /api. */
export function answerApi(call: Call, world: World): Answer {
  const { name, endpoint, pathKeys } = findEndpoint(call);
  if (!endpoint) {
    // The app takes a 404 for an empty answer, so a misspelt path would go unnoticed.
    console.warn(`There is no ${call.method} ${call.path}`);
    return html('<!doctype html><title>Not Found</title><h1>Not Found</h1>', 404);
  }
  const say = (answer: unknown) => success(tell(world.voice, answer, leeways[name]));
  try {
    const question = questionFrom(call, world, pathKeys);
    if (endpoint.needs === 'nothing') return say(endpoint.answer(question));
    const account = accountOrRefuse(call, world);
    if (endpoint.needs === 'account') return say(endpoint.answer({ ...question, account }));
    const company = companyOrRefuse(world, account, companyHeader(call));
    const answer = say(endpoint.answer({ ...question, account, company }));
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

function questionFrom(call: Call, world: World, pathKeys: string[]): Question {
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
    pathKey: pathKeys.at(-1) ?? '',
    pathKeys,
    isMasked: call.headers.phienabled === 'false',
    header: (name) => call.headers[name]?.toString(),
    files: call.form?.files ?? [],
    query: (name) => required(call.query.get(name), name),
    optionalQuery: (name) => call.query.get(name) ?? undefined,
    body: <T>(name: string) => required(memberOf<T>(name), name),
    optionalBody: memberOf,
  };
}
