import { type CompanyDateConventions, formatCompanyDate, isDateText } from 'app/foundation/dates';
import {
  CustomFieldType,
  type CustomForm,
  type NotifyStaffMember,
  type RequestBundleFormData,
} from '../state';

/** The form as a request is sent with it: fields without an entry are left out. */
export function getRequestFormSubmissionData(form: CustomForm | undefined) {
  if (!form) return undefined;
  return {
    requestFormKey: form.key,
    values: form.fields
      .map(({ key, type, value, requestFormFieldValueKey }) => ({
        requestFieldKey: key,
        // A box that nobody touched says no.
        value: type === CustomFieldType.Checkbox ? (value ?? 'false') : value,
        requestFormFieldValueKey,
      }))
      .filter(({ value }) => (value ?? undefined) !== undefined),
  };
}

/** A form that was sent, to be corrected. */
export function projectRequestBundleFormDataToCustomRequestForm(
  requestFormKey: string,
  { fields, missing, staffMembers }: RequestBundleFormData,
): CustomForm {
  return {
    key: requestFormKey,
    missing,
    fields: fields.map(({ attachments, ...field }) => ({
      ...field,
      attachments: attachments?.map(({ fileName, uploadedAttachmentKey }) => ({
        id: uploadedAttachmentKey,
        filename: fileName,
        isUploading: false,
        uploadedAttachmentKey,
      })),
      staffMembers:
        field.type === CustomFieldType.NotifyStaff
          ? findStaffMembers(field.value, staffMembers)
          : undefined,
    })),
  };
}

/** In the order of the field. Whoever has left since is missing. */
function findStaffMembers(
  value: string | null | undefined,
  staffMembers: RequestBundleFormData['staffMembers'],
): NotifyStaffMember[] {
  return keysIn(value).flatMap((key) => staffMembers?.[key] ?? []);
}

export const keysIn = (value: string | null | undefined) => (value ? value.split(',') : []);

/** The day in a field. Whoever filled it in elsewhere may have written it in another way: then it stands as it is. */
export const describeDay = (value: string | null | undefined, company: CompanyDateConventions) =>
  isDateText(value) ? formatCompanyDate(value, company) : value;
