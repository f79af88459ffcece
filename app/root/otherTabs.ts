import type { RootState } from 'app/foundation/state';
import { parseJwt } from 'app/session/auth';

export interface PersistedState {
  auth: Pick<RootState['auth'], 'userAuthInfo'>;
  companyUserPreferences: RootState['companyUserPreferences'];
}

interface Saved {
  mine: PersistedState;
  /** What was saved when this tab last looked. */
  before: PersistedState;
  /** What another tab has saved since. */
  theirs?: Partial<PersistedState>;
}

const personOf = (state?: Partial<PersistedState>) =>
  parseJwt(state?.auth?.userAuthInfo?.idToken)?.sub;

/**
 * The tabs of a browser share one sign-in, the latest. One that still shows the person before may neither go on nor
 * write them back. Of the same person, each takes over what the others have changed.
 */
export function joinTabs({ mine, before, theirs }: Saved) {
  const [here, earlier, there] = [mine, before, theirs].map(personOf);
  // Nobody is signed in here: there is nothing to show, and nothing to say about the one who is there.
  if (!here && there && there !== earlier) return 'stayOut';
  if (here && here === earlier && there !== here) return 'startOver';

  const isSessionNew = mine.auth.userAuthInfo !== before.auth.userAuthInfo;
  const arePreferencesNew = mine.companyUserPreferences !== before.companyUserPreferences;
  return {
    joined: {
      auth: isSessionNew ? mine.auth : theirs?.auth,
      companyUserPreferences: {
        ...theirs?.companyUserPreferences,
        ...(arePreferencesNew && mine.companyUserPreferences),
      },
    },
    unsaved: {
      ...(isSessionNew && { auth: before.auth }),
      ...(arePreferencesNew && { companyUserPreferences: before.companyUserPreferences }),
    },
  };
}
