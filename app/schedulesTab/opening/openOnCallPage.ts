import { Log } from 'app/foundation/log';
import type { AppThunk } from 'app/foundation/state';
import { ColorScheme, DozaraToast } from 'app/kit';
import { isInAppBrowserAvailable, prepareInAppBrowser } from 'app/platform/outside/inAppBrowser';
import { getIsShowingBlockScreen } from 'app/session/auth';
import { navigationSelectors } from 'app/session/place';
import { describeError, ErrorKind, getErrorKind } from 'app/session/server';
import { constructOnCallIntermediateWebAuthUrl, onCallApi } from './onCallApi';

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
      // The code signs the person in wherever it arrives.
      if (!/^https:\/\//i.test(publicUrl)) throw new Error('Unsafe address');
      if (!(await isInAppBrowserAvailable())) throw new Error('No browser');
      const { onCallStartAuthenticationHandoff } = onCallApi.endpoints;
      const handoff = onCallStartAuthenticationHandoff.initiate({ redirectUri: publicUrl });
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
        title: "The on-call page couldn't be opened. Please try again.",
        description:
          getErrorKind(error) === ErrorKind.WindowBlocked ? describeError(error) : undefined,
        colorScheme: ColorScheme.Warning,
      });
      return false;
    } finally {
      browser.closeUnused();
    }
  };
