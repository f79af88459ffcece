import type { RootState } from 'app/foundation/state';
import { askBeforeSigningOutIf } from 'app/session/entrance/state';
import { omit } from 'es-toolkit/object';

declare module 'app/foundation/state' {
  interface RootState {
    userSettings: ReturnType<typeof userSettingsReducer>;
  }
}

export type ContactPhone =
  | 'mobilePhone'
  | 'pager'
  | 'homePhone'
  | 'additionalPhoneNumber1'
  | 'additionalPhoneNumber2'
  | 'additionalPhoneNumber3';
export type ContactText = 'contactInstructions' | ContactPhone;

/** A company that carries calls or pages. */
export interface PhoneServiceProvider {
  /** Its number at the service. */
  value: number;
  name: string;
}

/** What a person has changed about how they are reached, and not sent yet; the rest is as it was answered. */
export interface ContactDraft {
  texts: Readonly<Partial<Record<ContactText, string>>>;
  mobileServiceProvider?: PhoneServiceProvider;
  pagerServiceProvider?: PhoneServiceProvider;
}

/** Each company keeps its own: a notification may lead into another before this one's are sent. */
type ContactDrafts = Readonly<Record<string, ContactDraft>>;

export const typeContactText = (companyKey: string, name: ContactText, text: string) =>
  ({ type: 'TYPE_CONTACT_TEXT', payload: { [name]: text }, meta: { companyKey } }) as const;
export const setMobileServiceProvider = (companyKey: string, provider: PhoneServiceProvider) =>
  ({ type: 'SET_MOBILE_SERVICE_PROVIDER', payload: provider, meta: { companyKey } }) as const;
export const setPagerServiceProvider = (companyKey: string, provider: PhoneServiceProvider) =>
  ({ type: 'SET_PAGER_SERVICE_PROVIDER', payload: provider, meta: { companyKey } }) as const;
/** It was thrown away, or `sent`: then what was changed since is still there. */
export const forgetContactDraft = (companyKey: string, sent?: ContactDraft) =>
  ({ type: 'FORGET_CONTACT_DRAFT', payload: sent, meta: { companyKey } }) as const;

type UserSettingsAction = ReturnType<
  | typeof typeContactText
  | typeof setMobileServiceProvider
  | typeof setPagerServiceProvider
  | typeof forgetContactDraft
>;

const NOTHING_CHANGED: ContactDraft = { texts: {} };

askBeforeSigningOutIf(({ userSettings }) => Object.keys(userSettings).length > 0);

export function userSettingsReducer(
  state: ContactDrafts = {},
  action: UserSettingsAction,
): ContactDrafts {
  const companyKey = action.meta?.companyKey;
  const draft = state[companyKey] ?? NOTHING_CHANGED;
  switch (action.type) {
    case 'TYPE_CONTACT_TEXT':
      return { ...state, [companyKey]: { ...draft, texts: { ...draft.texts, ...action.payload } } };
    case 'SET_MOBILE_SERVICE_PROVIDER':
      return { ...state, [companyKey]: { ...draft, mobileServiceProvider: action.payload } };
    case 'SET_PAGER_SERVICE_PROVIDER':
      return { ...state, [companyKey]: { ...draft, pagerServiceProvider: action.payload } };
    case 'FORGET_CONTACT_DRAFT':
      return !action.payload || action.payload === draft ? omit(state, [companyKey]) : state;
    default:
      return state;
  }
}

export const getContactDraft = (state: RootState, companyKey: string): ContactDraft =>
  state.userSettings[companyKey] ?? NOTHING_CHANGED;
