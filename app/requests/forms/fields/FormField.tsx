import { useThunkDispatch } from 'app/foundation/state';
import { CommonNotes, type useFormFocus } from 'app/kit';
import { memo } from 'react';
import {
  CustomFieldType,
  type CustomFormField,
  editRequestForm,
  type FieldEdit,
} from '../../state';
import type { FormPlace } from '../formPlace';
import { AttachmentField } from './AttachmentField';
import { CheckBoxField } from './CheckBoxField';
import { DateField } from './DateField';
import { SectionDivider } from './SectionDivider';
import { SelectField } from './SelectField';

const MAX_TEXT_LENGTH = 1000;

type FormFieldProps = FormPlace &
  Partial<ReturnType<ReturnType<typeof useFormFocus>['notesOf']>> & {
    requestFormKey: string;
    field: CustomFormField;
  };

/** Whatever is entered goes into the form at once, and only the row that changed is drawn again. */
export const FormField = memo(function FormField({
  field,
  requestFormKey,
  routePrefix,
  requestBundleKey,
  onPressNotes = () => {},
  ...focus
}: FormFieldProps) {
  const dispatch = useThunkDispatch();
  const { key: fieldKey, name, type, value } = field;
  const enter = (entered: string) => change({ entry: { value: entered } });
  const clear = () => change({ entry: {} });
  const change = (edit: FieldEdit) =>
    dispatch(editRequestForm(requestBundleKey, { fieldKey, ...edit }));

  switch (type) {
    case CustomFieldType.SectionDivider:
      return <SectionDivider name={name} />;
    case CustomFieldType.ManualText:
      return (
        <CommonNotes
          {...focus}
          blurOnSubmit={false}
          enablesReturnKeyAutomatically
          isPlaceHolderText
          label={name}
          maxLength={MAX_TEXT_LENGTH}
          notes={value ?? ''}
          onNotesChange={enter}
          onPressNotes={onPressNotes}
          placeHolderText={field.isRequired ? 'Required' : 'Optional'}
          rowLabelSubText={field.prompt ?? undefined}
        />
      );
    case CustomFieldType.Checkbox:
      return <CheckBoxField field={field} onEnter={enter} />;
    case CustomFieldType.DatePicker:
      return <DateField field={field} onClear={clear} onEnter={enter} />;
    case CustomFieldType.Attachment:
      return (
        <AttachmentField
          field={field}
          onFile={(file) => change({ file })}
          onRemove={(removedFileId) => change({ removedFileId })}
        />
      );
    case CustomFieldType.Dropdown:
    case CustomFieldType.Autocomplete:
    case CustomFieldType.NotifyStaff:
      return (
        <SelectField
          field={field}
          onClear={clear}
          requestBundleKey={requestBundleKey}
          requestFormKey={requestFormKey}
          routePrefix={routePrefix}
          type={type}
        />
      );
    default:
      // A kind that this version doesn't know.
      return null;
  }
});
