import { companyOrRefuse } from '../../calls/access.ts';
import { rotaOrRefuse } from '../../calls/asked.ts';
import { type CompanyQuestion, type Endpoints, inCompany } from '../../calls/endpoint.ts';
import { dateOf, dayNumber, mondayOf } from '../../hospital/days.ts';
import type { Rota } from '../../hospital/hospital.ts';
import { keyOf } from '../../hospital/keys.ts';
import type { Task } from '../../hospital/tasks.ts';
import { pascalCase } from '../../schedule/records.ts';
import { unitsOf, viewsOf } from '../../schedule/views.ts';
import { Refusal } from '../../web/answer.ts';

const BY_STAFF = 1;
const BY_TASK = 2;
const REAL_TIME = 3;

const WEEKS_PER_PERIOD = 6;
const PERIODS_BEFORE = 2;
const PERIODS = 8;

export const scheduleViews: Endpoints = {
  'GET schedule/views': inCompany((question) => ({
    scheduleViews: viewsOf(rotaAskedFor(question)),
    viewType: BY_STAFF,
  })),
  'GET schedule/periods': inCompany((question) => {
    rotaAskedFor(question);
    const days = WEEKS_PER_PERIOD * 7;
    const today = mondayOf(dayNumber(question.world.clock.now().toISOString().slice(0, 10)));
    const current = Math.floor(today / days) - PERIODS_BEFORE;
    return {
      items: Array.from({ length: PERIODS }, (_, index) => {
        const first = mondayOf((current + index) * days);
        return {
          key: keyOf('period', current + index),
          startDate: `${dateOf(first)}T00:00:00`,
          endDate: `${dateOf(first + days - 1)}T00:00:00`,
        };
      }),
    };
  }),
  'GET schedule/scheduleViews': inCompany((question) => {
    const rota = rotaAskedFor(question);
    return {
      standardViews: STANDARD_VIEWS,
      links: {
        data: sectionsOf(rota).map(({ links, ...section }) => ({
          ...section,
          links: links
            .filter(({ publicUrl }) => !publicUrl)
            .map(({ holds: _, ...link }) => ({
              ...link,
              isTaskDisplaysFromDefaultOnlyEnabled: false,
            })),
        })),
      },
      nurseViews: viewsOf(rota).map((view) => ({ ...view, scheduleKey: view.scheduleViewKey })),
    };
  }),
  'GET schedule/linkCollection': inCompany((question) => ({
    Data: sectionsOf(rotaAskedFor(question)).map(({ links, ...section }) => ({
      ...pascalCase(section),
      Links: links.map(({ holds: _, name, ...link }) => ({ ...pascalCase(link), Label: name })),
    })),
    IsExpandedMobileLinkCollectionNavigation: false,
  })),
};

const STANDARD_VIEWS = [
  ['MySchedule', 'My Schedule'],
  ['ScheduleByStaff', 'Schedule By Staff'],
  ['ScheduleByTask', 'Schedule By Task'],
  ['SwapMarketWithMySchedule', 'Available Shifts'],
].map(([key, name]) => ({ key, name, isWebView: false, scheduleKey: key }));

const rotaAskedFor = ({ account, world, query }: CompanyQuestion) =>
  rotaOrRefuse(world, companyOrRefuse(world, account, query('CompanyKey')));

type Link = {
  name: string;
  linkKey: string;
  scheduleKey: string;
  scheduleViewType: number;
  supportedViewTypes: number[];
  isOrganizationQuickLink: boolean;
  hasMultipleTimeZones: boolean;
  /** Of a page of the web that opens in place of a schedule. */
  publicUrl?: string;
  /** Whether its schedule has the task. */
  holds: (task: Task) => boolean;
};

function linkTo(name: string, number: number, link: Partial<Link> = {}): Link {
  return {
    name,
    linkKey: keyOf('link', number),
    scheduleKey: keyOf('link', number),
    scheduleViewType: BY_TASK,
    supportedViewTypes: [BY_STAFF, BY_TASK, REAL_TIME],
    isOrganizationQuickLink: false,
    hasMultipleTimeZones: false,
    holds: () => true,
    ...link,
  };
}

function sectionsOf(rota: Rota) {
  const wards = unitsOf(rota).map((unit, index) =>
    linkTo(unit, index + 1, { holds: (task) => task.unit === unit }),
  );
  const onCall = rota.tasks
    .filter(({ name }) => name.endsWith('On Call'))
    .map(({ name, taskKey }, index) =>
      linkTo(name, 500 + index, { holds: (task) => task.taskKey === taskKey }),
    );
  const wholeHospital = [
    linkTo('Everyone on Duty', 900, { isOrganizationQuickLink: true }),
    linkTo('All Sites', 901, { hasMultipleTimeZones: true }),
    linkTo('Regional On-Call Directory', 902, { publicUrl: 'https://oncall.example.org/region' }),
  ];
  return Object.entries({ Wards: wards, 'On Call': onCall, 'Whole Hospital': wholeHospital }).map(
    ([name, links], index) => ({
      name,
      linkCollectionSectionKey: keyOf('link', 1001 + index),
      links,
    }),
  );
}

export function linkOrRefuse(rota: Rota, key: string) {
  const link = sectionsOf(rota)
    .flatMap(({ links }) => links)
    .find(({ linkKey }) => linkKey === key);
  if (!link) throw new Refusal(404);
  return link;
}
