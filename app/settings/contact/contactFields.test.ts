import type { ContactDraft } from '../state';
import type { ContactFieldConfig, ContactInformationResponse } from './api';
import {
  getShownProviders,
  getShownTexts,
  hasChanges,
  isComplete,
  toSubmitted,
} from './contactFields';

const EDITABLE = { isEnabled: true, isEditable: true, isRequired: false };
const OFF = { ...EDITABLE, isEnabled: false };

const text = (
  value: string | null,
  sortOrder = 0,
  more: Partial<ContactFieldConfig> = {},
): ContactFieldConfig => ({ ...EDITABLE, value, sortOrder, ...more });

const contact = (more: Partial<ContactInformationResponse> = {}): ContactInformationResponse => ({
  contactInstructions: text('Call late', 9),
  mobilePhone: text('1', 3),
  pager: text('2', 1),
  homePhone: text(null, 2),
  additionalPhoneNumber1: text('4', 4, OFF),
  additionalPhoneNumber2: text(null, 5, OFF),
  additionalPhoneNumber3: text(null, 6, OFF),
  mobileServiceProvider: { ...EDITABLE, phoneServiceProviderType: 45 },
  pagerServiceProvider: EDITABLE,
  isMobileContactInfoEditable: true,
  ...more,
});

const draft = (texts: ContactDraft['texts'] = {}, more: Partial<ContactDraft> = {}) => ({
  texts,
  ...more,
});
const HELIO = { value: 18, name: 'Helio' };

test.each<[name: string, answer: Partial<ContactInformationResponse>, shown: string[]]>([
  [
    'instructions first, then the phones in the order of the company',
    {},
    ['Contact Instructions', 'Pager #', 'Home #', 'Mobile #'],
  ],
  [
    'an additional number by its kind, and by a general name if that is unknown',
    {
      additionalPhoneNumber1: text('4', 4, { additionalPhoneNumberType: 6 }),
      additionalPhoneNumber2: text('5', 5, { additionalPhoneNumberType: 99 }),
    },
    ['Contact Instructions', 'Pager #', 'Home #', 'Mobile #', 'Fax #', 'Other #'],
  ],
  [
    'nothing empty where only an administrator may write',
    { isMobileContactInfoEditable: false },
    ['Contact Instructions', 'Pager #', 'Mobile #'],
  ],
])('shows %s', (_name, answer, shown) => {
  expect(getShownTexts(contact(answer), draft()).map(({ label }) => label)).toEqual(shown);
});

test.each<
  [name: string, answer: Partial<ContactInformationResponse>, changes: ContactDraft, can: boolean]
>([
  ['nothing was changed', {}, draft(), false],
  ['a number was changed', {}, draft({ pager: '3' }), true],
  ['the old text was typed back', {}, draft({ pager: '2' }), false],
  ['an empty field is still empty', {}, draft({ homePhone: '' }), false],
  ['a provider was chosen', {}, draft({}, { pagerServiceProvider: HELIO }), true],
  [
    'a required number holds only blanks',
    { pager: text('2', 1, { isRequired: true }) },
    draft({ pager: ' ' }),
    false,
  ],
  [
    'a required provider is missing',
    { pagerServiceProvider: { ...EDITABLE, isRequired: true } },
    draft({ pager: '3' }),
    false,
  ],
  [
    'what is missing can only be filled in by others',
    { homePhone: text(null, 2, { isRequired: true, isEditable: false }) },
    draft({ pager: '3' }),
    true,
  ],
  [
    'the field was locked since it was typed into',
    { pager: text('2', 1, { isEditable: false }) },
    draft({ pager: '3' }),
    false,
  ],
])('when %s', (_name, answer, changes, canUpdate) => {
  const whole = contact(answer);
  expect(hasChanges(whole, changes) && isComplete(whole, changes)).toBe(canUpdate);
});

test('sends every field, and a provider that the app has no name for as it came', () => {
  const whole = contact({ mobileServiceProvider: { ...EDITABLE, phoneServiceProviderType: 99 } });
  const changes = draft({ homePhone: '3' }, { pagerServiceProvider: HELIO });
  expect(getShownProviders(whole, changes).map(({ value }) => value)).toEqual(['', 'Helio']);
  expect(toSubmitted(whole, changes)).toEqual({
    contactInstructions: { value: 'Call late' },
    mobilePhone: { value: '1' },
    pager: { value: '2' },
    homePhone: { value: '3' },
    additionalPhoneNumber1: { value: '4', sortOrder: 4 },
    additionalPhoneNumber2: { value: null, sortOrder: 5 },
    additionalPhoneNumber3: { value: null, sortOrder: 6 },
    mobileServiceProvider: { phoneServiceProviderType: 99 },
    pagerServiceProvider: { phoneServiceProviderType: 18 },
  });
});
