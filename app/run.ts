import 'app/platform/screen/gestures';
import { registerGlobalErrorHandler } from 'app/foundation/errors';
import { configureLogging } from 'app/foundation/log';
import { isSignInWindow } from 'app/platform/outside/authorization';
import { AppRoot } from 'app/root/AppRoot';
import { configureNetInfo } from 'app/session/server';
import { offerNewReleases } from 'app/session/updates';
import { registerRootComponent } from 'expo';

registerGlobalErrorHandler();
configureLogging();
if (!isSignInWindow()) {
  configureNetInfo();
  offerNewReleases();
  // Every component of the kit in every state: open the development server with "?gallery".
  const isGallery = __DEV__ && globalThis.location?.search === '?gallery';
  registerRootComponent(isGallery ? require('app/gallery').KitGallery : AppRoot);
}
