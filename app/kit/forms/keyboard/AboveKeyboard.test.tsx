import { act, render, screen } from '@testing-library/react';
import { Keyboard, type KeyboardEvent } from 'react-native';
import { AboveKeyboard } from './AboveKeyboard';

test.each([
  [500, 250],
  [900, 0],
])(
  'with the keyboard from %s on, %s points of a page from 100 to 750 are left out',
  (screenY, room) => {
    jest.useFakeTimers();
    const listeners = new Map<string, (event: KeyboardEvent) => void>();
    jest.spyOn(Keyboard, 'addListener').mockImplementation((name, listener) => {
      listeners.set(name, listener);
      return { remove: () => listeners.delete(name) } as ReturnType<typeof Keyboard.addListener>;
    });
    const tell = (name: string, event: object = {}) =>
      act(() => {
        listeners.get(name)?.(event as KeyboardEvent);
        jest.runAllTimers();
      });
    const { unmount } = render(<AboveKeyboard testID="page" />);
    const page = screen.getByTestId('page');
    page.getBoundingClientRect = () => new DOMRect(0, 100, 390, 650);

    tell('keyboardDidShow', { endCoordinates: { screenY } });
    expect(page.style.paddingBottom).toBe(`${room}px`);
    tell('keyboardDidHide');
    expect(page.style.paddingBottom).toBe('0px');
    unmount();
    expect(listeners.size).toBe(0);
    jest.useRealTimers();
  },
);
