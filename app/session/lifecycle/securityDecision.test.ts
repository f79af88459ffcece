import { ServerAuthType } from 'app/session/auth';
import { decideSecurity, type SecurityMoment } from './securityDecision';

const WAYS = {
  in: 'letIn',
  out: 'signOut',
  ask: 'EnhancedSecurityInfoEntry',
  choose: 'EnhancedSecurityPicker',
  create: 'CreatePin',
};

const MOMENTS: SecurityMoment[] = ['signIn', 'start', 'resume'];

/** Where a person who needs enhanced security must go: after signing in, at a start, at a return. */
const CASES = `
  whole app locked  UNDECIDED    PIN     sensor     choose  ask     ask
  whole app locked  UNDECIDED    PIN     no sensor  create  ask     ask
  whole app locked  UNDECIDED    no PIN  sensor     choose  choose  choose
  whole app locked  UNDECIDED    no PIN  no sensor  create  create  create
  whole app locked  FINGERPRINT  PIN     sensor     in      ask     ask
  whole app locked  FINGERPRINT  PIN     no sensor  in      out     ask
  whole app locked  FINGERPRINT  no PIN  sensor     in      ask     ask
  whole app locked  FINGERPRINT  no PIN  no sensor  in      out     ask
  whole app locked  PIN          PIN     sensor     in      ask     ask
  whole app locked  PIN          PIN     no sensor  in      ask     ask
  whole app locked  PIN          no PIN  sensor     in      ask     ask
  whole app locked  PIN          no PIN  no sensor  in      ask     ask
  hidden in place   UNDECIDED    PIN     sensor     choose  ask     ask
  hidden in place   UNDECIDED    PIN     no sensor  create  ask     ask
  hidden in place   UNDECIDED    no PIN  sensor     choose  choose  choose
  hidden in place   UNDECIDED    no PIN  no sensor  create  create  create
  hidden in place   FINGERPRINT  PIN     sensor     in      in      in
  hidden in place   FINGERPRINT  PIN     no sensor  in      out     in
  hidden in place   FINGERPRINT  no PIN  sensor     create  create  create
  hidden in place   FINGERPRINT  no PIN  no sensor  create  create  create
  hidden in place   PIN          PIN     sensor     in      in      in
  hidden in place   PIN          PIN     no sensor  in      in      in
  hidden in place   PIN          no PIN  sensor     create  create  create
  hidden in place   PIN          no PIN  no sensor  create  create  create`
  .trim()
  .split('\n')
  .map((line) => line.trim().split(/\s{2,}/) as [string, ...string[]]);

const situationOf = (mode: string, type: string, pin: string, sensor: string) => ({
  hidesDataInPlace: mode === 'hidden in place',
  authorizationType: ServerAuthType[type as keyof typeof ServerAuthType],
  isPinCreated: pin === 'PIN',
  hasSensor: sensor === 'sensor',
  isEnhancedSecurity: true,
  isAuthenticated: false,
});

test.each(CASES)('%s, %s, %s, %s', (mode, type = '', pin = '', sensor = '', ...ways) => {
  const situation = situationOf(mode, type, pin, sensor);
  const decide = (changes = {}) =>
    MOMENTS.map((moment) => decideSecurity({ ...situation, moment, ...changes }));

  expect(decide()).toEqual(ways.map((way) => WAYS[way as keyof typeof WAYS]));
  expect(decide({ isAuthenticated: true })).toEqual(['letIn', 'letIn', 'letIn']);
});

test('others are never asked, but owe the PIN behind a method that they once chose', () => {
  const others = {
    ...situationOf('hidden in place', 'PIN', 'no PIN', 'sensor'),
    isEnhancedSecurity: false,
  };
  const decisions = MOMENTS.map((moment) => decideSecurity({ ...others, moment }));
  expect(decisions).toEqual(['letIn', 'CreatePin', 'letIn']);
  expect(decideSecurity({ ...others, moment: 'start', isPinCreated: true })).toBe('letIn');
});
