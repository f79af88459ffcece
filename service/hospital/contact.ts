type Field = { isEnabled: boolean; isEditable: boolean; isRequired: boolean };
type TextField = Field & {
  value: string | null;
  sortOrder: number;
  /** Kind of number, on the additional ones only. */
  additionalPhoneNumberType?: number;
};
type ProviderField = Field & { phoneServiceProviderType?: number };

/** How a staff member is reached, and what they may change about it themselves. */
export type ContactInformation = ReturnType<typeof createContactInformation>;

export const createContactInformation = () => ({
  contactInstructions: text(0, 'Please call in the evening.'),
  mobilePhone: text(1, '555-0117', { isRequired: true }),
  pager: text(2, '555-0163'),
  homePhone: text(3, null),
  additionalPhoneNumber1: text(4, '555-0128', { additionalPhoneNumberType: 3, isEditable: false }),
  additionalPhoneNumber2: text(5, null, { additionalPhoneNumberType: 4 }),
  additionalPhoneNumber3: text(6, null, { additionalPhoneNumberType: 7, isEnabled: false }),
  mobileServiceProvider: { ...EDITABLE, phoneServiceProviderType: 1 } as ProviderField,
  pagerServiceProvider: { ...EDITABLE } as ProviderField,
  isMobileContactInfoEditable: true,
});

const EDITABLE: Field = { isEnabled: true, isEditable: true, isRequired: false };

const text = (
  sortOrder: number,
  value: string | null,
  more: Partial<TextField> = {},
): TextField => ({
  ...EDITABLE,
  value,
  sortOrder,
  ...more,
});
