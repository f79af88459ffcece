import { RequestConfigurationTaskDateSelectionType } from 'app/foundation/sharedTypes';
import { staffCalled, taskCalled } from '../testRequests';
import {
  chooseRequestDays,
  initialMakeRequestState,
  type MakeRequestState,
  makeRequestReducer,
  selectRequestStaff,
  selectRequestTask,
  setMakeRequestState,
  suggestRequest,
} from './makeRequest';
import { RequestConfigurationNecessityType } from './requestConfigurationTypes';

const { Hidden, Optional } = RequestConfigurationNecessityType;
const { RangeOfDates, SpecificDatesAndGuidedRequesting } =
  RequestConfigurationTaskDateSelectionType;

type Action = Parameters<typeof makeRequestReducer>[1];

const ann = staffCalled('Ann');
const ben = staffCalled('Ben');
const vacation = taskCalled('Vacation');
const dayShift = taskCalled('Day', {
  TimesNecessityType: Optional,
  RequestConfigurationTaskDateSelectionType: SpecificDatesAndGuidedRequesting,
  TaskDefaultStartTime: '07:00',
  TaskDefaultEndTime: '19:00',
});
const onCall = taskCalled('On Call', {
  TimesNecessityType: Optional,
  TaskDefaultStartTime: '00:03',
  TaskDefaultEndTime: '00:03',
});
const days = { selectedDays: ['2026-05-10'], selectedWaitlistDays: [] };

const decidedByBen = {
  approver: { approverUserKey: 'ben', name: 'Ben' },
  approverFilter: { tags: [], approverUserKeys: ['ben'] },
};

const forAnn = [selectRequestStaff(ann), selectRequestTask(vacation), chooseRequestDays(days)];

test.each<[name: string, actions: Action[], differsIn: Partial<MakeRequestState>]>([
  [
    'defaults are taken where nothing was chosen',
    [suggestRequest({ requestStaff: ann, requestTask: { of: 'Ann', task: vacation } })],
    { requestStaff: ann, requestTask: vacation, requestingType: RangeOfDates },
  ],
  [
    'a default never takes the place of a choice',
    [...forAnn, suggestRequest({ requestStaff: ben, requestTask: { of: 'Ann', task: dayShift } })],
    {
      requestStaff: ann,
      requestTask: vacation,
      requestingType: RangeOfDates,
      calendarState: days,
    },
  ],
  [
    'a task that was chosen before the person stays, and its approver may be another',
    [
      selectRequestTask(vacation),
      setMakeRequestState(decidedByBen),
      suggestRequest({ requestStaff: ann }),
    ],
    { requestStaff: ann, requestTask: vacation, requestingType: RangeOfDates },
  ],
  [
    "a colleague doesn't get one's own only task",
    [selectRequestStaff(ben), suggestRequest({ requestTask: { of: 'Ann', task: vacation } })],
    { requestStaff: ben },
  ],
  [
    'another person has other tasks, notes and times, but wants it bundled alike',
    [
      ...forAnn,
      setMakeRequestState({ notes: 'For Ann', credit: '1', isBundled: false }),
      selectRequestStaff(ben),
    ],
    { requestStaff: ben, calendarState: days, isBundled: false },
  ],
  [
    'another task has its own times, way to pick days and approvers, and other days are free',
    [...forAnn, setMakeRequestState(decidedByBen), selectRequestTask(dayShift)],
    {
      requestStaff: ann,
      requestTask: dayShift,
      startTime: '07:00',
      endTime: '19:00',
      requestingType: SpecificDatesAndGuidedRequesting,
    },
  ],
  [
    'the same person and task again change nothing',
    [...forAnn, selectRequestStaff({ ...ann }), selectRequestTask({ ...vacation })],
    {
      requestStaff: ann,
      requestTask: vacation,
      requestingType: RangeOfDates,
      calendarState: days,
    },
  ],
  [
    "the marker for no time isn't a time, neither with the task nor with the days",
    [selectRequestTask(onCall), chooseRequestDays(days, onCall)],
    { requestTask: onCall, requestingType: RangeOfDates, calendarState: days },
  ],
  [
    'a time that was chosen outlives the choice of days',
    [
      selectRequestTask(dayShift),
      setMakeRequestState({ startTime: '9:30' }),
      chooseRequestDays(days, dayShift),
    ],
    {
      requestTask: dayShift,
      requestingType: SpecificDatesAndGuidedRequesting,
      startTime: '9:30',
      endTime: '19:00',
      calendarState: days,
    },
  ],
  [
    'a time that was taken back stays away when the days are chosen',
    [
      selectRequestTask(dayShift),
      setMakeRequestState({ startTime: '', endTime: '' }),
      chooseRequestDays(days, dayShift),
    ],
    {
      requestTask: dayShift,
      requestingType: SpecificDatesAndGuidedRequesting,
      startTime: '',
      endTime: '',
      calendarState: days,
    },
  ],
  [
    'a credit goes that nobody sees on these days',
    [
      ...forAnn,
      setMakeRequestState({ credit: '8' }),
      chooseRequestDays(days, { ...vacation, CreditNecessityType: Hidden }),
    ],
    {
      requestStaff: ann,
      requestTask: { ...vacation, CreditNecessityType: Hidden },
      requestingType: RangeOfDates,
      calendarState: days,
    },
  ],
  [
    'another way to pick days begins without any',
    [...forAnn, setMakeRequestState({ requestingType: SpecificDatesAndGuidedRequesting })],
    {
      requestStaff: ann,
      requestTask: vacation,
      requestingType: SpecificDatesAndGuidedRequesting,
    },
  ],
])('%s', (_name, actions, differsIn) => {
  expect(actions.reduce(makeRequestReducer, initialMakeRequestState)).toEqual({
    ...initialMakeRequestState,
    ...differsIn,
  });
});
