import { fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';
import type { GestureResponderEvent } from 'react-native';
import { BasicButton } from '../buttons/BasicButton';
import { isMeantFor } from './meantTap';

type Tap = { on: string; at: number; x?: number; y?: number };

/** How a tap is told. */
const TOLD_BY: Record<string, (tap: Tap) => object> = {
  'a phone': ({ at, x = 100, y = 100 }) => ({ nativeEvent: { pageX: x, pageY: y, timestamp: at } }),
  'a browser': ({ at, x = 100, y = 100 }) => ({
    nativeEvent: { pageX: x, pageY: y },
    timeStamp: at,
  }),
};

let start = 0;

describe.each(Object.entries(TOLD_BY))('told by %s,', (_name, tell) => {
  test.each<[string, Tap[], boolean[]]>([
    ['what has come under the finger since gets no tap', [{ on: 'another', at: 200 }], [false]],
    ['nor by a finger that trembles', [{ on: 'another', at: 200, x: 112, y: 90 }], [false]],
    [
      'nor by one that taps more than twice',
      [250, 500, 900].map((at) => ({ on: 'another', at })),
      [false, false, true],
    ],
    [
      'what was pressed gets them all',
      [80, 160, 240].map((at) => ({ on: 'it', at })),
      [true, true, true],
    ],
    ['several are ticked quickly', [{ on: 'another', at: 80, y: 144 }], [true]],
  ])('%s', (_what, taps, meant) => {
    start += 10_000;
    const press = (tap: Tap) =>
      isMeantFor([tap.on], tell({ ...tap, at: start + tap.at }) as GestureResponderEvent);
    expect([{ on: 'it', at: 0 }, ...taps].map(press)).toEqual([true, ...meant]);
  });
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
