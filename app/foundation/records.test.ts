import {
  convertCamelCaseObjectToPascalCase,
  convertPascalCaseObjectToCamelCase,
  installListFunctions,
  isDefined,
  isNonEmptyString,
  isNullOrUndefinedOrEmpty,
} from './records';

test.each([
  { value: null, defined: false, absentOrEmpty: true, nonEmpty: false },
  { value: undefined, defined: false, absentOrEmpty: true, nonEmpty: false },
  { value: '', defined: true, absentOrEmpty: true, nonEmpty: false },
  { value: ' ', defined: true, absentOrEmpty: false, nonEmpty: false },
  { value: ' a', defined: true, absentOrEmpty: false, nonEmpty: true },
])('tells absent, empty and blank texts apart: $value', (row) => {
  expect(isDefined(row.value)).toBe(row.defined);
  expect(isNullOrUndefinedOrEmpty(row.value)).toBe(row.absentOrEmpty);
  expect(isNonEmptyString(row.value)).toBe(row.nonEmpty);
});

test('zero and false count as defined', () => {
  expect([0, false].filter(isDefined)).toEqual([0, false]);
});

describe('key case', () => {
  const date = new Date(0);
  const answer = { companyKey: 'A', style: { colorHex: '0' }, tags: [{ tagKey: 1 }], date };

  test.each([
    { depth: 1, Style: { colorHex: '0' }, Tags: [{ tagKey: 1 }] },
    { depth: 2, Style: { ColorHex: '0' }, Tags: { 0: { tagKey: 1 } } },
    { depth: 3, Style: { ColorHex: '0' }, Tags: { 0: { TagKey: 1 } } },
  ])('converts $depth levels deep, lists becoming records', ({ depth, Style, Tags }) => {
    const record = convertCamelCaseObjectToPascalCase(answer, depth);
    expect(record).toEqual({ CompanyKey: 'A', Style, Tags, Date: date });
    expect(answer.style).toEqual({ colorHex: '0' });
  });

  test('converts back, the later of two equal keys winning', () => {
    expect(convertPascalCaseObjectToCamelCase({ Name: 1, name: 2 })).toEqual({ name: 2 });
  });
});

test('every list offers its first and last element, without listing the functions', () => {
  installListFunctions();
  installListFunctions();
  const keys = [];
  for (const key in ['a', 'b']) keys.push(key);
  expect(keys).toEqual(['0', '1']);
  expect([['a', 'b'].first(), ['a', 'b'].last(), [].first(), [].last()]).toEqual([
    'a',
    'b',
    undefined,
    undefined,
  ]);
});
