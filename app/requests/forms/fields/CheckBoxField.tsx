import { DozaraCheckBox, tickProps } from 'app/kit';
import { View } from 'react-native';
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
  const box = (
    <DozaraCheckBox
      isChecked={isTicked}
      isDisabled={!onEnter}
      label={name}
      value={value ?? 'false'}
    />
  );
  if (!onEnter) return <FormFieldRow accessory={box} name={name} />;
  return (
    <FormFieldRow
      {...describeField(field)}
      {...tickProps(isTicked, name)}
      accessory={<View aria-hidden>{box}</View>}
      onPress={() => onEnter(String(!isTicked))}
    />
  );
}
