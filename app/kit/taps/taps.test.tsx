import { fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';
import type { GestureResponderEvent } from 'react-native';
import { BasicButton } from '../buttons/BasicButton';
import { isMeantFor } from './meantTap';
import { Pressable } from './Pressable';

type Tap = { on: string; after: number; x?: number; y?: number };

beforeAll(() => void jest.useFakeTimers());
beforeEach(() => jest.advanceTimersByTime(1000));

const tap = ({ on, after, x = 100, y = 100 }: Tap) => {
  jest.advanceTimersByTime(after);
  return isMeantFor([on], { nativeEvent: { pageX: x, pageY: y } } as GestureResponderEvent);
};

test.each<[string, Tap[], boolean[]]>([
  ['what has come under the finger since gets no tap', [{ on: 'other', after: 200 }], [false]],
  ['nor by a finger that trembles', [{ on: 'other', after: 200, x: 112, y: 90 }], [false]],
  [
    'nor by one that taps more than twice',
    [250, 250, 400].map((after) => ({ on: 'other', after })),
    [false, false, true],
  ],
  ['what was pressed gets them all', [80, 80].map((after) => ({ on: 'it', after })), [true, true]],
  ['neighbours are ticked quickly', [{ on: 'other', after: 80, y: 144 }], [true]],
])('%s', (_what, taps, meant) => {
  expect([{ on: 'it', after: 0 }, ...taps].map(tap)).toEqual([true, ...meant]);
});

test('a busy phone takes the second tap only once the first has changed the page', () => {
  const now = jest.spyOn(performance, 'now').mockReturnValue(10_000);
  tap({ on: 'it', after: 0 });
  now.mockReturnValue(10_900);
  jest.runOnlyPendingTimers();
  now.mockReturnValue(11_000);
  expect(tap({ on: 'other', after: 0 })).toBe(false);
  now.mockRestore();
});

function Toggle() {
  const [isOn, setIsOn] = useState(false);
  return <BasicButton onPress={() => setIsOn(!isOn)} title={isOn ? 'Clear All' : 'Select All'} />;
}

test.each([
  ['a double tap takes nothing back', { clientX: 50, clientY: 50 }, 'Clear All'],
  ['keys and screen readers point nowhere, and always mean it', {}, 'Select All'],
])('%s', (_what, place, title) => {
  render(<Toggle />);
  fireEvent.click(screen.getByRole('button'), place);
  fireEvent.click(screen.getByRole('button'), place);
  expect(screen.getByRole('button').textContent).toBe(title);
});

test.each(['tab', 'menuitem', 'checkbox'] as const)('Enter presses a %s', (role) => {
  const onPress = jest.fn();
  render(<Pressable aria-label="Requests" onPress={onPress} role={role} />);
  fireEvent.keyDown(screen.getByRole(role), { key: 'Enter' });
  fireEvent.keyUp(screen.getByRole(role), { key: 'Enter' });
  expect(onPress).toHaveBeenCalledTimes(1);
});
