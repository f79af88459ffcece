import { keyOf } from '../hospital/keys.ts';

export const FieldType = {
  text: 0,
  option: 1,
  suggested: 2,
  checkBox: 3,
  date: 4,
  files: 5,
  heading: 6,
  staff: 7,
} as const;

export type FormField = {
  key: string;
  name: string;
  prompt?: string;
  type: (typeof FieldType)[keyof typeof FieldType];
  isRequired: boolean;
  /** To choose from, or to help with typing. */
  options: string[];
};

const WARDS = ['Intensive Care', 'Emergency', 'Surgery', 'Pediatrics', 'Cardiology', 'Maternity'];

/** More than anybody wants to scroll through. */
const costCenters = Array.from(
  { length: 240 },
  (_, index) => `${1001 + index} ${WARDS[index % WARDS.length]} ${1 + Math.floor(index / 6)}`,
);

const jobs = [
  'Charge Nurse',
  'Nurse Practitioner',
  'Registered Nurse',
  'Surgeon',
  'Surgical Nurse',
];

const { text, option, suggested, checkBox, date, files, heading, staff } = FieldType;

const FIELDS: (Omit<FormField, 'key' | 'isRequired' | 'options'> & Partial<FormField>)[] = [
  { name: 'About Your Leave', type: heading },
  { name: 'Kind Of Leave', type: option, isRequired: true, options: ['Birth', 'Care', 'Grief'] },
  { name: 'Cost Center', type: option, options: costCenters },
  { name: 'Job Title', type: suggested, prompt: 'As in your contract', options: jobs },
  { name: 'Back At Work On', type: date, isRequired: true },
  {
    name: 'Reason',
    type: text,
    isRequired: true,
    prompt: 'Leave out names and diagnoses',
  },
  { name: 'Discussed With My Manager', type: checkBox, isRequired: true },
  { name: 'Papers', type: heading },
  { name: 'Certificate', type: files, prompt: 'A photo will do', isRequired: true },
  { name: 'People To Tell', type: staff },
  { name: 'How To Reach You', type: text },
  { name: 'Keep My Locker', type: checkBox },
];

/** What a family leave has to say: every kind of field, some of them required. */
export const LEAVE_FORM = {
  key: keyOf('requestForm', 1),
  name: 'Family Leave Form',
  fields: FIELDS.map(
    (field, index): FormField => ({
      isRequired: false,
      options: [],
      ...field,
      key: keyOf('requestField', index + 1),
    }),
  ),
};

/** As the calls that name a form's fields write it. */
export const fieldRecord = ({ options: _, ...field }: FormField) => ({
  ...field,
  isIncludedInRequestNotifications: false,
});
