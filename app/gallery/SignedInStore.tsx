import { configureStore } from 'app/root/store';
import { isUserAuthenticated } from 'app/session/auth';
import { selectMyCompany } from 'app/session/companies';
import { fetchMyCompanies } from 'app/session/context';
import { type PropsWithChildren, useEffect, useState } from 'react';
import { Provider } from 'react-redux';

/** For parts that know the company: the first one of whoever has logged in to the app in this browser. */
export function SignedInStore({ children }: PropsWithChildren) {
  const [{ store, persistor }] = useState(configureStore);

  useEffect(
    function enterFirstCompany() {
      persistor.restored.then(async () => {
        if (!isUserAuthenticated(store.getState())) return;
        const { value } = await store.dispatch(fetchMyCompanies());
        if (value?.[0]) store.dispatch(selectMyCompany(value[0]));
      });
    },
    [store, persistor],
  );

  return <Provider store={store}>{children}</Provider>;
}
