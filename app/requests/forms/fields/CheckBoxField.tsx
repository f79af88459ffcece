import { CheckBoxMark, DozaraCheckBox, tickProps } from 'app/kit';
import type { CustomFormField } from '../../state';
import { describeField, FormFieldRow } from './FormFieldRow';

type CheckBoxFieldProps = {
  field: Omit<CustomFormField, 'attachments'>;
  /** Without it the box can only be read. */
  onEnter?: (value: string) => void;
};

/** A touch anywhere ticks or unticks it. */
export function CheckBoxField({ field, onEnter }: CheckBoxFieldProps) {
  const { name, value } = field;
  const isTicked = value?.toLowerCase() === 'true';
  if (!onEnter) {
    return (
      <FormFieldRow
        accessory={<DozaraCheckBox isChecked={isTicked} isDisabled label={name} />}
        name={name}
      />
    );
  }
  return (
    <FormFieldRow
      {...describeField(field)}
      {...tickProps(isTicked, name)}
      accessory={<CheckBoxMark isChecked={isTicked} />}
      onPress={() => onEnter(String(!isTicked))}
    />
  );
}
