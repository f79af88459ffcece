import { type CompanyQuestion, type Endpoints, inCompany } from '../../calls/endpoint.ts';
import { keyOf } from '../../hospital/keys.ts';
import type { StaffMember } from '../../hospital/staff.ts';
import { FieldType, fieldRecord, LEAVE_FORM } from '../../requests/leaveForm.ts';
import { requestViewer } from '../../requests/requestViewer.ts';
import { answerTo, keysIn } from '../../requests/sentForm.ts';
import { styleRecord } from '../../schedule/scheduleItems.ts';
import { Refusal } from '../../web/answer.ts';

const CLEAN = 1;

/** The forms that a company wants filled in with some requests: empty ones, and those that were sent. */
export const requestForms: Endpoints = {
  'GET request/fetchCustomForm': inCompany(({ query }) => {
    const { key, fields } = formNamed(query('RequestFormKey'));
    return { form: { key, fields: fields.map(fieldRecord) } };
  }),
  'GET request/FetchRequestFormFieldValues': inCompany(({ query }) => {
    const { fields } = formNamed(query('RequestFormKey'));
    const index = fields.findIndex(({ key }) => key === query('RequestFieldKey'));
    return {
      items: (fields[index]?.options ?? []).map((value, number) => ({
        key: keyOf('fieldValue', index * 1000 + number),
        value,
      })),
    };
  }),
  'GET request/fetchNotifyStaffMemberList': inCompany((question) => ({
    items: requestViewer(question).rota.staff.map(notifiedStaffRecord),
  })),

  'GET request/fetchCustomFormForRequestBundle': inCompany((question) => {
    const form = formOfBundle(question);
    const { files } = question.world;
    return {
      fields: LEAVE_FORM.fields.map((field) => {
        const value = answerTo(form, field);
        const attachments = keysIn(value).flatMap((uploadedAttachmentKey) => {
          const fileName = files.get(uploadedAttachmentKey)?.name;
          return fileName ? [{ fileName, uploadedAttachmentKey, virusScanningStatus: CLEAN }] : [];
        });
        return { ...fieldRecord(field), value, attachments };
      }),
      staffMembers: Object.fromEntries(
        LEAVE_FORM.fields
          .filter(({ type }) => type === FieldType.staff)
          .flatMap((field) => staffIn(question, answerTo(form, field)))
          .map((member) => [member.staffKey, notifiedStaffRecord(member)]),
      ),
    };
  }),
  'GET request/fetchNotifyStaffForRequestBundleFormField': inCompany((question) => {
    const form = formOfBundle(question);
    const sent = form?.values.find(
      ({ requestFieldKey }) => requestFieldKey === question.query('RequestFieldKey'),
    );
    return { items: staffIn(question, sent?.value).map(notifiedStaffRecord) };
  }),
};

function formNamed(key: string) {
  if (key !== LEAVE_FORM.key) throw new Refusal(404);
  return LEAVE_FORM;
}

function formOfBundle(question: CompanyQuestion) {
  const { book, isApprover, isOwn } = requestViewer(question);
  const request = book.requests.find(
    (one) => one.bundleKey === question.query('RequestBundleKey') && (isApprover || isOwn(one)),
  );
  if (!request) throw new Refusal(404);
  return request.form;
}

function staffIn(question: CompanyQuestion, value?: string | null): StaffMember[] {
  const keys = keysIn(value);
  return requestViewer(question).rota.staff.filter(({ staffKey }) => keys.includes(staffKey));
}

const notifiedStaffRecord = ({ staffKey, abbreviation, order, style }: StaffMember) => ({
  staffKey,
  abbreviation,
  order,
  style: styleRecord(style),
});
