import type { Task } from '../hospital/tasks.ts';
import { FieldType, type FormField, LEAVE_FORM } from './leaveForm.ts';
import { requestFormKeyOf } from './requestableTasks.ts';

/** As the app sends it with a request. */
export type SentForm = {
  requestFormKey: string;
  values: { requestFieldKey: string; value: string | null; requestFormFieldValueKey?: string }[];
};

export const answerTo = (form: SentForm | undefined, field: FormField) =>
  form?.values.find(({ requestFieldKey }) => requestFieldKey === field.key)?.value;

/** Lists of keys are one text. */
export const keysIn = (value: string | null | undefined) => value?.split(',').filter(Boolean) ?? [];

/** Why the form can't be taken; nothing when it can. */
export function findFault(
  task: Task,
  form: SentForm | undefined,
  files: ReadonlyMap<string, unknown>,
): string | undefined {
  const formKey = requestFormKeyOf(task);
  if (formKey !== (form?.requestFormKey ?? null)) return 'This is not the form of this request';
  if (!formKey) return undefined;
  for (const field of LEAVE_FORM.fields) {
    const value = answerTo(form, field);
    if (field.isRequired && !value) return `${field.name} is required`;
    if (field.type === FieldType.files && !keysIn(value).every((key) => files.has(key))) {
      return `${field.name}: a file is missing`;
    }
  }
  return undefined;
}
