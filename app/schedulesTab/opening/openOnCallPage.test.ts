import { type AppStore, configureStore } from 'app/root/store';
import { setBlockScreenState } from 'app/session/auth';
import { navigate } from 'app/session/navigation';
import { answerCalls, json } from 'app/session/testSupport';
import { openOnCallPage } from './openOnCallPage';

const PAGE = 'https://on.call/page';
const AT_SITE = 'https://site.test/api/mobilehandoff?relayStateKey=';

/** The window that the press opens, and where it was sent since. */
let opened = { closed: false, location: { href: '' }, close: jest.fn() };
beforeEach(() => {
  opened = { closed: false, location: { href: '' }, close: jest.fn() };
  jest
    .spyOn(window, 'open')
    .mockClear()
    .mockReturnValue(opened as unknown as Window);
});

/** Nothing: the window is gone again. */
function addressOfPage() {
  expect(window.open).toHaveBeenCalledTimes(1);
  expect(opened.close).toHaveBeenCalledTimes(opened.location.href ? 0 : 1);
  return opened.location.href || undefined;
}

const code = (secureCode: string) => () => json({ secureCode });

test.each([
  ['with its code encoded', PAGE, code('a+b/c=='), `${AT_SITE}a%2Bb%2Fc%3D%3D`],
  ['with a code that came encoded', PAGE, code('a%2Bb'), `${AT_SITE}a%2Bb`],
  ['not without a code', PAGE, () => json({}), undefined],
  ['not after a failure', PAGE, () => json({}, 500), undefined],
  ['where nobody can read the code on its way', 'http://on.call/page', code('a'), `${AT_SITE}a`],
  ['not from an address of no site', 'on.call/page', code('a'), undefined],
])('an on-call page opens %s', async (_, publicUrl, answer, address) => {
  const network = answerCalls({ 'POST /OnCall/StartAuthenticationHandoff': answer });
  const { store } = configureStore();
  expect(await store.dispatch(openOnCallPage(publicUrl))).toBe(address !== undefined);
  expect(addressOfPage()).toBe(address);

  const asked = network.calls.map(({ url }) => url.searchParams.get('RedirectUri'));
  expect(asked).toEqual(publicUrl.startsWith('http') ? [PAGE] : []);
});

let isLatest = true;

test.each<[string, (store: AppStore) => unknown]>([
  ['over another screen', (store) => store.dispatch(navigate('HomeHome'))],
  ['over the lock', (store) => store.dispatch(setBlockScreenState(true))],
  ['in place of another that was pressed since', () => (isLatest = false)],
])('an on-call page that comes late doesn’t open %s', async (_, happens) => {
  const { store } = configureStore();
  isLatest = true;
  answerCalls({
    async 'POST /OnCall/StartAuthenticationHandoff'() {
      await happens(store);
      return json({ secureCode: 'late' });
    },
  });
  expect(await store.dispatch(openOnCallPage(PAGE, () => isLatest))).toBe(false);
  expect(addressOfPage()).toBeUndefined();
});
