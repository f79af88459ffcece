import { render, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { configureStore } from 'app/root/store';
import { type Company, populateCompanies, selectMyCompany } from 'app/session/companies';
import { navigationSelectors } from 'app/session/place';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { CustomFieldType, isRequestFormValid, type RequestBundleFormData } from '../state';
import { fieldCalled } from '../testRequests';
import { EditRequestForm } from './EditRequestForm';
import {
  getRequestFormSubmissionData,
  projectRequestBundleFormDataToCustomRequestForm,
} from './formRecords';
import { ReadOnlyFieldElementContainer } from './ReadOnlyFieldElementContainer';

const COMPANY: Company = {
  CompanyKey: 'north',
  Name: 'North Hospital',
  DateFormat: 'D/M/YYYY',
  TimeFormat: 'H:mm',
  IanaTimeZone: 'America/New_York',
};

const { Attachment, Checkbox, DatePicker, Dropdown, ManualText, NotifyStaff } = CustomFieldType;

const person = (staffKey: string, order: number) => ({ staffKey, abbreviation: staffKey, order });

/** Ben has left since. */
const staffMembers = { ann: person('ann', 1), eve: person('eve', 3) };

const sent = {
  fields: [
    { name: 'From', type: DatePicker, value: '2026-03-09' },
    // From the web site.
    { name: 'Until', type: DatePicker, value: 'Mar 12, 2026' },
    { name: 'Agreed', type: Checkbox, value: 'TRUE' },
    { name: 'Locker', type: Checkbox, value: null },
    { name: 'Unit', type: Dropdown, value: 'ICU', isRequired: true },
    { name: 'Why', type: ManualText, value: '' },
    { name: 'Tell', type: NotifyStaff, value: 'ann,ben,eve' },
    { name: 'Nobody', type: NotifyStaff, value: 'ben,eve' },
    {
      name: 'Papers',
      type: Attachment,
      value: 'a',
      attachments: [{ fileName: 'note.pdf', uploadedAttachmentKey: 'a', virusScanningStatus: 1 }],
    },
  ].map(({ name, type, ...field }) => ({ ...fieldCalled(name, type), ...field })),
  staffMembers,
} as RequestBundleFormData;

function openNorth(page: ReactNode) {
  const { store } = configureStore();
  store.dispatch(populateCompanies([COMPANY]));
  store.dispatch(selectMyCompany(COMPANY));
  render(<Provider store={store}>{page}</Provider>);
  return store;
}

test.each([
  [false, 'RequestBundleFormSelectedNotifyStaffPage'],
  [true, 'NotificationCenterRequestBundleFormSelectedNotifyStaffPage'],
])(
  'a form that was sent can be read, and leads to all who were told',
  async (isFromNotifications, page) => {
    const store = openNorth(
      sent.fields.map((field) => (
        <ReadOnlyFieldElementContainer
          key={field.key}
          fieldData={field}
          isFromNotifications={isFromNotifications}
          requestBundleKey="bundle"
          staffMembers={staffMembers}
        />
      )),
    );

    for (const text of ['9/3/2026', 'Mar 12, 2026', 'ICU', 'note.pdf', 'ann'])
      screen.getByText(text);
    await userEvent.click(screen.getByText('Agreed'));
    screen.getByRole('checkbox', { name: 'Agreed', checked: true });

    const inView = () => navigationSelectors.getCurrentNavRoute(store.getState());
    const before = inView();
    await userEvent.click(screen.getByText('Nobody'));
    expect(inView()).toBe(before);
    await userEvent.click(screen.getByText('+2'));
    expect(inView()).toMatchObject({
      name: page,
      params: { requestBundleKey: 'bundle', requestFieldKey: 'Tell', fieldName: 'Tell' },
    });
  },
);

test('a form that came back can be corrected, and goes out as it was', () => {
  const form = projectRequestBundleFormDataToCustomRequestForm('leave', sent);
  openNorth(<EditRequestForm form={form} requestBundleKey="b" routePrefix="RequestBundle" />);
  for (const text of ['9/3/2026', 'Mar 12, 2026', 'ICU']) screen.getByText(text);
  expect(isRequestFormValid(form)).toBe(true);
  expect(form.fields[6]?.staffMembers).toEqual([staffMembers.ann, staffMembers.eve]);
  expect(getRequestFormSubmissionData(form)).toEqual({
    requestFormKey: 'leave',
    values: [
      ['From', '2026-03-09'],
      ['Until', 'Mar 12, 2026'],
      ['Agreed', 'TRUE'],
      ['Locker', 'false'],
      ['Unit', 'ICU'],
      ['Why', ''],
      ['Tell', 'ann,ben,eve'],
      ['Nobody', 'ben,eve'],
      ['Papers', 'a'],
    ].map(([requestFieldKey, value]) => ({ requestFieldKey, value })),
  });
});
