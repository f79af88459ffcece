import { act, fireEvent, render, screen } from '@testing-library/react';
import { useBackPress } from 'app/platform/device/useBackPress';
import { createRef, useEffect } from 'react';
import { TextInput } from 'react-native';
import {
  DozaraText,
  type ModalBodyProps,
  ModalContainer,
  type ModalContainerHandle,
  ModalManager,
} from '../..';

function Body({ name }: ModalBodyProps & { name: string }) {
  return <DozaraText>{`Modal ${name}`}</DozaraText>;
}

function present(name: string, options = {}) {
  const instance = ModalManager.buildInstance();
  return ModalManager.present(instance, { BodyComponent: Body, bodyProps: { name }, ...options });
}

function Page({ onLeave }: { onLeave: () => void }) {
  useBackPress(true, onLeave, { isPage: true });
  return null;
}

const shownModals = () => screen.queryAllByText(/^Modal/).map((modal) => modal.textContent);

test('draws modals in their order and removes only the one that is settled', async () => {
  render(<ModalContainer isGlobal />);
  const [, second] = await act(async () => ['A', 'B', 'C'].map((name) => present(name)));
  expect(shownModals()).toEqual(['Modal A', 'Modal B', 'Modal C']);

  await act(async () => second?.dismiss());
  expect(shownModals()).toEqual(['Modal A', 'Modal C']);
});

test('asks only the topmost modal about the back button', async () => {
  const asked: string[] = [];
  const leavePage = jest.fn();
  render(<ModalContainer isGlobal children={<Page onLeave={leavePage} />} />);
  const ask = (name: string) => present(name, { onBackButtonPress: () => asked.push(name) });
  const top = await act(async () => [ask('A'), ask('B')][1]);

  fireEvent.keyDown(document.body, { key: 'Escape' });
  await act(async () => top?.dismiss());
  fireEvent.popState(window);
  expect(asked).toEqual(['B', 'A']);
  expect(leavePage).not.toHaveBeenCalled();
});

test('Escape closes what lies over a page, and never the page', () => {
  const leavePage = jest.fn();
  render(<Page onLeave={leavePage} />);
  fireEvent.keyDown(document.body, { key: 'Escape' });
  expect(leavePage).not.toHaveBeenCalled();
  fireEvent.popState(window);
  expect(leavePage).toHaveBeenCalledTimes(1);
});

test('a banner leaves the back button to the page', async () => {
  const leavePage = jest.fn();
  render(<ModalContainer isGlobal children={<Page onLeave={leavePage} />} />);
  await act(async () => present('A', { showBackdrop: false }));
  fireEvent.popState(window);
  expect(leavePage).toHaveBeenCalledTimes(1);
});

test('removes a modal that was settled before it was drawn', async () => {
  render(<ModalContainer isGlobal />);
  await act(async () => present('A').dismiss());
  expect(shownModals()).toEqual([]);
});

test('shows what a screen presents as it mounts', async () => {
  function Screen() {
    useEffect(() => void present('A'), []);
    return null;
  }
  await act(async () => void render(<ModalContainer isGlobal children={<Screen />} />));
  expect(shownModals()).toEqual(['Modal A']);
});

test('a container of a screen takes only its own modals, and settles them when it goes', async () => {
  const container = createRef<ModalContainerHandle>();
  render(<ModalContainer isGlobal />);
  const { unmount } = render(<ModalContainer ref={container} />);
  const instance = ModalManager.buildInstance(container.current);
  const settled = jest.fn();
  instance.promise.catch(settled);
  await act(
    async () =>
      void ModalManager.present(instance, { BodyComponent: Body, bodyProps: { name: 'A' } }),
  );
  expect(shownModals()).toEqual(['Modal A']);

  await act(async () => unmount());
  expect(settled).toHaveBeenCalledWith(undefined);
});

test('keeps the focus inside, and gives it back to where the typing was', async () => {
  render(
    <ModalContainer isGlobal>
      <TextInput accessibilityLabel="Search" />
    </ModalContainer>,
  );
  const search = screen.getByLabelText('Search');
  search.focus();

  const [first, second] = await act(async () => [present('A'), present('B')]);
  expect(document.activeElement).not.toBe(search);
  await act(async () => first?.dismiss());
  await act(async () => second?.dismiss());
  expect(document.activeElement).toBe(search);
});

test('refuses a modal without a body', () => {
  const options = {} as Parameters<typeof ModalManager.present>[1];
  expect(() => ModalManager.present(ModalManager.buildInstance(), options)).toThrow(
    'Missing BodyComponent option when presenting modal.',
  );
});
