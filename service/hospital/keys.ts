const KINDS = {
  company: 'c0000000',
  account: 'a0000000',
  profile: 'b0000000',
  staff: 'd0000000',
  task: 'e0000000',
  location: 'f0000000',
  shift: '50000000',
  scheduleView: '51000000',
  link: '52000000',
  period: '53000000',
  request: '54000000',
  requestBundle: '55000000',
  requestForm: '56000000',
  requestField: '57000000',
  fieldValue: '58000000',
  requestWorkflow: '59000000',
  swap: '60000000',
  swapBundle: '61000000',
  posting: '62000000',
  application: '63000000',
  timeTask: '64000000',
  clockPlace: '65000000',
  messageGroup: '66000000',
  selfSchedulingPeriod: '71000000',
  quickSelectOption: '72000000',
  selfTarget: '73000000',
  dailyConfiguration: '67000000',
  room: '68000000',
  encounter: '69000000',
  dailyCase: '6a000000',
  roomAssignment: '6b000000',
};

type Kind = keyof typeof KINDS;

/** Tokens name them, and outlive a change of the keys. */
const LASTING: Kind[] = ['company', 'account'];

let areCounted = false;

/** Whether most keys are bare numbers from now on, as some services have them: the first task and the first request are both "1". */
export function countKeys(isOn: boolean) {
  areCounted = isOn;
}

/** Keys look like the service's own and stay the same from start to start. */
export const keyOf = (kind: Kind, number: number) =>
  areCounted && !LASTING.includes(kind)
    ? String(number)
    : `${KINDS[kind]}-0000-4000-8000-${String(number).padStart(12, '0')}`;
