import { fireEvent, render, screen } from '@testing-library/react';
import { PromiseStateType } from 'app/foundation/sharedTypes';
import type { ComponentProps } from 'react';
import { Text } from 'react-native';
import { CloseableBanner } from '../notices/CloseableBanner';
import { PromiseStateView } from './PromiseStateView';
import { Splash } from './Splash';
import { isLogoInPlace, SplashLogo } from './SplashLogo';

const { Inactive, Pending, Fulfilled, Rejected } = PromiseStateType;

test.each<[string, ComponentProps<typeof PromiseStateView>, string]>([
  ['no state', {}, 'spinner'],
  ['inactive', { promiseState: Inactive }, 'spinner'],
  ['pending', { promiseState: Pending }, 'spinner'],
  ['loaded again', { promiseState: Pending, preventSpinnerEnabled: true }, 'The list'],
  [
    'pending, shown as nothing',
    { promiseState: Pending, pending: null, preventSpinnerEnabled: true },
    '',
  ],
  ['fulfilled', { promiseState: Fulfilled }, 'The list'],
  ['rejected', { promiseState: Rejected }, 'An error has occurred.'],
  [
    'rejected, with words of its own',
    { promiseState: Rejected, spinnerColor: 'red', rejected: (color) => <Text>{color}</Text> },
    'red',
  ],
])('a load that is %s', (_case, props, shown) => {
  const { container } = render(
    <PromiseStateView {...props}>
      <Text>The list</Text>
    </PromiseStateView>,
  );
  const spinner = screen.queryByRole('progressbar', { name: 'Loading' });
  expect(spinner ? 'spinner' : container.textContent).toBe(shown);
});

test('a banner is gone with its cause, and its text is a button only where it leads somewhere', () => {
  const presses: string[] = [];
  const draw = (shouldDisplay: boolean, onPress?: () => void) => (
    <CloseableBanner
      onDismiss={() => presses.push('close')}
      onPress={onPress}
      shouldDisplay={shouldDisplay}
      text="Period Open"
    />
  );
  const { container, rerender } = render(draw(true, () => presses.push('open')));
  for (const button of screen.getAllByRole('button')) fireEvent.click(button);
  expect(presses).toEqual(['open', 'close']);

  rerender(draw(true));
  expect(screen.getAllByRole('button').map((button) => button.ariaLabel)).toEqual(['Close']);
  rerender(draw(false));
  expect(container.childElementCount).toBe(0);
});

test('the splash hides what lies behind it from its first frame', () => {
  const { container } = render(<Splash />);
  const { backgroundColor, opacity } = getComputedStyle(container.firstElementChild as Element);
  expect([backgroundColor, opacity]).toEqual(['rgb(31, 123, 182)', '']);
});

test('from one page of a start to the next, the logo keeps its place', () => {
  const aMinuteLater = Date.now() + 60_000;
  const clock = jest.spyOn(Date, 'now').mockReturnValue(aMinuteLater);
  expect(isLogoInPlace()).toBe(false);
  const { unmount } = render(<SplashLogo />);
  expect(isLogoInPlace()).toBe(true);

  unmount();
  expect(isLogoInPlace()).toBe(true);
  clock.mockReturnValue(aMinuteLater + 1000);
  expect(isLogoInPlace()).toBe(false);
  clock.mockRestore();
});
