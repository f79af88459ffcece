import type { RootState } from 'app/foundation/state';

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

export const typeContactText = (name: ContactText, text: string) =>
  ({ type: 'TYPE_CONTACT_TEXT', payload: { [name]: text } }) as const;
export const setMobileServiceProvider = (provider: PhoneServiceProvider) =>
  ({ type: 'SET_MOBILE_SERVICE_PROVIDER', payload: provider }) as const;
export const setPagerServiceProvider = (provider: PhoneServiceProvider) =>
  ({ type: 'SET_PAGER_SERVICE_PROVIDER', payload: provider }) as const;
/** It was thrown away, or `sent`: then what was changed since is still there. */
export const forgetContactDraft = (sent?: ContactDraft) =>
  ({ type: 'FORGET_CONTACT_DRAFT', payload: sent }) as const;

type UserSettingsAction = ReturnType<
  | typeof typeContactText
  | typeof setMobileServiceProvider
  | typeof setPagerServiceProvider
  | typeof forgetContactDraft
>;

const NOTHING_CHANGED: ContactDraft = { texts: {} };

export function userSettingsReducer(
  state: ContactDraft = NOTHING_CHANGED,
  action: UserSettingsAction,
): ContactDraft {
  switch (action.type) {
    case 'TYPE_CONTACT_TEXT':
      return { ...state, texts: { ...state.texts, ...action.payload } };
    case 'SET_MOBILE_SERVICE_PROVIDER':
      return { ...state, mobileServiceProvider: action.payload };
    case 'SET_PAGER_SERVICE_PROVIDER':
      return { ...state, pagerServiceProvider: action.payload };
    case 'FORGET_CONTACT_DRAFT':
      return !action.payload || action.payload === state ? NOTHING_CHANGED : state;
    default:
      return state;
  }
}

export const getContactDraft = (state: RootState): ContactDraft => state.userSettings;
