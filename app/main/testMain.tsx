import { act, render, screen } from '@testing-library/react';
import { type AppStore, configureStore } from 'app/root/store';
import { selectMyCompany } from 'app/session/companies';
import { navigationApi } from 'app/session/navItems';
import * as navigation from 'app/session/navigation';
import type { navigationSelectors } from 'app/session/place';
import { answerCalls, json, NO_NOTCH } from 'app/session/testSupport';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { diary, TestNavigator } from './testNavigator';

type ByAnyName<Thunk extends (name: never, options?: never) => unknown> = (
  name: string,
  options?: Parameters<Thunk>[1],
) => ReturnType<Thunk>;

/** The small navigator has names of its own. */
export const navigate = navigation.navigate as ByAnyName<typeof navigation.navigate>;
export const openBehind = navigation.openBehind as ByAnyName<typeof navigation.openBehind>;
export const push = navigation.push as ByAnyName<typeof navigation.push>;
export const reset = navigation.reset as ByAnyName<typeof navigation.reset>;

export const EVERYTHING = {
  isScheduledUser: true,
  isSwapMarketEnabled: true,
  isRequestEnabled: true,
  isSwapEnabled: true,
  isViewEnabled: true,
  isTimeClockEnabled: true,
};

export function draw(store: AppStore) {
  return render(
    <Provider store={store}>
      <SafeAreaProvider initialMetrics={NO_NOTCH}>
        <TestNavigator />
      </SafeAreaProvider>
    </Provider>,
  );
}

export async function enterCompany(store: AppStore, rights: object, CompanyKey = 'company-1') {
  answerCalls({ 'GET /navigation': () => json(rights) });
  store.dispatch({ type: 'POPULATE_COMPANIES', payload: [{ CompanyKey, Name: 'North' }] });
  store.dispatch(selectMyCompany({ CompanyKey }));
  await store.dispatch(
    navigationApi.endpoints.navigationFetchNavigation.initiate({ companyKey: CompanyKey }),
  );
}

export async function openMain(isDrawn: boolean, rights: object) {
  const { store } = configureStore();
  const view = isDrawn ? draw(store) : undefined;
  await act(() => enterCompany(store, rights));
  await act(() => store.dispatch(toMain));
  diary.length = 0;
  return { store, view };
}

export const toMain = reset('HomeMain', { key: null });

type NavState = ReturnType<typeof navigationSelectors.getCurrentState>;

/** The routes in view below the main screen, such as "Swap/SwapHome/SwapHistory". */
export function place(store: AppStore): string {
  const path = ({ routes, index }: NavState): string[] => {
    const { name = '', state } = routes[index] ?? {};
    return state ? [name, ...path(state)] : [name];
  };
  return path(store.getState().nav).join('/').replace('HomeMain/', '');
}

/** What a person sees: closed tabs and the screens below stay in the page, hidden. */
export function shown(): string[] {
  const isHidden = (box: Element | null): boolean =>
    !!box &&
    (box.ariaHidden === 'true' ||
      getComputedStyle(box).display === 'none' ||
      isHidden(box.parentElement));
  const pages = screen.queryAllByTestId('page').filter((page) => !isHidden(page));
  return pages.map((page) => page.textContent ?? '');
}

export const opened = () =>
  diary.filter((line) => line.endsWith(' opens')).map((line) => line.slice(0, -6));
