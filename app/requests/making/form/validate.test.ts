import { RequestConfigurationTaskDateSelectionType } from 'app/foundation/sharedTypes';
import {
  AddRequestNoteRequiredType,
  initialMakeRequestState,
  type MakeRequestState,
  NO_DAYS,
  RequestConfigurationNecessityType,
  type RequestTask,
} from '../../state';
import { staffCalled, taskCalled } from '../../testRequests';
import { validate } from './validate';

const { Required, Optional } = RequestConfigurationNecessityType;
const { RangeOfDates, SpecificDatesAndGuidedRequesting: SingleDays } =
  RequestConfigurationTaskDateSelectionType;

const complete: MakeRequestState = {
  ...initialMakeRequestState,
  requestStaff: staffCalled('Ann'),
  requestTask: taskCalled('Vacation'),
  requestingType: RangeOfDates,
  calendarState: { ...NO_DAYS, startDate: '2026-03-09', endDate: '2026-03-11' },
};
const withTask = (rules: Partial<RequestTask>) => ({ requestTask: taskCalled('Day', rules) });

test.each<[name: string, changes: Partial<MakeRequestState>, message: string | undefined]>([
  ['all that the task asks for is there', {}, undefined],
  ['no days', { calendarState: NO_DAYS }, 'Select a start and end date'],
  ['no single days', { requestingType: SingleDays }, 'Select at least one date'],
  ['nobody', { requestStaff: undefined }, 'Select a staff member'],
  ['times', withTask({ TimesNecessityType: Required }), 'Select a start time'],
  ['no times where they are optional', withTask({ TimesNecessityType: Optional }), undefined],
  [
    'one of two times',
    { ...withTask({ TimesNecessityType: Optional }), startTime: '7:00' },
    'Select an end time',
  ],
  ['a credit', withTask({ CreditNecessityType: Required }), 'Enter a credit value'],
  ['a credit without a digit', { credit: '.' }, 'Enter a credit value'],
  [
    'a note of nothing but blanks',
    {
      ...withTask({ AddRequestNoteRequiredType: AddRequestNoteRequiredType.Required }),
      notes: ' \n',
    },
    'Enter a note',
  ],
  ['an approver', withTask({ IsApproverSelectionRequired: true }), 'Select an approver'],
])('a request is complete or says what it lacks: %s', (_name, changes, message) => {
  expect(validate({ ...complete, ...changes }, true)).toBe(message);
});
