import { randomBytes } from 'node:crypto';
import { asked, rotaOrRefuse } from '../../calls/asked.ts';
import { type Endpoints, inCompany } from '../../calls/endpoint.ts';
import { pagesOf } from '../../messages/pageBook.ts';
import { Refusal } from '../../web/answer.ts';

const BY_STAFF = 1;
const BY_TASK = 2;
const MARKET_WITH_OWN = 4;
const MARKET = 5;
const DAILY = 7;

/** What the screens around an entry ask for and send. */
export const scheduleDetails: Endpoints = {
  'GET schedule/list': inCompany((question) => ({
    Name: 'Schedules',
    Schedules: [
      schedule('ScheduleByStaff', 'Schedule By Staff', BY_STAFF),
      schedule('ScheduleByTask', 'Schedule By Task', BY_TASK),
      { ...schedule('YearAtAGlance', 'Year at a Glance', BY_STAFF), IsWebView: true, ViewMode: 12 },
      schedule('DailyScheduleNew', 'Daily Schedule', DAILY),
      ...marketSchedules(asked(question).marketName),
    ],
  })),
  'GET schedule/link/timeZones': inCompany(() => [
    timeZone('America/New_York', 'ET', 'Eastern Time'),
    timeZone('America/Chicago', 'CT', 'Central Time'),
    timeZone('Europe/London', 'GMT', 'Greenwich Mean Time'),
  ]),
  'POST OnCall/StartAuthenticationHandoff': inCompany(({ query }) => {
    if (!query('RedirectUri').startsWith('https://')) throw new Refusal(400);
    return { secureCode: randomBytes(12).toString('base64') };
  }),
  'POST sendPage/send': inCompany(({ company, body, world }) => {
    const recipient = body('RecipientStaffMemberKey');
    const number = body('CallbackNumber');
    const rota = rotaOrRefuse(world, company);
    const isKnown = rota.staff.some(({ staffKey }) => staffKey === recipient);
    const IsValid = isKnown && number !== '';
    if (IsValid) pagesOf(rota).push({ recipient, number });
    return { IsValid };
  }),
};

const marketSchedules = (name: string | undefined) =>
  name === undefined
    ? []
    : [
        schedule('SwapMarket', name, MARKET),
        schedule('SwapMarketWithMySchedule', `${name} With My Schedule`, MARKET_WITH_OWN),
      ];

const schedule = (Key: string, Name: string, ViewType: number) => ({
  Key,
  Name,
  ScheduleKey: Key,
  IsWebView: false,
  ViewType,
  ViewMode: 0,
  // It opens in the first of them.
  SupportedViewTypes: ViewType === BY_TASK ? [BY_TASK, BY_STAFF] : [BY_STAFF, BY_TASK],
});

const timeZone = (Id: string, Abbreviation: string, DisplayName: string) => ({
  Id,
  Abbreviation,
  DisplayName,
});
