import { act, fireEvent, render, screen } from '@testing-library/react';
import { AccessibilityInfo, Animated } from 'react-native';
import { AlertLevel, CommonDismissibleAlert, DismissibleAlert, ModalContainer, Toast } from '../..';

type Step = keyof typeof steps;

let outcomes: string[];
let unmount: () => void;
const note = (outcome: string) => ({ onPress: () => outcomes.push(outcome) });

const steps = {
  ok: () => touch(screen.queryAllByTestId('Alert:Ok')),
  cancel: () => touch(screen.queryAllByTestId('Alert:Cancel')),
  undo: () => touch(screen.queryAllByRole('button', { name: 'UNDO' })),
  close: () => touch(screen.queryAllByRole('button', { name: 'Close' })),
  'its time': () => jest.advanceTimersByTime(5000),
  back: () => fireEvent.keyDown(document.body, { key: 'Escape' }),
  backdrop: () => touch(screen.queryAllByTestId('Modal:Backdrop')),
  background: () => setVisibility('hidden'),
  unmount: () => unmount(),
  'a second alert': () => DismissibleAlert.alert('Second', '', { showCancel: false }),
};

/** How each kind of modal is opened, and what each way of ending it must tell the caller. */
const kinds: Record<string, { open: () => unknown; ends: Partial<Record<Step, string>> }> = {
  alert: {
    open: () => DismissibleAlert.alertCompat('First', '', [note('cancelled'), note('confirmed')]),
    ends: alertEnds(),
  },
  prompt: {
    open: () => DismissibleAlert.prompt('First', [note('cancelled'), note('confirmed')]),
    ends: alertEnds(),
  },
  'common alert': {
    open: () =>
      CommonDismissibleAlert.showAlert(
        'First',
        '',
        AlertLevel.Danger,
        note('confirmed'),
        note('cancelled'),
      ),
    ends: alertEnds(),
  },
  banner: {
    open: () =>
      Toast.present(['First'], {
        actionButtons: [{ text: 'UNDO', ...note('undone') }],
        onComplete: () => outcomes.push('completed'),
      }),
    ends: {
      undo: 'undone',
      close: 'completed',
      'its time': 'completed',
      background: 'completed',
    },
  },
};

const orders = Object.entries(kinds).flatMap(([kind, { ends }]) => {
  const ways = Object.keys(ends) as Step[];
  return ways.flatMap((first) => [
    ...ways.filter(() => first !== 'unmount').map((second) => [kind, first, second] as const),
    // The back button belongs to the alert on top.
    ...(first === 'back' ? [] : [[kind, 'a second alert', first] as const]),
  ]);
});

beforeEach(() => {
  jest.useFakeTimers();
  // Modals can still be touched while they hide, and no animation ever reports that it has ended.
  jest.spyOn(AccessibilityInfo, 'isReduceMotionEnabled').mockResolvedValue(false);
  jest.spyOn(Animated, 'timing').mockReturnValue({ start() {}, stop() {}, reset() {} });
  outcomes = [];
  unmount = render(<ModalContainer isGlobal />).unmount;
});

afterEach(() => {
  setVisibility('visible');
  jest.useRealTimers();
});

test.each(orders)('%s: %s, then %s', async (kind, first, second) => {
  const { open, ends } = kinds[kind] as (typeof kinds)[string];
  await act(async () => void open());
  expect(screen.getByText('First')).toBeTruthy();

  await act(async () => {
    steps[first]();
    steps[second]();
  });
  await act(async () => void steps[second]());
  await act(async () => void jest.advanceTimersByTime(10_000));

  expect(outcomes).toEqual([ends[first] ?? ends[second]]);
  expect(screen.queryByText('First')).toBeNull();
});

function alertEnds(): Partial<Record<Step, string>> {
  return {
    ok: 'confirmed',
    cancel: 'cancelled',
    back: 'cancelled',
    backdrop: 'cancelled',
    background: 'cancelled',
    unmount: 'cancelled',
  };
}

/** The one of the modal opened first, if it is still there. */
function touch([element]: HTMLElement[]) {
  if (element) fireEvent.click(element);
}

function setVisibility(state: DocumentVisibilityState) {
  Object.defineProperty(document, 'visibilityState', { value: state, configurable: true });
  document.dispatchEvent(new Event('visibilitychange'));
}
