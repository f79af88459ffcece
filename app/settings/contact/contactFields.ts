import { CorePhoneNumberType, CorePhoneNumberTypeLabels } from 'app/foundation/sharedTypes';
import type { ContactDraft, ContactPhone, ContactText } from '../state';
import type {
  ContactFieldConfig,
  ContactInformationResponse,
  ProviderField,
  ProviderFieldConfig,
  SubmittedContactInformation,
} from './api';
import { PhoneServiceProviderTypeDetails } from './phoneServiceProviders';

interface ShownField {
  label: string;
  /** The empty text where there is none. */
  value: string;
  isEditable: boolean;
  placeholder: 'Required' | 'Optional';
}
export type ShownText = ShownField & { name: ContactText; maxLength: number };
export type ShownProvider = ShownField & { name: ProviderField };

const PHONES: Record<ContactPhone, { maxLength: number; type?: CorePhoneNumberType }> = {
  mobilePhone: { maxLength: 20, type: CorePhoneNumberType.PrimaryMobile },
  pager: { maxLength: 128, type: CorePhoneNumberType.PrimaryPager },
  homePhone: { maxLength: 20, type: CorePhoneNumberType.PrimaryHome },
  additionalPhoneNumber1: { maxLength: 64 },
  additionalPhoneNumber2: { maxLength: 64 },
  additionalPhoneNumber3: { maxLength: 64 },
};
const PHONE_NAMES = Object.keys(PHONES) as ContactPhone[];
const TEXT_NAMES: ContactText[] = ['contactInstructions', ...PHONE_NAMES];

const PROVIDER_LABELS: Record<ProviderField, string> = {
  mobileServiceProvider: 'Mobile Service Provider',
  pagerServiceProvider: 'Pager Service Provider',
};
const PROVIDER_NAMES = Object.keys(PROVIDER_LABELS) as ProviderField[];

/** The instructions, and below them the phone numbers in the order that the company gave them. */
export function getShownTexts(
  contact: ContactInformationResponse,
  draft: ContactDraft,
): ShownText[] {
  const phones = PHONE_NAMES.filter((name) => contact[name]).sort(
    (one, other) => contact[one].sortOrder - contact[other].sortOrder,
  );
  return [
    { name: 'contactInstructions' as const, label: 'Contact Instructions', maxLength: 3072 },
    ...phones.map((name) => ({
      name,
      label: labelOf(PHONES[name].type ?? contact[name].additionalPhoneNumberType),
      maxLength: PHONES[name].maxLength,
    })),
  ]
    .map((text) => ({
      ...text,
      ...describeField(contact, contact[text.name]),
      value: textOf(contact, draft, text.name) ?? '',
    }))
    .filter((text) => isShown(contact[text.name], text));
}

export function getShownProviders(
  contact: ContactInformationResponse,
  draft: ContactDraft,
): ShownProvider[] {
  return PROVIDER_NAMES.map((name) => {
    const number = providerOf(contact, draft, name);
    const provider = PhoneServiceProviderTypeDetails.find(({ value }) => value === number);
    return {
      name,
      label: PROVIDER_LABELS[name],
      ...describeField(contact, contact[name]),
      value: provider?.name ?? '',
    };
  }).filter((provider) => isShown(contact[provider.name], provider));
}

export function hasChanges(contact: ContactInformationResponse, draft: ContactDraft): boolean {
  return (
    TEXT_NAMES.some(
      (name) => (textOf(contact, draft, name) ?? '') !== (contact[name]?.value ?? ''),
    ) ||
    PROVIDER_NAMES.some(
      (name) =>
        (providerOf(contact, draft, name) ?? '') !==
        (contact[name]?.phoneServiceProviderType ?? ''),
    )
  );
}

/** Only what the person can fill in themselves may keep them from sending the rest. */
export function isComplete(contact: ContactInformationResponse, draft: ContactDraft): boolean {
  const isFilled = (config: FieldConfig, value: unknown) =>
    !isEditable(contact, config) || !config?.isRequired || String(value ?? '').trim() !== '';
  return (
    TEXT_NAMES.every((name) => isFilled(contact[name], textOf(contact, draft, name))) &&
    PROVIDER_NAMES.every((name) => isFilled(contact[name], providerOf(contact, draft, name)))
  );
}

/** The service takes every field for a new value: what wasn't changed goes back as it came. */
export function toSubmitted(
  contact: ContactInformationResponse,
  draft: ContactDraft,
): SubmittedContactInformation {
  const text = (name: ContactText) => ({ value: textOf(contact, draft, name) ?? null });
  const additional = (name: ContactPhone) => ({
    ...text(name),
    additionalPhoneNumberType: contact[name]?.additionalPhoneNumberType,
    sortOrder: contact[name]?.sortOrder,
  });
  const provider = (name: ProviderField) => ({
    phoneServiceProviderType: providerOf(contact, draft, name) ?? undefined,
  });
  return {
    contactInstructions: text('contactInstructions'),
    mobilePhone: text('mobilePhone'),
    pager: text('pager'),
    homePhone: text('homePhone'),
    additionalPhoneNumber1: additional('additionalPhoneNumber1'),
    additionalPhoneNumber2: additional('additionalPhoneNumber2'),
    additionalPhoneNumber3: additional('additionalPhoneNumber3'),
    mobileServiceProvider: provider('mobileServiceProvider'),
    pagerServiceProvider: provider('pagerServiceProvider'),
  };
}

/** The service may leave out what a company doesn't have. */
type FieldConfig = ContactFieldConfig | ProviderFieldConfig | undefined;

const isEditable = (contact: ContactInformationResponse, config: FieldConfig): boolean =>
  Boolean(contact.isMobileContactInfoEditable && config?.isEnabled && config.isEditable);

const isShown = (config: FieldConfig, { isEditable, value }: ShownField): boolean =>
  Boolean(config?.isEnabled) && (isEditable || value !== '');

const describeField = (contact: ContactInformationResponse, config: FieldConfig) => ({
  isEditable: isEditable(contact, config),
  placeholder: config?.isRequired ? ('Required' as const) : ('Optional' as const),
});

/** An administrator may have locked the field since something was typed into it. */
function textOf(contact: ContactInformationResponse, { texts }: ContactDraft, name: ContactText) {
  const config = contact[name];
  return (isEditable(contact, config) ? texts[name] : undefined) ?? config?.value;
}

function providerOf(contact: ContactInformationResponse, draft: ContactDraft, name: ProviderField) {
  const config = contact[name];
  const chosen = isEditable(contact, config) ? draft[name]?.value : undefined;
  return chosen ?? config?.phoneServiceProviderType;
}

const labelOf = (type?: number): string =>
  CorePhoneNumberTypeLabels.find(({ value }) => value === type)?.label ?? 'Other #';
