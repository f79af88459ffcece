import { type CompanyQuestion, type Endpoints, inCompany } from '../../calls/endpoint.ts';
import { dateOf, dayNumber } from '../../hospital/days.ts';
import { keyOf } from '../../hospital/keys.ts';
import { availabilityOf } from '../../requests/days.ts';
import { requestableStaff, staffOrRefuse } from '../../requests/requestableStaff.ts';
import { requestableTasks, requestTaskRecord } from '../../requests/requestableTasks.ts';
import { requestViewer } from '../../requests/requestViewer.ts';
import { taskFilters } from '../../requests/taskFilters.ts';
import { olderItem } from '../../schedule/olderItem.ts';
import { olderStaffMember, pascalCase } from '../../schedule/records.ts';
import { Refusal } from '../../web/answer.ts';

/** For whom one can ask, for what, and for which days. */
export const requestOptions: Endpoints = {
  'GET request/config': inCompany(() => ({
    IsBundlingTypeToChoose: true,
    IsWaitlistingEnabled: true,
  })),
  'GET request/staff': inCompany((question) => ({
    Data: requestableStaff(requestViewer(question)).map(olderStaffMember),
  })),
  'GET request/tasks': inCompany((question) => {
    const { rota } = requestViewer(question);
    const key = question.optionalQuery('TaskKey');
    // Named, it is one that somebody has: the rules for being taken off it are asked for.
    const tasks = key
      ? rota.tasks.filter(({ taskKey }) => taskKey === key)
      : requestableTasks(rota);
    return { items: tasks.map(requestTaskRecord) };
  }),
  'GET request/filterOptions': inCompany((question) => taskFilters(requestViewer(question).rota)),
  'GET request/fetchTask': inCompany((question) => requestTaskRecord(taskAskedFor(question))),
  'GET request/task': inCompany((question) => {
    const { task, ...rules } = requestTaskRecord(taskAskedFor(question));
    return {
      ...pascalCase(rules),
      Task: { ...pascalCase(task), Style: pascalCase(task.style) },
    };
  }),
  'GET request/scheduleViews': inCompany((question) => {
    const { unit } = taskAskedFor(question);
    return {
      items: unit ? [{ scheduleViewKey: keyOf('scheduleView', 1), abbreviation: unit }] : [],
    };
  }),

  'GET request/schedule': inCompany((question) => {
    const asker = requestViewer(question);
    const { company, book, rota, today } = asker;
    const task = taskAskedFor(question);
    const staff = staffOrRefuse(asker, question.query('StaffMemberKey'));
    const first = dayNumber(question.query('DateStart'));
    const count = dayNumber(question.query('DateEnd')) - first + 1;
    const dates = Array.from({ length: Math.max(0, count) }, (_, index) => dateOf(first + index));
    return {
      Schedule: dates
        .flatMap(rota.shiftsOn)
        .filter((shift) => shift.staff === staff)
        .map((shift) => olderItem(company, shift)),
      RequestAvailability: dates.map((date) => {
        const { type, reasons } = availabilityOf(book, { staff, task, date, today });
        return { Date: `${date}T00:00:00`, AvailabilityType: type, ConflictReasons: reasons };
      }),
    };
  }),
};

function taskAskedFor(question: CompanyQuestion) {
  const key = question.query('TaskKey');
  const task = requestableTasks(requestViewer(question).rota).find(
    ({ taskKey }) => taskKey === key,
  );
  if (!task) throw new Refusal(404);
  return task;
}
