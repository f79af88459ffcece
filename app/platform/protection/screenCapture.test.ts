import { requireNativeModule } from 'expo';
import { AppState, type AppStateStatus } from 'react-native';

jest.mock('expo', () => ({ requireNativeModule: jest.fn() }));
jest.mock('expo-screen-capture', () => ({}));

test('a window that Android makes anew is blocked again, as long as the page is to be', async () => {
  const listen = jest.spyOn(AppState, 'addEventListener');
  const phone = { isWindowBlocked: false };
  jest.mocked(requireNativeModule).mockReturnValue({
    preventScreenCapture: async () => Object.assign(phone, { isWindowBlocked: true }),
    allowScreenCapture: async () => Object.assign(phone, { isWindowBlocked: false }),
  });
  // With its ending: the browser has a stand-in under the same name.
  const { ToggleAndroidScreenshots } = await import('./screenCapture.ts');
  const tell = listen.mock.calls[0]?.[1] as (state: AppStateStatus) => void;
  function changeFontSize() {
    tell('background');
    phone.isWindowBlocked = false;
    tell('active');
  }

  await ToggleAndroidScreenshots.disable();
  changeFontSize();
  expect(phone.isWindowBlocked).toBe(true);
  await ToggleAndroidScreenshots.enable();
  changeFontSize();
  expect(phone.isWindowBlocked).toBe(false);
});
