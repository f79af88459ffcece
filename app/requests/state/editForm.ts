import { isAttached } from 'app/attachments/state';
import type { CustomForm, CustomFormField, FieldEntry, FormAttachment } from './customForm';

/** What a person, or an upload that they began, does to one field. */
export type FieldEdit =
  | { entry: FieldEntry }
  /** Told as its upload starts, and as it ends. Without a key it has failed. */
  | { file: FormAttachment }
  | { removedFileId: string };

export type FormEdit = FieldEdit & { fieldKey: string };

/** The form with the edit in it. An edit of a field that isn't there changes nothing. */
export function editForm(form: CustomForm, edit: FormEdit): CustomForm {
  const fields = form.fields.map((field) =>
    field.key === edit.fieldKey ? enter(field, entryOf(field, edit)) : field,
  );
  return { ...form, fields };
}

/** The entry takes the place of all that was entered before. */
function enter(field: CustomFormField, entry: FieldEntry): CustomFormField {
  const { value, requestFormFieldValueKey, staffMembers, attachments, ...definition } = field;
  return { ...definition, ...entry };
}

function entryOf({ attachments = [] }: CustomFormField, edit: FormEdit): FieldEntry {
  if ('entry' in edit) return edit.entry;
  if ('removedFileId' in edit) {
    return entryWithFiles(attachments.filter(({ id }) => id !== edit.removedFileId));
  }
  const { file } = edit;
  const files = file.isUploading
    ? [...attachments, file]
    : attachments.map((known) => (known.id === file.id ? file : known));
  return entryWithFiles(files.filter(isAttached));
}

const entryWithFiles = (attachments: readonly FormAttachment[]): FieldEntry => ({
  attachments,
  value: attachments.flatMap(({ uploadedAttachmentKey }) => uploadedAttachmentKey ?? []).join(','),
});
