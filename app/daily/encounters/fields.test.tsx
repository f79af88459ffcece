import { render, screen } from '@testing-library/react';
import { PhiConfiguredFields } from './PhiConfiguredFields';
import { StaffCompatibilityList } from './StaffCompatibilityList';

const PHONE_NUMBER = 15;
const FIELDS = [
  { Name: 'Front Desk', Value: '555-0100', EncounterFieldTypeKey: PHONE_NUMBER },
  { Name: 'Family', Value: '555-0199', EncounterFieldTypeKey: PHONE_NUMBER, IsPhi: true },
];

test.each([
  ['shown', ['Call 555-0100', 'Call 555-0199']],
  ['locked', ['Call 555-0100', 'Family******']],
  ['withheld', ['Call 555-0100', 'Family******']],
] as const)(
  'patient data that is %s: what can be read, and what a press does',
  (view, expected) => {
    render(<PhiConfiguredFields fields={FIELDS} view={view} />);
    const buttons = screen.getAllByRole('button');
    expect(buttons.map((one) => one.getAttribute('aria-label') ?? one.textContent)).toEqual(
      expected,
    );
  },
);

const rule = (key: string, more: object = {}) => ({
  StaffCompatibilityRuleKey: key,
  StaffCompatibilityType: 0,
  WhenClause: { Label: 'Room', Value: key },
  ...more,
});

test.each([
  ['only "When"', [rule('OR 1')], 'WhenRoomOR 1', ['First preference']],
  [
    '"And" in every row once a rule has one',
    [
      rule('OR 1', { AndClause: { Label: 'Nurse', Value: 'Ann' } }),
      rule('OR 2', { StaffCompatibilityType: 4 }),
    ],
    'WhenAndRoomOR 1NurseAnnRoomOR 2',
    ['First preference'],
  ],
  [
    'notes that say something',
    [rule('OR 1', { Notes: '', StaffCompatibilityType: 3 }), rule('OR 2', { Notes: 'Rarely' })],
    'WhenNotesRoomOR 1RoomOR 2Rarely',
    ['Incompatible', 'First preference'],
  ],
])('compatibility has %s', (_name, rules, text, icons) => {
  const { container } = render(<StaffCompatibilityList compatibilityRules={rules} />);
  expect(container.textContent).toBe(`Staff Compatibility${text}`);
  expect(screen.queryAllByRole('img').map((one) => one.getAttribute('aria-label'))).toEqual(icons);
});
