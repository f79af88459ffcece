import { convertCamelCaseObjectToPascalCase } from 'app/foundation/records';
import { type RootState, useAppSelector } from 'app/foundation/state';
import { getSelectedCompanyKey } from 'app/session/companies';
import { memoize } from 'es-toolkit/function';
import { navigationApi } from './api';
import type { NavItemsAnswer, NavItemsInfo } from './types';

/** Made once for each company: most of what is drawn asks for it after every change of the state. */
const selectAnswerOf = memoize((companyKey: string) =>
  navigationApi.endpoints.navigationFetchNavigation.select({ companyKey }),
);
const infoByAnswer = new WeakMap<NavItemsAnswer, NavItemsInfo>();

/** Nothing before the selected company's first answer. Starts no fetch. */
export function getNavItemsInfo(state: RootState): NavItemsInfo | undefined {
  const companyKey = getSelectedCompanyKey(state);
  if (!companyKey) return undefined;
  const { data } = selectAnswerOf(companyKey)(state);
  if (!data) return undefined;
  const info = infoByAnswer.get(data) ?? toNavItemsInfo(data);
  infoByAnswer.set(data, info);
  return info;
}

function toNavItemsInfo(answer: NavItemsAnswer): NavItemsInfo {
  const info = convertCamelCaseObjectToPascalCase<NavItemsInfo>(answer, 2);
  return {
    ...info,
    HiddenPhoneNumberTextActionTypes: toList(info.HiddenPhoneNumberTextActionTypes),
    SwapMarketSwapTypes: toList(info.SwapMarketSwapTypes),
  };
}

/** The conversion of the keys makes records of the lists. */
function toList<Item>(record: Item[] | undefined): Item[] | undefined {
  return record && Object.values(record);
}

/** For screens under the main screen, which waits for the answer. */
function getNavItemsInfoOrThrow(state: RootState): NavItemsInfo {
  const info = getNavItemsInfo(state);
  if (!info) throw new Error('Missing NavItemInfo');
  return info;
}

export const useNavItemsInfoOrThrow = () => useAppSelector(getNavItemsInfoOrThrow);
