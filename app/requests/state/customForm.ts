import type { FileAttachment } from 'app/attachments/state';
import { countOf } from 'app/foundation/countOf';

/** What a field of a form holds, and how its value is written. */
export enum CustomFieldType {
  ManualText = 0,
  /** The text of an option, whose key goes with it. */
  Dropdown = 1,
  /** Any text. The options only help with typing. */
  Autocomplete = 2,
  /** "true" or "false" */
  Checkbox = 3,
  /** "YYYY-MM-DD" */
  DatePicker = 4,
  /** The keys of the uploaded files, joined by commas. */
  Attachment = 5,
  /** Nothing: it is a heading. */
  SectionDivider = 6,
  /** The keys of the chosen people, joined by commas. */
  NotifyStaff = 7,
}

/** Somebody whom a request can be told to. */
export interface NotifyStaffMember {
  staffKey: string;
  abbreviation: string | null;
  order: number;
  style?: { colorBackgroundHex?: string; colorForegroundHex?: string } | null;
}

export type FormAttachment = Pick<
  FileAttachment,
  'id' | 'filename' | 'isUploading' | 'uploadedAttachmentKey'
>;

/** What a person enters into a field. Each entry takes the place of all of the one before. */
export interface FieldEntry {
  value?: string | null;
  requestFormFieldValueKey?: string;
  staffMembers?: readonly NotifyStaffMember[];
  attachments?: readonly FormAttachment[];
}

export interface CustomFormField extends FieldEntry {
  key: string;
  name: string;
  prompt?: string | null;
  type: CustomFieldType;
  isRequired?: boolean;
  isIncludedInRequestNotifications?: boolean;
}

/** A form that the company wants filled in with some requests. */
export interface CustomForm {
  key: string;
  fields: readonly CustomFormField[];
  /** So many more can't be shown. */
  missing?: number;
  /** What a form said that came back: its corrections belong to that alone. */
  returnedAs?: string;
}

/** A form that was sent with a bundle of requests, as the service answers. */
export interface RequestBundleFormData {
  fields: readonly RequestBundleFormField[];
  /** So many more can't be shown. */
  missing?: number;
  /** By staff key: those whom the fields name, unless they have left. */
  staffMembers?: Readonly<Record<string, NotifyStaffMember>> | null;
}

export interface RequestBundleFormField extends Omit<CustomFormField, keyof FieldEntry> {
  value?: string | null;
  attachments?:
    | readonly { fileName: string; uploadedAttachmentKey: string; virusScanningStatus: number }[]
    | null;
}

/**
 * Only then it can be sent. What an answer says doesn't matter: blanks are one, and so is "false". Without a field that
 * can't be shown, what was entered there would be lost.
 */
export function isRequestFormValid(form: CustomForm | undefined): boolean {
  if (!form || form.missing) return false;
  return form.fields.every((field) => !isMissing(field) && !isPendingValueChange(field));
}

/** Where a form can't be sent yet, it may be because of a field that is out of sight. */
export function describeMissing(form: CustomForm | undefined): string | undefined {
  const field = form?.fields.find(isMissing);
  if (field) return `Fill in ${field.name}`;
  if (form?.missing) return `${countOf(form.missing, 'field')} can't be shown`;
  const uploading = form?.fields.find(isPendingValueChange);
  return uploading && `Uploading ${uploading.name}`;
}

const isMissing = (field: CustomFormField) =>
  field.isRequired && !field.value && !isPendingValueChange(field);
const isPendingValueChange = ({ attachments }: CustomFormField) =>
  attachments?.some(({ isUploading }) => isUploading);
