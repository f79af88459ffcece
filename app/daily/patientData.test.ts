import { protectPatientData } from './patientData';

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
