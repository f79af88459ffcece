import { membershipOrRefuse } from '../calls/access.ts';
import { type Endpoints, inCompany } from '../calls/endpoint.ts';
import type { ContactInformation } from '../hospital/contact.ts';

type Submitted = Record<string, { value?: string; phoneServiceProviderType?: number }>;

const PATH = 'userSettings/ContactInformation';

export const contactInformation: Endpoints = {
  [`GET ${PATH}/GetContactInformation`]: inCompany(
    ({ account, query }) => membershipOrRefuse(account, query('CompanyKey')).contact,
  ),
  [`POST ${PATH}/UpdateContactInformation`]: inCompany(({ account, body }) => {
    const { contact } = membershipOrRefuse(account, body('companyKey'));
    storeEditable(contact, body<Submitted>('submittedContactInformation'));
  }),
};

/** The app sends every field; what the person may not change stays as it was. */
function storeEditable(contact: ContactInformation, submitted: Submitted) {
  const { isMobileContactInfoEditable, ...fields } = contact;
  if (!isMobileContactInfoEditable) return;
  for (const [name, field] of Object.entries(fields)) {
    if (!field.isEnabled || !field.isEditable) continue;
    if ('value' in field) field.value = submitted[name]?.value ?? null;
    else field.phoneServiceProviderType = submitted[name]?.phoneServiceProviderType;
  }
}
