import { fixupWebIconName } from './fixupWebIconName';

test.each([
  ['fa-user-md', 'user-md'],
  ['user-md', 'user-md'],
  ['user-fa-md', 'user-md'],
  ['fa-fa-user', 'fa-user'],
])('the icon %s is known here as %s', (webName, name) => {
  expect(fixupWebIconName(webName)).toBe(name);
});
