import { FeatureKey } from 'app/foundation/sharedTypes';
import { downloadFile, uploadFile } from 'app/platform/files/fileTransfer';
import { setHasPhiEnabled } from 'app/session/auth';
import { openNorth } from 'app/session/testCompany';
import { download, upload } from './transfers';

jest.mock('app/platform/files/fileTransfer');

const FEATURES = [{ FeatureKey: FeatureKey.EnhancedMobileSecurityUpdates, IsEnabled: true }];
const SCAN = { name: 'scan.pdf', companyKey: 'north', uploadAttachmentKey: 'scan' };

test.each([
  ['stays closed once the app has hidden its patients again', true, [true, false]],
  ['opens for a file that was in view all the same', false, [true, true]],
])('an iPhone’s sheet for a file that comes late %s', async (_case, isRevealed, mayOpen) => {
  const { dispatch } = openNorth({ IsEnhancedMobileSecurity: true });
  dispatch({ type: 'FETCH_FEATURES_PENDING', meta: { requestId: 1 } });
  dispatch({ type: 'FETCH_FEATURES_FULFILLED', payload: FEATURES, meta: { requestId: 1 } });
  dispatch(setHasPhiEnabled(isRevealed));
  const answers: boolean[] = [];
  jest.mocked(downloadFile).mockImplementation(async ({ maySheetOpen }) => {
    answers.push(maySheetOpen());
    dispatch(setHasPhiEnabled(false));
    answers.push(maySheetOpen());
    return { status: 200, isTaken: false };
  });
  await dispatch(download(SCAN));
  expect(answers).toEqual(mayOpen);
});

test('an upload that nobody answers ends as well', async () => {
  openNorth({});
  jest.useFakeTimers();
  jest.mocked(uploadFile).mockReturnValue(new Promise(() => {}));
  const end = expect(upload({ uri: 'scan', name: 'scan.pdf' }, 'north')).rejects.toThrow();
  await jest.advanceTimersByTimeAsync(10 * 60_000);
  await end;
  jest.useRealTimers();
});
