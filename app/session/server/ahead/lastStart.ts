import { DozaraDate, getToday } from 'app/foundation/dates';
import { encryptedStorage } from 'app/foundation/encryptedStorage';
import { readAppIdentity } from 'app/platform/device/device';
import { getUserAuthInfo, parseJwt } from 'app/session/auth';
import { getSelectedCompany } from 'app/session/companies';
import { getApiUrl, isOwnService } from '../headers';
import { getStore } from '../storeAccess';
import { fetchAuthHeader } from '../token/authHeader';
import { isCallUnderWay } from '../token/tokenRenewal';
import { askEarly, dropEarlyAnswers, type Question } from './earlyAnswers';
import { KEPT_MS } from './worth';

const STORAGE_KEY = 'QuestionsOfLastStart';

/** Of which Home asks one. */
const SHIFTS = ['schedule', 'schedule/viewSchedule', 'schedule/link'] as const;

/** In the order in which they are needed: phones send only five or six at once. */
const WAY_TO_SHIFTS = [
  'appInfo/version',
  'user/getMobileUserInfo',
  'company/assigned',
  'navigation',
  ...SHIFTS,
  'user/staff',
  'user/profile/selected',
] as const;

type Step = (typeof WAY_TO_SHIFTS)[number];

interface Start {
  /** Of the app. Another one asks in its own name, and maybe for other things. */
  version?: string;
  person: string | undefined;
  /** The schedule begins with it. */
  today: string;
  /** Of the company, whose day that is. */
  zone?: string;
  questions: Partial<Record<Step, Question>>;
}

let stored: string | null = null;
/** Of this start, until the shifts are asked for. */
let noted: Start['questions'] | undefined;

/**
 * Four rounds of questions lead from the launch to the first shifts, for each needs the answer before it. From one
 * start to the next they are the same. So the phone keeps the questions, never an answer, and asks all of them at
 * once. Nobody sees what comes of it until the usual way leads to the very same question.
 */
export async function askLikeLastTime(): Promise<void> {
  noted = {};
  if (readPerson()) setTimeout(keepShorterWay, KEPT_MS);
  stored = await encryptedStorage.getItem(STORAGE_KEY);
  if (stored === null) return;
  const last = JSON.parse(stored) as Start;
  if (last.version !== readAppIdentity().version) return;
  const secrets = await fetchAuthHeader();
  if (!secrets || last.person !== readPerson()) return;

  const questions = WAY_TO_SHIFTS.flatMap((step): Question[] => {
    const question = last.questions[step];
    // Where it was asked meanwhile, nobody will ask it again.
    if (!question || !noted || noted[step]) return [];
    // An update of the app may have named another service since.
    if (!isOwnService(question.address)) return [];
    const headers = { ...question.headers, authorization: secrets.Authorization };
    return [{ address: movedToToday(question.address, last), headers }];
  });
  askEarly(questions);
}

/** It may end at a question to the person, or on a page without shifts. Without a connection it hasn't begun. */
function keepShorterWay(): void {
  // A slow service has merely not led on yet.
  if (isCallUnderWay()) setTimeout(keepShorterWay, KEPT_MS);
  else if (noted?.['user/getMobileUserInfo']) keepQuestions(noted);
}

export const isStarting = () => noted !== undefined;

export function noteQuestion({ address, headers }: Question): void {
  const path = address.slice(getApiUrl().length).replace(/^\//, '').split('?', 1)[0];
  const step = WAY_TO_SHIFTS.find((one) => one === path);
  if (!noted || !step || !address.startsWith(getApiUrl())) return;

  const { authorization: _, mdmkey, ...withoutSecrets } = headers;
  noted[step] = { address, headers: withoutSecrets };
  // Managed devices have a secret more, and their ways into a company may close.
  if (mdmkey) forgetLastStart();
  else if (SHIFTS.some((one) => one === step)) keepQuestions(noted);
}

function keepQuestions(questions: Start['questions']): void {
  noted = undefined;
  const start: Start = {
    version: readAppIdentity().version,
    person: readPerson(),
    today: getToday().formatAsYearMonthDay(),
    zone: getSelectedCompany(getStore().getState())?.IanaTimeZone,
    questions,
  };
  const record = JSON.stringify(start);
  if (record === stored) return;
  // On a full phone the next start takes its usual time.
  encryptedStorage.setItem(STORAGE_KEY, record).catch(() => {});
}

/** Where somebody has to prove who they are, nothing is asked for before they have. */
export function forgetLastStart(): void {
  noted = undefined;
  stored = null;
  dropEarlyAnswers();
  encryptedStorage.removeItem(STORAGE_KEY).catch(() => {});
}

const readPerson = () => parseJwt(getUserAuthInfo(getStore().getState())?.idToken)?.sub;

/** Only what began with that day: a month begins with its first week. */
function movedToToday(address: string, { today, zone }: Start): string {
  if (!address.includes(today)) return address;
  // No company is open yet: until one is, "today" would be the phone's.
  const days = getToday(zone).daysSince(new DozaraDate(today));
  return address.replace(/\d{4}-\d\d-\d\d/g, (date) =>
    new DozaraDate(date).addDays(days).formatAsYearMonthDay(),
  );
}
