import { asked } from '../calls/asked.ts';
import type { CompanyQuestion } from '../calls/endpoint.ts';
import { membershipIn } from '../hospital/hospital.ts';
import { keyOf } from '../hospital/keys.ts';
import type { Task } from '../hospital/tasks.ts';

type Approver = { userKey: string; name: string; tagKeys: number[] };
type Step = { name: string; approvers: Approver[] };

const WARDS = 1;
const DUTIES = 2;
const tag = (category: string, categoryKey: number) => (label: string, index: number) => ({
  tagKey: categoryKey * 10 + index,
  label,
  category,
  categoryKey,
  style: { colorForegroundHex: 'FFFFFF', colorBackgroundHex: '1D5A96' },
});

/** The last ward has no approver. */
export const APPROVER_TAGS = [
  ...['Intensive Care', 'Emergency', 'Operating Rooms', 'Pediatrics'].map(tag('Ward', WARDS)),
  ...['Days', 'Nights'].map(tag('On Duty', DUTIES)),
];

/** Requests of intensive care pass two steps; whoever sends one chooses who takes the first. */
export const workflowKeyOf = ({ unit }: Task) =>
  unit === 'ICU' ? keyOf('requestWorkflow', 1) : null;

const FIRST_INVENTED_ACCOUNT = 5000;
const INVENTED_PER_STEP = 8;

/** In each, those who can sign in and decide come first, then invented colleagues. */
export function workflowSteps(question: CompanyQuestion): Step[] {
  const { company, world } = question;
  const deciding = world.hospital.accounts.filter((account) =>
    membershipIn(account, company.companyKey)?.profiles.some(
      ({ rights }) => rights.canViewRequestActionNeededTab,
    ),
  );
  const invented = asked(question)
    .rota.staff.filter(({ userKey }) => !userKey)
    .map((one) => ({ ...one, userKey: keyOf('account', FIRST_INVENTED_ACCOUNT + one.order) }));

  return ['Charge Nurse', 'Staffing Office'].map((name, step) => {
    const first = step * INVENTED_PER_STEP;
    const people = [...deciding, ...invented.slice(first, first + INVENTED_PER_STEP)];
    return {
      name,
      approvers: people.map(({ userKey, firstName, lastName }, index) => ({
        userKey,
        name: `${firstName} ${lastName}`,
        tagKeys: [WARDS * 10 + (index % 3), DUTIES * 10 + (index % 2)],
      })),
    };
  });
}
