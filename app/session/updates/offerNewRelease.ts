import { DismissibleAlert } from 'app/kit';
import { loadAnew, watchForNewRelease } from 'app/platform/network/newRelease';

let isAsking = false;

/** In browsers. Nobody but the person knows what they have begun on this page, so it never loads anew by itself. */
export const offerNewReleases = () => watchForNewRelease(offerNewRelease);

function offerNewRelease(): void {
  if (isAsking) return;
  isAsking = true;
  DismissibleAlert.alert(
    'Update Available',
    'There is a newer version of Dozara, and not every page opens without it. What you haven’t sent yet will be lost. Update now?',
    { cancelable: false, isForAnybody: true, okLabel: 'Update', cancelLabel: 'Not Now' },
  )
    .promise.then(loadAnew, () => {})
    .finally(() => {
      isAsking = false;
    });
}
