import { useThunkDispatch } from 'app/foundation/state';
import { ClearableRow } from 'app/kit';
import { navigate } from 'app/session/navigation';
import { CustomFieldType, type CustomFormField } from '../../state';
import type { FieldPageParams, FormPlace } from '../formPlace';
import { describeField, FormFieldRow } from './FormFieldRow';
import { RequestFormStaffMember } from './RequestFormStaffMember';

const PAGES = {
  [CustomFieldType.Dropdown]: 'RequestFormDropDownSelect',
  [CustomFieldType.Autocomplete]: 'RequestFormAutoCompleteSelect',
  [CustomFieldType.NotifyStaff]: 'RequestFormNotifyStaffSelect',
} as const;

type SelectFieldProps = FormPlace & {
  requestFormKey: string;
  field: CustomFormField;
  type: keyof typeof PAGES;
  onClear: () => void;
};

/** A field with a page of its own. */
export function SelectField({ field, type, routePrefix, onClear, ...place }: SelectFieldProps) {
  const dispatch = useThunkDispatch();
  const params: FieldPageParams = { ...place, fieldData: field };
  const { staffMembers = [], value } = field;
  // The other pages can also be left with nothing.
  const isClearable = type === CustomFieldType.Dropdown && value && !field.isRequired;
  return (
    <ClearableRow label={field.name} onClear={isClearable ? onClear : undefined}>
      <FormFieldRow
        {...describeField(field)}
        onPress={() => void dispatch(navigate(`${routePrefix}${PAGES[type]}`, { params }))}
      >
        {type === CustomFieldType.NotifyStaff ? (
          <RequestFormStaffMember badgeCount={staffMembers.length - 1} staff={staffMembers[0]} />
        ) : (
          value
        )}
      </FormFieldRow>
    </ClearableRow>
  );
}
