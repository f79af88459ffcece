import { rotaOrRefuse } from '../../calls/asked.ts';
import { type CompanyQuestion, type Endpoints, inCompany } from '../../calls/endpoint.ts';
import type { Rota } from '../../hospital/hospital.ts';
import type { StaffMember } from '../../hospital/staff.ts';
import { taskFilters } from '../../requests/taskFilters.ts';
import { styleRecord } from '../../schedule/scheduleItems.ts';
import { viewsOf } from '../../schedule/views.ts';

const FilterType = { staff: 0, staffTag: 1, task: 2, taskTag: 3, scheduleView: 4 } as const;
const ResourceType = { staff: 0, task: 1 } as const;

/** By what lists of shifts can be narrowed down. */
export const swapFilters: Endpoints = {
  'GET swap/filterTaskOptions': inCompany((question) => tasksOf(rotaOf(question))),
  'GET swap/filterTwoWayTaskOptions': inCompany((question) => tasksOf(rotaOf(question))),
  'GET availableShifts/filterTaskOptions': inCompany((question) => tasksOf(rotaOf(question))),
  'GET filter/filteringStaffOptions': inCompany((question) => {
    const { staff, openShift } = rotaOf(question);
    const isWithOpen = question.optionalQuery('IncludeOpenFilter') === 'true';
    return {
      filters: [
        {
          filterType: FilterType.staffTag,
          filterValues: teams(staff).map((members, index) => ({
            key: `team${index + 1}`,
            label: `Team ${index + 1}`,
            category: 'Team',
            style: { colorForegroundHex: 'FFFFFF', colorBackgroundHex: '2F7D32' },
            resources: { keys: members.map(({ staffKey }) => staffKey) },
          })),
        },
        {
          filterType: FilterType.staff,
          filterValues: (isWithOpen ? [openShift, ...staff] : staff).map((member) => ({
            key: member.staffKey,
            label: `${member.firstName} ${member.lastName}`,
            style: styleRecord(member.style),
            isOpenFilter: member.isOpenShift,
          })),
        },
      ],
    };
  }),
  'GET filter/filterScheduleViewOptions': inCompany((question) => {
    const { staff, ...rota } = rotaOf(question);
    return {
      filters: [
        {
          filterType: FilterType.scheduleView,
          filterValues: viewsOf({ staff, ...rota }).map(({ scheduleViewKey, abbreviation }) => ({
            key: scheduleViewKey,
            label: abbreviation,
            resources: [
              { type: ResourceType.staff, keys: staff.map(({ staffKey }) => staffKey) },
              {
                type: ResourceType.task,
                keys: rota.tasks
                  .filter(({ unit }) => unit === abbreviation)
                  .map(({ taskKey }) => taskKey),
              },
            ],
          })),
        },
      ],
    };
  }),
};

const rotaOf = ({ world, company }: CompanyQuestion) => rotaOrRefuse(world, company);

const TEAMS = 3;

const teams = (staff: StaffMember[]) =>
  Array.from({ length: TEAMS }, (_, team) => staff.filter(({ order }) => order % TEAMS === team));

const tasksOf = (rota: Rota) => ({
  filters: [
    ...taskFilters(rota).filters.filter(({ filterType }) => filterType === FilterType.taskTag),
    {
      filterType: FilterType.task,
      filterValues: rota.tasks.map(({ taskKey, name, style }) => ({
        key: taskKey,
        label: name,
        style: styleRecord(style),
      })),
    },
  ],
});
