import { fireEvent, render, screen } from '@testing-library/react';
import { Keyboard } from 'react-native';
import { IconType } from '../icons/iconTypes';
import { DozaraToast } from '../toasts/DozaraToast';
import { NavigationOptions } from './NavigationOptions';

const navigation = { dispatch: jest.fn() };

test('the menu button clears the keyboard and the toasts away, then opens the drawer', () => {
  const steps: string[] = [];
  jest.spyOn(Keyboard, 'dismiss').mockImplementation(() => steps.push('keyboard'));
  jest.spyOn(DozaraToast, 'closeRead').mockImplementation(() => steps.push('toasts'));
  navigation.dispatch.mockImplementation(({ type }) => steps.push(type));

  render(NavigationOptions('Home')({ navigation }).headerLeft());
  fireEvent.click(screen.getByRole('button', { name: 'Menu' }));

  expect(steps).toEqual(['keyboard', 'toasts', 'OPEN_DRAWER']);
});

test('the title can be found by its name, or is a plain text', () => {
  const { headerTitle } = NavigationOptions('Swaps')({ navigation }) as {
    headerTitle: () => React.ReactElement;
  };
  render(headerTitle());
  expect(screen.getByRole('heading').textContent).toBe('Swaps');

  const plain = NavigationOptions('Swaps', undefined, undefined, false)({ navigation });
  expect(plain).toMatchObject({ title: 'Swaps' });
  expect(plain).not.toHaveProperty('headerTitle');
});

test.each<[string, Parameters<typeof NavigationOptions>, boolean]>([
  ['the default family', ['Home', 'home'], true],
  ['the default family without a name', ['Select Date'], true],
  ['a drawing', ['Calendar', 'calendar-settings', IconType.SvgCalendarSettings], true],
  ['another family without a name', ['Daily', undefined, IconType.MaterialCommunity], false],
  ['a family that drawers never show', ['Settings', 'settings-sharp', IconType.Ionicon], false],
])('drawer icon of %s', (_case, options, isDrawn) => {
  const icon = NavigationOptions(...options)({ navigation }).drawerIcon();
  expect(icon !== null).toBe(isDrawn);
});
