import { CommonKeyboardAwareScrollView, missingRows, useFormFocus } from 'app/kit';
import { CustomFieldType, type CustomForm } from '../state';
import { FormField } from './fields/FormField';
import type { FormPlace } from './formPlace';

type EditRequestFormProps = FormPlace & { form: CustomForm };

/** All fields of a form, to be filled in. */
export function EditRequestForm({ form, ...place }: EditRequestFormProps) {
  const { notesOf, iOSKeyboardToolbarProps } = useFormFocus();
  const texts = form.fields.filter(({ type }) => type === CustomFieldType.ManualText);
  return (
    <CommonKeyboardAwareScrollView iOSKeyboardToolbarProps={iOSKeyboardToolbarProps}>
      {missingRows(form.missing ?? 0, 'field')}
      {form.fields.map((field) => (
        <FormField
          key={field.key}
          {...place}
          {...(field.type === CustomFieldType.ManualText && notesOf(texts.indexOf(field)))}
          field={field}
          requestFormKey={form.key}
        />
      ))}
    </CommonKeyboardAwareScrollView>
  );
}
