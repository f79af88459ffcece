import { emptySplitApi, TOLD_BY_CALLER } from 'app/foundation/emptySplitApi';
import type { ContactPhone, ContactText } from '../state';

interface FieldConfig {
  isEnabled: boolean;
  isEditable: boolean;
  isRequired: boolean;
}

export interface ContactFieldConfig extends FieldConfig {
  value: string | null;
  /** Among the phone numbers. */
  sortOrder: number;
  /** A `CorePhoneNumberType`, of the additional numbers only. */
  additionalPhoneNumberType?: number;
}

export interface ProviderFieldConfig extends FieldConfig {
  phoneServiceProviderType?: number | null;
}

export type ProviderField = 'mobileServiceProvider' | 'pagerServiceProvider';

export type ContactInformationResponse = Record<ContactText, ContactFieldConfig> &
  Record<ProviderField, ProviderFieldConfig> & {
    /** False: only an administrator changes anything. */
    isMobileContactInfoEditable: boolean;
  };

type SubmittedText = Pick<ContactFieldConfig, 'value'> &
  Partial<Pick<ContactFieldConfig, 'additionalPhoneNumberType' | 'sortOrder'>>;

export type SubmittedContactInformation = Record<
  'contactInstructions' | ContactPhone,
  SubmittedText
> &
  Record<ProviderField, Pick<ProviderFieldConfig, 'phoneServiceProviderType'>>;

const PATH = '/userSettings/ContactInformation';

export const contactInformationApi = emptySplitApi.injectEndpoints({
  endpoints: (build) => ({
    contactInformationGetContactInformation: build.query<
      ContactInformationResponse,
      { companyKey: string }
    >({
      query: ({ companyKey }) => ({
        url: `${PATH}/GetContactInformation`,
        params: { CompanyKey: companyKey },
      }),
      extraOptions: {
        failureToldBy: 'caller',
        expects: ['contactInstructions', 'mobilePhone', 'mobileServiceProvider'],
      },
      // Whoever has just changed something must not meet what was true before.
      keepUnusedDataFor: 0,
    }),
    contactInformationUpdateContactInformation: build.mutation<
      unknown,
      { companyKey: string; submittedContactInformation: SubmittedContactInformation }
    >({
      query: (body) => ({ url: `${PATH}/UpdateContactInformation`, method: 'POST', body }),
      extraOptions: TOLD_BY_CALLER,
    }),
  }),
});

export const { useContactInformationGetContactInformationQuery } = contactInformationApi;
