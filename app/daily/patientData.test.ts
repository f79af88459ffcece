import { keepInPlace, protectPatientData } from './patientData';

const [on, off, yes, no] = [true, false, true, false];

test.each([
  // The switch, enhanced security, revealed: how it's drawn, and whether either kind of case comes with it.
  [off, no, yes, 'shown', true, false],
  [off, yes, no, 'shown', true, false],
  [off, yes, yes, 'shown', true, true],
  [on, no, yes, 'withheld', false, false],
  [on, yes, no, 'locked', false, false],
  [on, yes, yes, 'shown', true, true],
] as const)(
  'with the switch %s, enhanced security %s and revealed %s it is %s',
  (isOn, isEnhancedSecurity, isRevealed, view, inEncounter, inDailyCase) => {
    const protection = { isEnhancedSecurity, isRevealed };
    expect(
      protectPatientData({ ...protection, isEnhancedMobileSecurityUpdatesEnabled: isOn }),
    ).toEqual({ view, inEncounter, inDailyCase });
  },
);

test.each([
  { name: 'the case that is being revealed', phiEnabled: true, asked: 'a', shown: 'a' },
  { name: 'a case whose data was hidden again', phiEnabled: false, asked: 'a', shown: undefined },
  { name: 'another case', phiEnabled: true, asked: 'b', shown: undefined },
])('what is shown of $name until its answer is there: $shown', ({ phiEnabled, asked, shown }) => {
  const waiting = { data: { key: 'a' }, isError: false, isFetching: true, refetch: () => {} };
  const query = keepInPlace(waiting, phiEnabled, ({ key }) => key === asked);
  expect(query.currentData?.key).toBe(shown);
});
