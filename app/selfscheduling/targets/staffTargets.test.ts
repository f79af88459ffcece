import type { SelfSchedulingStaffTarget } from '../state';
import { describeTarget, sortStaffTargets } from './staffTargets';

const [CREDITS, HOURS] = [0, 1];
const [MIN, IDEAL, MAX, NONE] = [0, 1, 2, 3];
const [DEFAULT, GREEN, RED] = [0, 1, 2];

interface Case {
  value?: string;
  of?: number;
  most?: number;
  type?: number;
  shown?: number;
  /** What the rules are about, and their colours below and above the target. */
  rules?: [kind: number, below: number, above: number];
}

function target({ value, of = 40, most = 60, type = HOURS, shown = MAX, rules }: Case) {
  const [kind = shown, below = DEFAULT, above = DEFAULT] = rules ?? [];
  return {
    type,
    staffTarget: {
      actualValue: value,
      mobileTarget: of,
      maxTarget: most,
      displayMobileDisplayValueType: shown,
    },
    aboveTargetConditionalFormatValueType: NONE,
    belowTargetConditionalFormatValueType: kind,
    aboveTargetConditionalFormatStyleType: above,
    belowTargetConditionalFormatStyleType: below,
  } as SelfSchedulingStaffTarget;
}

test.each<[string, Case, string]>([
  [
    'below',
    { value: '37.5', most: 40, rules: [MAX, RED, GREEN] },
    '37.50 of 40, Max Hours, danger',
  ],
  ['above', { value: '41', rules: [MAX, RED, GREEN] }, '41 of 40, Hours, success'],
  ['reached', { value: '40.0', rules: [MAX, RED, RED] }, '40.00 of 40, Hours, primary'],
  ['rules of another kind', { value: '1', rules: [IDEAL, RED, RED] }, '1 of 40, Hours, primary'],
  ['no colours', { value: '1', shown: MIN }, '1 of 40, Hours, primary'],
  ['no target', { value: '2.125', shown: NONE, type: CREDITS }, '2.13, Credits, primary'],
  ['an unknown type', { value: '3', most: 40, type: 9 }, '3 of 40, undefined, primary'],
  ['nothing yet', { rules: [MAX, RED, GREEN] }, '0 of 40, Hours, danger'],
  ['no number', { value: 'n.a.', rules: [MAX, RED, RED] }, 'n.a. of 40, Hours, primary'],
])('%s', (_name, one, expected) => {
  const { value, goal, kind, color } = describeTarget(target(one));
  expect(`${value}${goal}, ${kind}, ${color}`).toBe(expected);
});

test('targets with several ranges come first, then they go by name and dates', () => {
  const row = (key: string, name: string, startDate = '2026-03-01', endDate = '2026-03-31') =>
    ({ key, name, startDate, endDate }) as SelfSchedulingStaffTarget;
  const sorted = [
    row('a', 'a'),
    row('z', 'Z', '2026-03-16'),
    row('b', 'B'),
    row('z', 'Z', '2026-03-01', '2026-03-15'),
    row('c', 'a', '2026-02-01'),
  ];
  expect(
    sortStaffTargets(sorted).map(({ name, startDate }) => `${name} ${startDate.slice(5)}`),
  ).toEqual(['Z 03-01', 'Z 03-16', 'B 03-01', 'a 02-01', 'a 03-01']);
});
