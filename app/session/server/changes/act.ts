import { isDefined } from 'app/foundation/records';
import { getUserAuthInfo, isSameUser } from 'app/session/auth';
import { getSelectedCompany, hasSeveralCompanies } from 'app/session/companies';
import { getRecordName } from 'app/session/place';
import { AppState } from 'react-native';
import { getStore } from '../storeAccess';

/** What this person wants by pressing a button: now, in the company and about the record that they see. */
export interface Act {
  readonly pressedAt: number;
  /** What the page calls it, such as "Emergency Night on June 10, 2026". */
  readonly recordName?: string;
  readonly companyKey?: string;
  readonly companyName?: string;
  readonly idToken?: string | null;
}

/** Who finds the phone in their pocket an hour later has forgotten what they pressed. */
const LIFE_MS = 60_000;

let underWay: Act | undefined;

/** The first thing that a press does if something has to be found out or asked before it can be sent. */
export function beginAct(): Act {
  const state = getStore().getState();
  const company = getSelectedCompany(state);
  return {
    pressedAt: Date.now(),
    recordName: getRecordName(state),
    companyKey: company?.CompanyKey,
    companyName: company?.Name,
    idToken: getUserAuthInfo(state)?.idToken,
  };
}

/** The calls that `send` makes before its first pause belong to the act, whatever company is open by then. */
export function within<Result>(act: Act, send: () => Result): Result {
  const outer = underWay;
  underWay = act;
  try {
    return send();
  } finally {
    underWay = outer;
  }
}

export const getActUnderWay = () => underWay;

/** Of a change: one that nobody has begun is pressed now. */
export const getOwnAct = () => underWay ?? beginAct();

export const isOver = ({ pressedAt }: Act) => Date.now() - pressedAt > LIFE_MS;

/** The same press goes on: the person has just answered a question about it. */
export const renewed = <Own extends Act>(act: Own): Own => ({ ...act, pressedAt: Date.now() });

/** Whether the phone is still in the hands of who pressed. */
export const isOfPersonHere = ({ idToken }: Act) =>
  isSameUser(idToken, getUserAuthInfo(getStore().getState())?.idToken);

/** What the act was about, if the person has something else in view by now: the record, and its company. */
export function getNamesElsewhere({ recordName, companyKey, companyName }: Act): string[] {
  const state = getStore().getState();
  const isAway = AppState.currentState === 'background';
  const isSameRecord = !isAway && getRecordName(state) === recordName;
  const isSameCompany = getSelectedCompany(state)?.CompanyKey === companyKey;
  return [isSameRecord ? undefined : recordName, isSameCompany ? undefined : companyName].filter(
    isDefined,
  );
}

/** The same for what stays on the next pages: they may be about another record. */
export const getNamesToKeep = (act: Act): string[] => [
  ...new Set([act.recordName, ...getNamesElsewhere(act)].filter(isDefined)),
];

/**
 * The company in view, for whoever has several: a notification may have opened it hours ago. Any other is named by
 * `withItsNames`.
 */
export function getCompanyInView({ companyKey, companyName }: Act): string | undefined {
  const state = getStore().getState();
  const isInView = getSelectedCompany(state)?.CompanyKey === companyKey;
  return isInView && hasSeveralCompanies(state) ? companyName : undefined;
}

/** What is told of an act. */
export const withItsNames = (act: Act, told: string): string =>
  [...getNamesElsewhere(act), told].join(': ');
