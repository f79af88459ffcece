import { act, fireEvent, render, screen } from '@testing-library/react';
import { EventEmitter } from 'eventemitter3';
import { KeyboardToolbar } from './KeyboardToolbar.ios';

const press = (name: string) => fireEvent.click(screen.getByRole('button', { name }));

test('the arrows go on from the input touched last, and wait for another kind of keyboard', () => {
  jest.useFakeTimers();
  const emitter = new EventEmitter();
  const visited: string[] = [];
  const input = (name: string) => ({ focus: () => visited.push(name) });
  // The first row of the form has no input.
  const current = [undefined, input('number'), input('name'), input('note')];
  const bar = (
    <KeyboardToolbar
      emitter={emitter}
      emitterEvent="TOUCHED"
      inputRefs={{ current }}
      inputViewID="bar"
      numericInputIndexes={new Set([1])}
    />
  );
  render(bar);

  act(() => void emitter.emit('TOUCHED', 1));
  expect(screen.getByRole('button', { name: 'Previous field' }).ariaDisabled).toBe('true');
  press('Next field');
  expect(visited).toEqual(['number']);
  act(() => jest.advanceTimersByTime(600));
  press('Next field');
  press('Previous field');
  expect(visited).toEqual(['number', 'name', 'note', 'name']);
  jest.useRealTimers();
});

test('the first input of a form has its arrows from the start', () => {
  const current: (HTMLInputElement | null)[] = [];
  const register = (position: number) => (input: HTMLInputElement | null) => {
    current[position] = input;
  };
  render(
    <>
      <KeyboardToolbar inputRefs={{ current }} inputViewID="bar" />
      <input ref={register(0)} />
      <input ref={register(1)} />
    </>,
  );

  expect(screen.getByRole('button', { name: 'Previous field' }).ariaDisabled).toBe('true');
  press('Next field');
  expect(document.activeElement).toBe(current[1]);
});
