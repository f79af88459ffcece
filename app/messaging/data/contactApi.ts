import { emptySplitApi } from 'app/foundation/emptySplitApi';
import { countGaps, type WithGaps } from 'app/foundation/records';
import { ContactType } from 'app/foundation/sharedTypes';
import type { OfCompany } from 'app/session/companies';
import { Api, cached } from 'app/session/server';
import type { ContactTag, MessageRecipient } from './records';
import { inOrderOfNames, toRecipients } from './threads';

interface ContactsDto {
  Users?: (object | null)[] | null;
  Groups?: (object | null)[] | null;
  Tags?: (object | null)[] | null;
}

const pathOf = ({ companyKey }: OfCompany) =>
  `messaging/${encodeURIComponent(companyKey)}/contacts`;

export const contactApi = emptySplitApi.injectEndpoints({
  endpoints: (build) => ({
    /** By name: people, groups and tags among each other. */
    contacts: build.query<WithGaps<MessageRecipient>, OfCompany>({
      queryFn: (company) =>
        cached(
          Api._getJson<ContactsDto>(pathOf(company), null, { expects: 'record' }),
          readContacts,
        ),
    }),
    contactTags: build.query<ContactTag[], OfCompany>({
      queryFn: (company) =>
        cached(
          Api._getJson<ContactTag[]>(`${pathOf(company)}/contactTags`, null, {
            expects: 'list',
            keepsGaps: false,
          }),
          (tags) => tags ?? [],
        ),
    }),
    /** The keys of those who carry one of the tags. */
    contactsForSelectedTags: build.query<string[], OfCompany & { tagKeys: number[] }>({
      queryFn: ({ tagKeys, ...company }) =>
        cached(
          Api._postJson<{ Key: string }[]>(
            `${pathOf(company)}/contactsForSelectedTags`,
            { CompanyKey: company.companyKey, TagKeys: tagKeys },
            { expects: 'list', isRepeatable: true, keepsGaps: false },
          ),
          (contacts) => (contacts ?? []).map(({ Key }) => Key),
        ),
    }),
  }),
});

export const { useContactsQuery, useContactTagsQuery, useContactsForSelectedTagsQuery } =
  contactApi;

/** Sorting keeps the order of equal names: people, groups, tags. */
function readContacts(answer: ContactsDto | null): WithGaps<MessageRecipient> {
  const { items, missing } = countGaps(
    [
      ...readContactsOf(answer?.Users, ContactType.User),
      ...readContactsOf(answer?.Groups, ContactType.Group),
      ...readContactsOf(answer?.Tags, ContactType.Tag),
    ],
    ({ key, name }) => key && name,
  );
  return { items: inOrderOfNames(items), missing };
}

/** An empty record is worth no more than a null. */
const readContactsOf = (dtos: (object | null)[] | null | undefined, contactType: ContactType) =>
  toRecipients(
    dtos?.map((dto) => dto ?? {}),
    contactType,
  );
