import {
  chooseHomeSchedule,
  type HomeChoices,
  myScheduleView,
  ScheduleViewTypes,
  type ViewData,
} from './index';

const { CurrentUser, ByStaff, ByTask, RealTime, SwapMarket } = ScheduleViewTypes;

const own = myScheduleView;
const whole: ViewData = { name: 'Schedule', key: 'Schedule', supportedViewTypes: [ByStaff] };
const daily: ViewData = { name: 'Daily Schedule', key: 'DailySchedule' };
const market: ViewData = { name: 'Available Shifts', key: 'SwapMarketWithMySchedule' };
const link: ViewData = { name: 'ICU', linkKey: 'l1', supportedViewTypes: [ByTask, RealTime] };
const region: ViewData = {
  name: 'Region',
  linkKey: 'l3',
  supportedViewTypes: [ByStaff, ByTask],
  isOrganizationQuickLink: true,
};
const oldLink: ViewData = { name: 'Old', linkKey: 'l2', supportedViewTypes: [] };
const nurses: ViewData = {
  name: 'ICU',
  key: 'n1',
  isScheduleView: true,
  supportedViewTypes: [ByStaff, ByTask],
};
const listed = [
  { title: 'Standard Views', key: 1, data: [own, whole, daily, market] },
  { title: 'Wards', key: 'a', data: [link, oldLink, region] },
  { title: 'Favourites', key: 'b', data: [link] },
  { title: 'Nurse Views', key: 2, data: [{ name: 'ICU', key: 'n0' }, nurses] },
];

const chosen = (view: ViewData, change: Partial<HomeChoices> = {}): HomeChoices => ({
  views: { north: view },
  lastCompanyKey: 'north',
  ...change,
});

describe('the view on Home', () => {
  const renamed = { ...link, name: 'Intensive Care' };
  const removed = { name: 'Gone', linkKey: 'l9' };
  const answered = listed;
  const unanswered: typeof listed = [];
  const incomplete = listed.map((section) => ({ ...section, missing: 1 }));

  test.each<[string, HomeChoices, typeof listed, ViewData, boolean]>([
    ['was never chosen', { views: {} }, answered, own, false],
    ['is as the service names it now', chosen(renamed), answered, link, false],
    ['is told from another of its name', chosen(nurses), answered, nurses, false],
    ['shows before the service has answered', chosen(removed), unanswered, removed, false],
    ['is offered no more', chosen(removed), answered, own, true],
    ['may be what the list lacks', chosen(removed), incomplete, removed, false],
    [
      'is offered no more, and was left behind',
      chosen(removed, { lastCompanyKey: 'south' }),
      answered,
      own,
      false,
    ],
    [
      'belongs to another company',
      { views: { south: link }, lastCompanyKey: 'south' },
      answered,
      own,
      false,
    ],
    ['is one’s own schedule, which needs no offer', chosen(own), listed.slice(1), own, false],
  ])('%s', (_, choices, sections, view, isChoiceGone) => {
    expect(chooseHomeSchedule(choices, 'north', sections)).toMatchObject({ view, isChoiceGone });
  });
});

describe('is ordered', () => {
  test.each<[ViewData, string | undefined, string | undefined, number]>([
    // The view, what it is displayed by, and the latest choice but "Default".
    [own, undefined, undefined, CurrentUser],
    [own, 'Real Time', 'Real Time', CurrentUser],
    [link, undefined, undefined, ByTask],
    [link, 'Default', undefined, ByTask],
    [link, 'Default', 'Real Time', RealTime],
    [link, 'Real Time', 'Real Time', RealTime],
    [link, 'Staff', 'Staff', ByTask],
    [link, 'damaged', 'Real Time', ByTask],
    [region, 'Staff', 'Staff', ByStaff],
    [region, 'Real Time', 'Real Time', RealTime],
    [oldLink, 'Staff', 'Staff', ByStaff],
    [oldLink, 'Real Time', 'Real Time', RealTime],
    [nurses, 'Default', 'Staff', ByStaff],
    [nurses, 'Real Time', 'Real Time', ByTask],
    [whole, 'Task', 'Task', ByStaff],
    [whole, 'Real Time', 'Real Time', ByStaff],
    [daily, 'Staff', 'Staff', ByStaff],
    [daily, 'Real Time', 'Real Time', ByTask],
    [market, 'Staff', 'Staff', SwapMarket],
  ])('%j displayed by %s, before by %s', (view, displayBy, lastDisplayBy, viewType) => {
    const choices = chosen(view, { displayBy, lastDisplayBy });
    expect(chooseHomeSchedule(choices, 'north', listed).viewType).toBe(viewType);
  });
});
