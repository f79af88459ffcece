import { searchChoices } from './ChoiceRow';

const choice = (abbreviation: string | null, name: string) =>
  ({ key: name, abbreviation, name, testId: name }) as Parameters<typeof searchChoices>[0][0];

test.each([
  ['BROS', ['Ben Rossi', 'Bianca Rossi']],
  ['maya', ['Maya Brooks']],
  ['  ', ['Ben Rossi', 'Bianca Rossi', 'Maya Brooks', 'Open Shift']],
  ['shift', ['Open Shift']],
])('"%s" is searched for in abbreviations and names, also where one is missing', (text, found) => {
  const choices = [
    choice('BROS', 'Ben Rossi'),
    choice('BROS', 'Bianca Rossi'),
    choice('MBRO', 'Maya Brooks'),
    choice(null, 'Open Shift'),
  ];
  expect(searchChoices(choices, text).map(({ name }) => name)).toEqual(found);
});
