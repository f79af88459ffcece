import { useEffect, useState } from 'react';

/** The bundler's promise tells at once what is there already. */
export type Loading<Module> = Promise<Module> & { _result?: Module | Promise<Module> };

/** Even a module that is there takes the bundler a while to look up: who has it doesn't ask. */
export function useModule<Module>(load: () => Loading<Module>, isThere = false) {
  const [loading, setLoading] = useState(isThere ? undefined : load);
  const [module, setModule] = useState(() => loading && readNow(loading));
  const [hasFailed, setHasFailed] = useState(false);

  useEffect(
    function waitForModule() {
      let isLatest = true;
      loading?.then(
        (it) => isLatest && setModule(it),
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

  return { module, hasFailed, retry };
}

function readNow<Module>({ _result: result }: Loading<Module>): Module | undefined {
  return result instanceof Promise ? undefined : result;
}
