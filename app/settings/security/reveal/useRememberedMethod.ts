import {
  LocalStorageSections,
  retrieveDataInLocalStorage,
  storeDataInLocalStorage,
} from 'app/foundation/localStorage';
import { useAppSelector } from 'app/foundation/state';
import { getIsShowingBlockScreen } from 'app/session/auth';
import { useNavEvents } from 'app/session/navigation';
import { useEffect, useEffectEvent, useRef, useState } from 'react';

export type RevealMethod = 'PIN_AUTH' | 'BIO_AUTH';

/**
 * Opens the method that the person used last, if they want that, once per visit. What the method itself
 * brings up, or the cover of the app, is no new visit: a cancelled prompt would come back for ever.
 */
export function useRememberedMethod(open: (method: RevealMethod) => void) {
  const [isRemembered, setIsRemembered] = useState(false);
  const [isDue, setIsDue] = useState(true);
  const hasLeft = useRef(false);
  const isCovered = useAppSelector(getIsShowingBlockScreen);
  const openMethod = useEffectEvent(open);

  useNavEvents({
    onNavigationDidLeaveFocus() {
      hasLeft.current = true;
    },
    onNavigationDidFocus() {
      if (hasLeft.current) setIsDue(true);
      hasLeft.current = false;
    },
  });

  useEffect(
    function openOncePerVisit() {
      if (!isDue || isCovered) return;
      setIsDue(false);
      readRememberedMethod().then((remembered) => {
        if (!remembered) return;
        setIsRemembered(true);
        if (remembered.method) openMethod(remembered.method);
      });
    },
    [isDue, isCovered],
  );

  function remember(isWanted: boolean) {
    setIsRemembered(isWanted);
    storeDataInLocalStorage(LocalStorageSections.RememberAuthPreference, String(isWanted));
    if (!isWanted) storeMethod('');
  }

  return {
    isRemembered,
    remember,
    keepMethod: (method: RevealMethod) => storeMethod(isRemembered ? method : ''),
  };
}

async function readRememberedMethod(): Promise<{ method?: RevealMethod } | undefined> {
  const isWanted = await retrieveDataInLocalStorage(LocalStorageSections.RememberAuthPreference);
  if (isWanted !== 'true') return undefined;
  const method = await retrieveDataInLocalStorage(LocalStorageSections.AuthPreference);
  return { method: method === 'PIN_AUTH' || method === 'BIO_AUTH' ? method : undefined };
}

function storeMethod(method: RevealMethod | ''): void {
  storeDataInLocalStorage(LocalStorageSections.AuthPreference, method);
}
