import { fireEvent, render, screen } from '@testing-library/react';
import type { ReactElement } from 'react';
import { contrast } from '../theme/testContrast';
import { appTheme, type PaletteName } from '../theme/theme';
import { BasicButton } from './BasicButton';
import { ButtonPrimary } from './ButtonPrimary';
import { type ButtonVariant, buttonLook } from './buttonVariants';
import { DozaraButton } from './DozaraButton';
import { relativeIconSize } from './DozaraFab';
import { StandardActionButton } from './StandardActionButton';
import { TouchButton } from './TouchButton';

const onPress = jest.fn();

beforeEach(() => onPress.mockClear());

test.each<[string, ReactElement, number]>([
  ['BasicButton', <BasicButton key="" onPress={onPress} title="Go" />, 1],
  ['BasicButton without an action', <BasicButton key="" title="Go" />, 0],
  ['BasicButton, disabled', <BasicButton disabled key="" onPress={onPress} title="Go" />, 0],
  [
    'BasicButton, loading',
    <BasicButton key="" onPress={onPress} showLoadingSpinner title="Go" />,
    0,
  ],
  ['StandardActionButton', <StandardActionButton key="" onPress={onPress} title="Go" />, 1],
  [
    'StandardActionButton, disabled',
    <StandardActionButton disabled key="" onPress={onPress} title="Go" />,
    0,
  ],
  [
    'StandardActionButton, loading',
    <StandardActionButton isLoading key="" onPress={onPress} title="Go" />,
    0,
  ],
  ['DozaraButton, disabled', <DozaraButton isDisabled key="" onPress={onPress} title="Go" />, 0],
  [
    'TouchButton, not enabled',
    <TouchButton accessibilityLabel="Go" enabled={false} key="" onPress={onPress} />,
    0,
  ],
])('a press of %s', (_name, button, calls) => {
  render(button);
  fireEvent.click(screen.getByRole('button', { name: /Go/ }));
  expect(onPress).toHaveBeenCalledTimes(calls);
});

test('whatever can’t be pressed looks the same, and what is being sent can be read', () => {
  render(
    <>
      <BasicButton backgroundColor="green" showLoadingSpinner title="Approve" />
      <BasicButton backgroundColor="red" disabled title="Reject" />
      <StandardActionButton colorScheme="success" isLoading title="Submit" />
      <StandardActionButton disabled title="Cancel" variant="outline" />
    </>,
  );
  const buttons = screen.getAllByRole('button');
  expect(buttons.map(({ textContent }) => textContent)).toEqual([
    'Approve',
    'Reject',
    'Submit',
    'Cancel',
  ]);
  const colors = buttons.map((button) => getComputedStyle(button).backgroundColor);
  expect(new Set(colors).size).toBe(1);
});

test('nervous tapping on a list button acts once; dropped presses prolong the wait', () => {
  jest.useFakeTimers();
  render(<ButtonPrimary badge={0} onPress={onPress} text="Westlake" />);
  const actedAfter = [0, 400, 900, 1000].map((pause) => {
    jest.advanceTimersByTime(pause);
    fireEvent.click(screen.getByRole('button', { name: 'Westlake' }));
    return onPress.mock.calls.length;
  });
  expect(actedAfter).toEqual([1, 1, 1, 2]);
  jest.useRealTimers();
});

const allSchemes: PaletteName[] = [
  'primary',
  'secondary',
  'success',
  'danger',
  'warning',
  'info',
  'muted',
  'dark',
  'pink',
  'purple',
  'yellow',
];

test.each<[ButtonVariant, PaletteName[]]>([
  ['solid', allSchemes],
  ['outline', allSchemes],
  ['ghost', allSchemes],
  ['formControl', allSchemes],
  ['formControlSolid', allSchemes.filter((scheme) => scheme !== 'dark')],
])('the letters of a %s button can be read', (variant, schemes) => {
  const unreadable = schemes.filter((scheme) => {
    const { text, background = appTheme.colors.white } = buttonLook(variant, scheme);
    return contrast(text, background) < 4.5;
  });
  expect(unreadable).toEqual([]);
});

test('a floating button knows the icon size for its own sizes only', () => {
  expect([relativeIconSize(), relativeIconSize('sm'), relativeIconSize('md')]).toEqual([
    '4rem',
    '3rem',
    '4rem',
  ]);
  expect(() => relativeIconSize('lg' as never)).toThrow(
    'Could not get relative icon size for button size lg',
  );
});
