import { AttachmentFileLabel } from 'app/attachments';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { navigate } from 'app/session/navigation';
import { memo } from 'react';
import { CustomFieldType, type NotifyStaffMember, type RequestBundleFormField } from '../state';
import { CheckBoxField } from './fields/CheckBoxField';
import { FormFieldRow } from './fields/FormFieldRow';
import { RequestFormStaffMember } from './fields/RequestFormStaffMember';
import { SectionDivider } from './fields/SectionDivider';
import { describeDay, keysIn } from './formRecords';
import type { SelectedStaffParams } from './pages/RequestBundleFormSelectedNotifyStaffPage';

type ReadOnlyFieldProps = {
  fieldData: RequestBundleFormField;
  /** Those whom the form names, by staff key. */
  staffMembers?: Readonly<Record<string, NotifyStaffMember>> | null;
  requestBundleKey: string;
  isFromNotifications: boolean;
};

/** A field of a form that was sent. */
export const ReadOnlyFieldElementContainer = memo(function ReadOnlyFieldElementContainer(
  props: ReadOnlyFieldProps,
) {
  const { name, type, value, attachments } = props.fieldData;
  const company = useAppSelector(getSelectedCompanyOrThrow);
  switch (type) {
    case CustomFieldType.SectionDivider:
      return <SectionDivider name={name} />;
    case CustomFieldType.Checkbox:
      return <CheckBoxField field={props.fieldData} />;
    case CustomFieldType.DatePicker:
      return <FormFieldRow name={name}>{describeDay(value, company)}</FormFieldRow>;
    case CustomFieldType.ManualText:
    case CustomFieldType.Dropdown:
    case CustomFieldType.Autocomplete:
      return <FormFieldRow name={name}>{value}</FormFieldRow>;
    case CustomFieldType.Attachment:
      return (
        <FormFieldRow name={name}>
          {attachments?.map(({ fileName, uploadedAttachmentKey, virusScanningStatus }) => (
            <AttachmentFileLabel
              key={uploadedAttachmentKey}
              companyKey={company.CompanyKey}
              isMessageAttachmentsEnabled
              name={fileName}
              uploadAttachmentKey={uploadedAttachmentKey}
              virusScanStatus={virusScanningStatus}
            />
          ))}
        </FormFieldRow>
      );
    case CustomFieldType.NotifyStaff:
      return <NotifiedStaffRow {...props} />;
    default:
      return null;
  }
});

/** Leads to everybody who was named. */
function NotifiedStaffRow({
  fieldData: { key, name, value },
  staffMembers,
  requestBundleKey,
  isFromNotifications,
}: ReadOnlyFieldProps) {
  const dispatch = useThunkDispatch();
  const staffKeys = keysIn(value);
  const first = staffMembers?.[staffKeys[0] ?? ''];
  const params: SelectedStaffParams = { requestBundleKey, requestFieldKey: key, fieldName: name };
  const page = 'RequestBundleFormSelectedNotifyStaffPage';
  const open = () =>
    void dispatch(navigate(isFromNotifications ? `NotificationCenter${page}` : page, { params }));
  return (
    <FormFieldRow name={name} onPress={first && open}>
      <RequestFormStaffMember badgeCount={staffKeys.length - 1} staff={first} />
    </FormFieldRow>
  );
}
