import { getUserAuthInfo, isSameUser } from 'app/session/auth';
import { getSelectedCompany } from 'app/session/companies';
import { getStore } from '../storeAccess';

/** What this person wants by pressing a button: now, and in the company that they see. */
export interface Act {
  readonly pressedAt: number;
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

/** The company's name, if the person has another one in view by now. */
export function getNameElsewhere({ companyKey, companyName }: Act): string | undefined {
  const isInView = getSelectedCompany(getStore().getState())?.CompanyKey === companyKey;
  return isInView ? undefined : companyName;
}
