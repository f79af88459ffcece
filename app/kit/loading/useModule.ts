import { useEffect, useState } from 'react';

/** The bundler's promise tells at once what is there already. */
export type Loading<Module> = Promise<Module> & { _result?: Module | Promise<Module> };

const known = new WeakMap<() => Loading<unknown>, unknown>();

/**
 * A module that runs when it's first needed. Phones have it at hand and use it at once, a browser may have to fetch
 * it, and to ask again: `load` is `() => import(…)`, made once.
 *
 * React's own `lazy` never asks again, and `Suspense` would hold back for 300 ms what was fetched.
 */
export function useModule<Module>(load: () => Loading<Module>) {
  // Even a module that is there takes the bundler a while to look up: who has it doesn't ask.
  const kept = known.get(load) as Module | undefined;
  const [loading, setLoading] = useState(kept ? undefined : load);
  const [fetched, setFetched] = useState(() => loading && readNow(loading));
  const [hasFailed, setHasFailed] = useState(false);
  const module = kept ?? fetched;
  if (module) known.set(load, module);

  useEffect(
    function waitForModule() {
      let isLatest = true;
      loading?.then(
        (it) => isLatest && setFetched(it),
        () => isLatest && setHasFailed(true),
      );
      return () => {
        isLatest = false;
      };
    },
    [loading],
  );

  function retry() {
    setHasFailed(false);
    setLoading(load());
  }

  return { module, hasFailed: hasFailed && !module, retry };
}

function readNow<Module>({ _result: result }: Loading<Module>): Module | undefined {
  return result instanceof Promise ? undefined : result;
}
