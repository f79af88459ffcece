import { NavigationContext } from '@react-navigation/native';
import { act, render, screen } from '@testing-library/react';
import type { ComponentProps } from 'react';
import { Bar, DozaraToast, ModalContainer, Toast } from '..';

const PLACES: Record<string, DOMRect> = {
  header: new DOMRect(0, 0, 390, 70),
  tabs: new DOMRect(0, 750, 390, 50),
  buttons: new DOMRect(0, 690, 390, 60),
};
const SCREEN = new DOMRect(0, 0, 390, 800);
const MESSAGE = new DOMRect(0, 0, 390, 52);

/** A page that can be covered by another one. */
function createPage() {
  const listeners = new Set<() => void>();
  const page = { isInFront: true };
  const navigation = {
    isFocused: () => page.isInFront,
    addListener(_event: string, listener: () => void) {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
  } as unknown as ComponentProps<typeof NavigationContext>['value'];
  function setInFront(isInFront: boolean) {
    page.isInFront = isInFront;
    for (const listener of listeners) listener();
  }
  return { navigation, setInFront };
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(HTMLElement.prototype, 'getBoundingClientRect').mockImplementation(function measure(
    this: HTMLElement,
  ) {
    const isScreen = this.querySelector('[data-testid=tabs]') !== null;
    return PLACES[this.dataset.testid ?? ''] ?? (isScreen ? SCREEN : MESSAGE);
  });
});
afterEach(async () => {
  await act(async () => DozaraToast.closeAll());
  jest.restoreAllMocks();
  jest.useRealTimers();
});

test('a message follows the bars of the page in front, and stands on the banner below it', async () => {
  const { navigation, setInFront } = createPage();
  const app = (hasButtons: boolean) => (
    <ModalContainer isGlobal>
      <Bar testID="tabs" />
      <NavigationContext value={navigation}>
        {hasButtons && <Bar testID="buttons" />}
      </NavigationContext>
    </ModalContainer>
  );
  const { rerender } = render(app(false));
  /** How far from the end of the screen the message stands, after something has happened. */
  async function after(event: () => unknown) {
    await act(async () => void event());
    const place = screen.getByRole('alert').closest<HTMLElement>('[style*=bottom]');
    return place?.style.bottom;
  }

  expect([
    await after(() => DozaraToast.show({ title: 'Not sent', duration: null })),
    await after(() => rerender(app(true))),
    await after(() => setInFront(false)),
    await after(() => setInFront(true)),
    await after(() => Toast.present(['1 Archived'])),
    await after(() => rerender(app(false))),
    await after(() => Toast.completeAll()),
  ]).toEqual(['50px', '110px', '50px', '110px', '162px', '102px', '50px']);
});

test('where the newest stands at the end of the page, messages stand below its header', async () => {
  render(
    <ModalContainer isGlobal>
      <Bar testID="header" />
      <Bar isBelowNewest testID="tabs" />
    </ModalContainer>,
  );
  await act(async () => void DozaraToast.show({ title: 'Not sent' }));
  const place = screen.getByRole('alert').closest<HTMLElement>('[style*=top]');
  expect(place?.style).toMatchObject({ top: '70px', bottom: '' });
});
