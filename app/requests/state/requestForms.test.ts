import type { RootState } from 'app/foundation/state';
import { fieldCalled, staffCalled, taskCalled } from '../testRequests';
import {
  CustomFieldType,
  describeMissing,
  editRequestForm,
  getRequestFormForContext,
  isRequestFormValid,
  requestReducer,
  selectRequestStaff,
  selectRequestTask,
  setRequestForm,
} from './index';

type Action = Parameters<typeof requestReducer>[1];

const leaveForm = {
  key: 'leave',
  fields: [
    fieldCalled('Reason', CustomFieldType.ManualText, { isRequired: true }),
    fieldCalled('Papers', CustomFieldType.Attachment),
    fieldCalled('Unit', CustomFieldType.Dropdown),
  ],
};
const begin = setRequestForm(undefined, leaveForm);
const write = (value: string) =>
  editRequestForm(undefined, { fieldKey: 'Reason', entry: { value } });
const upload = (id: string, uploadedAttachmentKey?: string, isUploading = false) =>
  editRequestForm(undefined, {
    fieldKey: 'Papers',
    file: { id, filename: 'photo.jpg', isUploading, uploadedAttachmentKey },
  });
const start = (id: string) => upload(id, undefined, true);
const choose = (entry: object) => editRequestForm(undefined, { fieldKey: 'Unit', entry });

function after(actions: Action[], requestBundleKey?: string) {
  const requests = actions.reduce(requestReducer, undefined);
  const form = getRequestFormForContext({ requests } as RootState, requestBundleKey);
  const values = form?.fields.map(({ value }) => value ?? '');
  return { values, isValid: isRequestFormValid(form), form };
}

test.each<[name: string, actions: Action[], values: string[] | undefined, isValid: boolean]>([
  ['a required field that is empty holds the form up', [begin, write('')], ['', '', ''], false],
  [
    'two photos of one name are both sent, whichever is faster',
    [begin, write('Care'), start('1'), start('2'), upload('2', 'b'), upload('1', 'a')],
    ['Care', 'a,b', ''],
    true,
  ],
  [
    'a field that can’t be shown may be required, or hold something already',
    [setRequestForm(undefined, { ...leaveForm, missing: 1 }), write('Care')],
    ['Care', '', ''],
    false,
  ],
  [
    'a file under way holds the form up, and what is written meanwhile stays',
    [begin, start('1'), start('2'), write('Care'), upload('1', 'a')],
    ['Care', 'a', ''],
    false,
  ],
  [
    'a failed upload leaves nothing behind',
    [begin, write('Care'), start('1'), upload('1')],
    ['Care', '', ''],
    true,
  ],
  [
    'a file that was removed doesn’t come back',
    [
      begin,
      write('Care'),
      start('1'),
      upload('1', 'a'),
      editRequestForm(undefined, { fieldKey: 'Papers', removedFileId: '1' }),
      upload('1', 'a'),
    ],
    ['Care', '', ''],
    true,
  ],
  [
    'another task has another form, and a late upload has no place in it',
    [begin, start('1'), selectRequestTask(taskCalled('Vacation')), begin, upload('1', 'a')],
    ['', '', ''],
    false,
  ],
  [
    'so has another person',
    [selectRequestStaff(staffCalled('Ann')), begin, selectRequestStaff(staffCalled('Ben'))],
    undefined,
    false,
  ],
])('%s', (_name, actions, values, isValid) => {
  expect(after(actions)).toMatchObject({ values, isValid });
});

test.each<[told: string | undefined, actions: Action[]]>([
  ['Fill in Papers', [write('Care')]],
  ['Fill in Reason', [start('1')]],
  ['Uploading Papers', [write('Care'), start('1')]],
  [undefined, [write('Care'), start('1'), upload('1', 'a')]],
])('a form that can’t be sent yet says "%s"', (told, actions) => {
  const papers = fieldCalled('Papers', CustomFieldType.Attachment, { isRequired: true });
  const fields = [leaveForm.fields[0] ?? papers, papers];
  const { form } = after([setRequestForm(undefined, { key: 'leave', fields }), ...actions]);
  expect(describeMissing(form)).toBe(told);
});

test('a choice takes the place of all that was chosen before', () => {
  const { form } = after([
    begin,
    choose({ value: 'ICU', requestFormFieldValueKey: 'icu' }),
    choose({ value: 'ED' }),
  ]);
  expect(form?.fields[2]).toEqual({ ...leaveForm.fields[2], value: 'ED' });
});

test('the forms of bundles are kept apart, from each other and from the request in the making', () => {
  const actions = [
    begin,
    setRequestForm('one', leaveForm),
    setRequestForm('two', leaveForm),
    editRequestForm('one', { fieldKey: 'Reason', entry: { value: 'Care' } }),
    setRequestForm('two'),
    editRequestForm('two', { fieldKey: 'Reason', entry: { value: 'Late' } }),
  ];
  expect([undefined, 'one', 'two'].map((key) => after(actions, key).values?.[0])).toEqual([
    '',
    'Care',
    undefined,
  ]);
});
