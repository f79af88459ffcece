import { act, fireEvent, render, screen } from '@testing-library/react';
import {
  AlertLevel,
  audience,
  CommonDismissibleAlert,
  type CompatButton,
  DismissibleAlert,
  ModalContainer,
  ModalManager,
} from '..';

const button = (id: string) => screen.queryByTestId(id);
const press = (id: string) => act(async () => void fireEvent.click(button(id) as HTMLElement));
const type = (text: string) =>
  act(async () => {
    fireEvent.change(screen.getByRole('textbox'), { target: { value: text } });
  });

beforeEach(() => void render(<ModalContainer isGlobal />));

test.each<[string, CompatButton[] | undefined, ok: string | undefined, cancel: string | undefined]>(
  [
    ['none', undefined, 'OK', undefined],
    ['one', [{ text: 'A' }], 'A', undefined],
    ['one of type "cancel"', [{ text: 'A', type: 'cancel' }], undefined, 'A'],
    ['two without types', [{ text: 'A' }, { text: 'B' }], 'B', 'A'],
    ['the second of type "cancel"', [{ text: 'A' }, { text: 'B', type: 'cancel' }], 'A', 'B'],
    ['the first of type "ok"', [{ text: 'A', type: 'ok' }, { text: 'B' }], 'B', 'A'],
  ],
)('buttons: %s', async (_name, buttons, ok, cancel) => {
  await act(async () => void DismissibleAlert.alertCompat('Title', 'Message', buttons));
  expect(button('Alert:Ok')?.textContent).toBe(ok);
  expect(button('Alert:Cancel')?.textContent).toBe(cancel);
});

test.each([{}, { level: AlertLevel.Info }])('a question has the same answers: %j', async (look) => {
  await act(async () => void DismissibleAlert.question('Really?', 'Truly?', look));
  expect(button('Alert:Ok')?.textContent).toBe('OK');
  expect(button('Alert:Cancel')?.textContent).toBe('Cancel');
});

test.each([
  [[{}, {}, {}], 'Only 2 buttons (OK and CANCEL) are supported for DismissibleAlerts at this time'],
  [
    [{ type: 'cancel' }, { type: 'cancel' }],
    'Oops. You can only have one button of a given type. You have multiple buttons with a type of: cancel',
  ],
])('refuses buttons that it cannot place', async (buttons, message) => {
  expect(() => DismissibleAlert.alertCompat('Title', '', buttons)).toThrow(message);
  await expect(DismissibleAlert.prompt('Title', buttons)).rejects.toThrow(message);
  expect(screen.queryByRole('alertdialog')).toBeNull();
});

test.each([
  ['nothing typed', [], 'abc'],
  ['typed', ['x'], 'x'],
  ['typed, then cleared', ['x', ''], ''],
])('a prompt gives what stands in its field: %s', async (_name, texts, answer) => {
  const onPress = jest.fn();
  const buttons = [{ text: 'Cancel' }, { text: 'Save', onPress }];
  await act(async () => void DismissibleAlert.prompt('Note', buttons, {}, { defaultValue: 'abc' }));
  for (const text of texts) await type(text);
  await press('Alert:Ok');
  expect(onPress).toHaveBeenCalledWith(answer);
});

test('an alert that needs a text allows OK only while there is one', async () => {
  const onPress = jest.fn();
  await act(async () =>
    CommonDismissibleAlert.showAlert(
      'Why?',
      '',
      AlertLevel.Info,
      { onPress },
      null,
      true,
      false,
      true,
      250,
    ),
  );
  const isEnabled = () => !button('Alert:Ok')?.hasAttribute('disabled');
  expect(isEnabled()).toBe(false);
  await type('x');
  expect(isEnabled()).toBe(true);
  await type('');
  expect(isEnabled()).toBe(false);
  await type('Flat tyre');
  await press('Alert:Ok');
  expect(onPress).toHaveBeenCalledWith('Flat tyre');
});

test.each([
  [AlertLevel.Info, false],
  [AlertLevel.Warning, true],
  [AlertLevel.Danger, true],
])('level %s shows Cancel of itself: %s', async (level, isShown) => {
  await act(async () => CommonDismissibleAlert.showAlert('Title', '', level));
  expect(Boolean(button('Alert:Cancel'))).toBe(isShown);
});

test.each([
  () => CommonDismissibleAlert.showAlert('Title', '', AlertLevel.Danger, undefined, null),
  () => void DismissibleAlert.alert('Title', '', { level: AlertLevel.Danger, showCancel: false }),
])('a message with nothing to choose has no Cancel', async (open) => {
  await act(async () => open());
  expect(button('Alert:Ok')).toBeTruthy();
  expect(button('Alert:Cancel')).toBeFalsy();
});

test('only OK closes an alert that is not cancelable', async () => {
  await act(async () => void DismissibleAlert.alert('Update', '', { cancelable: false }));
  await act(async () => void fireEvent.keyDown(document.body, { key: 'Escape' }));
  await act(async () => void fireEvent.click(screen.getByTestId('Modal:Backdrop')));
  expect(screen.getByRole('alertdialog')).toBeTruthy();
  await press('Alert:Ok');
  expect(screen.queryByRole('alertdialog')).toBeNull();
});

test('an answer whose action fails is not taken for the other answer', async () => {
  const instance = ModalManager.buildInstance<string>();
  jest.spyOn(ModalManager, 'buildInstance').mockReturnValueOnce(instance);
  const handlers = jest.spyOn(instance.promise, 'then');
  const failure = new Error('No network');
  const cancel = { onPress: jest.fn() };
  await act(async () =>
    CommonDismissibleAlert.showAlert(
      'Title',
      '',
      AlertLevel.Danger,
      { onPress: () => Promise.reject(failure) },
      cancel,
    ),
  );

  // Nobody handles it in the app: that is how a failure reaches the error reporting.
  const reported = expect(handlers.mock.results[0]?.value).rejects.toBe(failure);
  await press('Alert:Ok');
  await reported;
  expect(cancel.onPress).not.toHaveBeenCalled();
});

test.each([
  ['a question', {}, false],
  ['what is only told', { showCancel: false }, true],
  ['a question to anybody', { isForAnybody: true }, true],
])('once somebody has signed out: %s', async (_name, look, isShown) => {
  const asked = await act(async () => [DismissibleAlert.ask('Before', '', look)]);
  const ended = isShown
    ? expect(asked[0]).resolves.toBe('closed')
    : expect(asked[0]).rejects.toMatchObject({ response: { isUnwanted: true } });
  await act(async () => audience.leave());
  await ended;
  await act(async () => void DismissibleAlert.ask('After', '', look).catch(() => {}));
  expect(screen.queryByText('After') !== null).toBe(isShown);
  audience.enter();
});
