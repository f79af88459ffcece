import { ServerAuthType } from 'app/session/auth';
import { decideSecurity, type SecuritySituation } from './securityDecision';

const WAYS = {
  in: 'letIn',
  out: 'signOut',
  ask: 'EnhancedSecurityInfoEntry',
  choose: 'EnhancedSecurityPicker',
  create: 'CreatePin',
};

const QUESTIONS: Pick<SecuritySituation, 'proof' | 'moment'>[] = [
  { proof: 'signIn', moment: 'start' },
  { proof: 'check', moment: 'check' },
  { proof: 'none', moment: 'start' },
  { proof: 'none', moment: 'resume' },
  { proof: 'recentSignIn', moment: 'resume' },
];

/**
 * Where a person who needs enhanced security must go: after signing in, after the PIN or the sensor, at
 * a start, at a return, and at one that follows a sign-in within minutes.
 */
const CASES = `
  whole app locked  UNDECIDED    PIN     sensor     choose  in      ask     ask     ask
  whole app locked  UNDECIDED    PIN     no sensor  create  in      ask     ask     ask
  whole app locked  UNDECIDED    no PIN  sensor     choose  in      out     out     choose
  whole app locked  UNDECIDED    no PIN  no sensor  create  in      out     out     create
  whole app locked  FINGERPRINT  PIN     sensor     in      in      ask     ask     ask
  whole app locked  FINGERPRINT  PIN     no sensor  in      in      out     ask     ask
  whole app locked  FINGERPRINT  no PIN  sensor     in      in      ask     ask     ask
  whole app locked  FINGERPRINT  no PIN  no sensor  in      in      out     out     create
  whole app locked  PIN          PIN     sensor     in      in      ask     ask     ask
  whole app locked  PIN          PIN     no sensor  in      in      ask     ask     ask
  whole app locked  PIN          no PIN  sensor     create  create  out     out     create
  whole app locked  PIN          no PIN  no sensor  create  create  out     out     create
  hidden in place   UNDECIDED    PIN     sensor     choose  in      ask     ask     ask
  hidden in place   UNDECIDED    PIN     no sensor  create  in      ask     ask     ask
  hidden in place   UNDECIDED    no PIN  sensor     choose  in      out     out     choose
  hidden in place   UNDECIDED    no PIN  no sensor  create  in      out     out     create
  hidden in place   FINGERPRINT  PIN     sensor     in      in      in      in      in
  hidden in place   FINGERPRINT  PIN     no sensor  in      in      out     in      in
  hidden in place   FINGERPRINT  no PIN  sensor     create  create  ask     ask     ask
  hidden in place   FINGERPRINT  no PIN  no sensor  create  create  out     out     create
  hidden in place   PIN          PIN     sensor     in      in      in      in      in
  hidden in place   PIN          PIN     no sensor  in      in      in      in      in
  hidden in place   PIN          no PIN  sensor     create  create  out     out     create
  hidden in place   PIN          no PIN  no sensor  create  create  out     out     create`
  .trim()
  .split('\n')
  .map((line) => line.trim().split(/\s{2,}/) as [string, ...string[]]);

const situationOf = (mode: string, type: string, pin: string, sensor: string) => ({
  hidesDataInPlace: mode === 'hidden in place',
  authorizationType: ServerAuthType[type as keyof typeof ServerAuthType],
  isPinCreated: pin === 'PIN',
  hasSensor: sensor === 'sensor',
  isEnhancedSecurity: true,
});

test.each(CASES)('%s, %s, %s, %s', (mode, type = '', pin = '', sensor = '', ...ways) => {
  const situation = situationOf(mode, type, pin, sensor);
  const decisions = QUESTIONS.map((question) => decideSecurity({ ...situation, ...question }));
  expect(decisions).toEqual(ways.map((way) => WAYS[way as keyof typeof WAYS]));
});

test('others are never asked, but owe the PIN behind a method that they once chose', () => {
  const others = {
    ...situationOf('hidden in place', 'PIN', 'no PIN', 'sensor'),
    isEnhancedSecurity: false,
  };
  const decisions = QUESTIONS.map((question) => decideSecurity({ ...others, ...question }));
  expect(decisions).toEqual(['letIn', 'letIn', 'CreatePin', 'letIn', 'letIn']);
});
