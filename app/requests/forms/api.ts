import { countGaps, type WithGaps } from 'app/foundation/records';
import type { OfCompany } from 'app/session/companies';
import type { CustomForm, NotifyStaffMember, RequestBundleFormData } from '../state';
import { type OfBundle, REQUESTS, taggedApi } from '../taggedApi';

/** What a person can choose in a field, or be helped with while they write. */
export interface FieldOption {
  key: string;
  value: string;
}

/** A field that can't be shown may be one that has to be filled in, or was. */
type AnsweredForm<Form extends { fields: readonly unknown[] }> = Omit<Form, 'fields'> & {
  fields?: readonly (Form['fields'][number] | null)[] | null;
};

const LIST = { failureToldBy: 'caller', expects: { lists: ['items'] } } as const;

export const requestFormApi = taggedApi.injectEndpoints({
  endpoints: (build) => ({
    /** Empty, as it is sent with new requests. */
    requestFormsFetchCustomForm: build.query<CustomForm, OfCompany & { requestFormKey: string }>({
      query: ({ companyKey, requestFormKey }) => ({
        url: '/request/fetchCustomForm',
        params: { CompanyKey: companyKey, RequestFormKey: requestFormKey },
      }),
      transformResponse: ({ form }: { form: AnsweredForm<CustomForm> }) => {
        const { items: fields, missing } = countGaps(form.fields);
        return { ...form, fields, missing };
      },
      extraOptions: { failureToldBy: 'caller', expects: ['form'] },
    }),
    requestFormsFetchRequestFormFieldValues: build.query<
      WithGaps<FieldOption>,
      OfCompany & { requestFormKey: string; requestFieldKey: string }
    >({
      query: ({ companyKey, requestFormKey, requestFieldKey }) => ({
        // Unlike all others it begins with a capital letter.
        url: '/request/FetchRequestFormFieldValues',
        params: {
          CompanyKey: companyKey,
          RequestFormKey: requestFormKey,
          RequestFieldKey: requestFieldKey,
        },
      }),
      transformResponse: ({ items }: { items: (FieldOption | null)[] }) =>
        countGaps(items, ({ key, value }) => key && value),
      extraOptions: LIST,
    }),
    /** Everybody whom a request can be told to. */
    requestFormsFetchRequestFormNotifyStaffMembers: build.query<
      WithGaps<NotifyStaffMember>,
      OfCompany
    >({
      query: ({ companyKey }) => ({
        url: '/request/fetchNotifyStaffMemberList',
        params: { CompanyKey: companyKey },
      }),
      transformResponse: ({ items }: { items: (NotifyStaffMember | null)[] }) =>
        countGaps(items, ({ staffKey, abbreviation }) => staffKey && abbreviation),
      extraOptions: LIST,
    }),

    /** As it was sent with a bundle of requests. */
    requestFormsFetchCustomFormForRequestBundle: build.query<RequestBundleFormData, OfBundle>({
      query: ({ companyKey, requestBundleKey }) => ({
        url: '/request/fetchCustomFormForRequestBundle',
        params: { CompanyKey: companyKey, RequestBundleKey: requestBundleKey },
      }),
      transformResponse: (form: AnsweredForm<RequestBundleFormData>) => {
        const { items: fields, missing } = countGaps(form.fields);
        return { ...form, fields, missing };
      },
      extraOptions: { failureToldBy: 'caller', expects: { lists: ['fields'] } },
      // It may come back and be sent again with other entries.
      providesTags: [REQUESTS],
      keepUnusedDataFor: 0,
    }),
    /** Those who were named in one field of it. */
    requestFormsFetchNotifyStaffForRequestBundleFormField: build.query<
      NotifyStaffMember[],
      OfBundle & { requestFieldKey: string }
    >({
      query: ({ companyKey, requestBundleKey, requestFieldKey }) => ({
        url: '/request/fetchNotifyStaffForRequestBundleFormField',
        params: {
          CompanyKey: companyKey,
          RequestBundleKey: requestBundleKey,
          RequestFieldKey: requestFieldKey,
        },
      }),
      transformResponse: ({ items }: { items: NotifyStaffMember[] }) => items,
      extraOptions: { ...LIST, keepsGaps: false },
    }),
  }),
  overrideExisting: false,
});

export const {
  useRequestFormsFetchCustomFormQuery,
  useRequestFormsFetchRequestFormFieldValuesQuery,
  useRequestFormsFetchRequestFormNotifyStaffMembersQuery,
  useRequestFormsFetchCustomFormForRequestBundleQuery,
  useRequestFormsFetchNotifyStaffForRequestBundleFormFieldQuery,
} = requestFormApi;
