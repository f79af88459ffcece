import { Log } from 'app/foundation/log';
import type { AppThunk } from 'app/foundation/state';
import { ColorScheme, DozaraToast } from 'app/kit';
import { isInAppBrowserAvailable, prepareInAppBrowser } from 'app/platform/outside/inAppBrowser';
import { getIsShowingBlockScreen } from 'app/session/auth';
import { navigationSelectors } from 'app/session/place';
import { describeError } from 'app/session/server';
import { constructOnCallIntermediateWebAuthUrl, onCallApi } from './onCallApi';

/** Another try would end the same way. */
class CantOpen extends Error {}

const WRONG_ADDRESS = 'Its address is wrong. Your administrator can correct it.';
const NO_BROWSER = 'It needs a web browser. Install one on this phone, or turn it on again.';

/**
 * Opens a page of the web with the person signed in, unless they have left the screen or pressed another
 * page meanwhile. False when it didn't open.
 */
export const openOnCallPage =
  (publicUrl: string, isLatest = () => true): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const place = () => navigationSelectors.getCurrentNavRoute(getState())?.key;
    const pressedOn = place();
    const isWanted = () => isLatest() && place() === pressedOn;
    const browser = prepareInAppBrowser();
    try {
      // The code signs in whoever reads it on its way. Sites that are still named by "http:" have the other as well.
      const redirectUri = publicUrl.trim().replace(/^http:/i, 'https:');
      if (!/^https:\/\//i.test(redirectUri)) throw new CantOpen(WRONG_ADDRESS);
      if (!(await isInAppBrowserAvailable())) throw new CantOpen(NO_BROWSER);
      const { onCallStartAuthenticationHandoff } = onCallApi.endpoints;
      const handoff = onCallStartAuthenticationHandoff.initiate({ redirectUri });
      const { secureCode } = await dispatch(handoff).unwrap();
      if (!isWanted()) return false;
      // Whoever takes up the phone has to pass the lock first.
      if (getIsShowingBlockScreen(getState())) throw new Error('App not in view');
      await browser.open(constructOnCallIntermediateWebAuthUrl(secureCode));
      return true;
    } catch (error) {
      Log.warn('There was an error fetching the handoff data', { logTag: 'Schedule' });
      if (!isWanted()) return false;
      DozaraToast.show({
        id: 'onCallPage',
        title: "The on-call page couldn't be opened.",
        description: error instanceof CantOpen ? error.message : describeError(error),
        colorScheme: ColorScheme.Warning,
      });
      return false;
    } finally {
      browser.closeUnused();
    }
  };
