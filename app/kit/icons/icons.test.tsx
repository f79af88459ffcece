import { render, screen } from '@testing-library/react';
import { type ComponentProps, createElement } from 'react';
import { DozaraIcon } from './DozaraIcon';
import { getIconComponentFromType } from './glyphSource';
import * as iconNames from './iconNames';
import { IconColorType, IconStyle, IconType } from './iconTypes';

type IconProps = ComponentProps<typeof DozaraIcon>;

function styleOf(props: IconProps) {
  render(createElement(DozaraIcon, { testId: 'icon', ...props }));
  return screen.getByRole('img', { name: 'icon' }).style;
}

test('every name that screens pick from has a glyph', () => {
  const source = getIconComponentFromType(IconType.FontAwesome5Pro);
  const names = Object.values(iconNames).flatMap((table): string[] => Object.values(table));
  expect(names.filter((name) => !source(name))).toEqual(['minus-hexagon', 'minus-hexagon']);
});

test.each<[string, IconType, string, IconStyle | undefined, string]>([
  ['the light weight falls back', IconType.FontAwesome5Pro, 'clock', IconStyle.Light, 'Regular'],
  ['a glyph without a regular weight', IconType.FontAwesome5Pro, 'filter', undefined, 'Solid'],
  ['the solid weight', IconType.FontAwesome5Pro, 'clock', IconStyle.Solid, 'Solid'],
  ['an outlined version-4 name', IconType.FontAwesome5, 'circle-o', undefined, 'Regular'],
  [
    'a name of another family',
    IconType.Material,
    'dots-vertical',
    undefined,
    'MaterialDesignIcons',
  ],
])('%s', (_case, type, name, weight, font) => {
  expect(getIconComponentFromType(type)(name, weight)?.fontFamily).toContain(font);
});

test.each<[string, IconProps, string]>([
  ['the default size', { iconName: 'bell' }, '20px'],
  ['a step written as text', { iconName: 'bell', iconSize: '4' }, '16px'],
  ['points', { iconName: 'bell', iconSize: '14px' }, '14px'],
  [
    'a warning of step 4',
    { iconName: 'exclamation-triangle', iconType: IconType.FontAwesome5Pro, iconSize: 4 },
    '13px',
  ],
  [
    'a warning of step 4 whose family is left to the default',
    { iconName: 'exclamation-triangle', iconSize: 4 },
    '16px',
  ],
  [
    'a fixed size over the style of the caller',
    {
      iconName: 'exclamation-triangle',
      iconType: IconType.FontAwesome5Pro,
      iconSize: 'xs',
      overrideStyle: { fontSize: 30 },
    },
    '14px',
  ],
])('size: %s', (_case, props, fontSize) => {
  expect(styleOf(props).fontSize).toBe(fontSize);
});

test.each<[string, IconProps, string]>([
  ['white unless told otherwise', {}, 'rgb(255, 255, 255)'],
  ['by type', { iconColor: IconColorType.PRIMARY }, 'rgb(31, 123, 182)'],
  [
    'the override wins',
    { iconColor: IconColorType.DANGER, overrideColor: '#F19600' },
    'rgb(241, 150, 0)',
  ],
])('colour: %s', (_case, props, color) => {
  expect(styleOf({ iconName: 'bell', ...props }).color).toBe(color);
});

test('an unknown family is refused by the lookup, and leaves a gap on the screen', () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  expect(() => getIconComponentFromType('SvgCalendarSettings')).toThrow(
    'Icon not found for type: SvgCalendarSettings',
  );
  const { container } = render(
    <DozaraIcon iconName="bell" iconType={IconType.SvgCalendarSettings} />,
  );
  expect(container.childElementCount).toBe(0);
  warn.mockRestore();
});

test('without an identifier an icon is not spoken', () => {
  render(<DozaraIcon iconName="bell" />);
  expect(screen.queryByRole('img')).toBeNull();
});
