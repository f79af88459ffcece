import { type Endpoints, inCompany } from '../../calls/endpoint.ts';
import { isActionNeeded } from '../../requests/bundleRules.ts';
import { limitsOf } from '../../requests/limits.ts';
import { requestableTasks } from '../../requests/requestableTasks.ts';
import { olderRequestItem, requestItem } from '../../requests/requestRecords.ts';
import { requestViewer } from '../../requests/requestViewer.ts';
import { staffRecord, taskRecord } from '../../schedule/scheduleItems.ts';
import { ticketsFor } from './changeTickets.ts';

/** What waits for a decision, what became of one's own requests, and how many are left. */
export const requestLists: Endpoints = {
  'GET request/actionNeededWithChangeLog': inCompany((question) => {
    const asker = requestViewer(question);
    const { book, rota } = asker;
    const waiting = book.requests.filter((request) => isActionNeeded(asker, request));
    return {
      items: waiting.map((request) => requestItem(request, book)),
      changeLogs: ticketsFor(asker),
      staff: Object.fromEntries(rota.staff.map((one) => [one.staffKey, staffRecord(one)])),
      tasks: Object.fromEntries(rota.tasks.map((one) => [one.taskKey, taskRecord(one)])),
    };
  }),
  'GET request/history': inCompany((question) => {
    const { book, isOwn } = requestViewer(question);
    return {
      Data: book.requests
        .filter(isOwn)
        .toSorted((one, other) => other.date.localeCompare(one.date))
        .map((request) => olderRequestItem(request, book)),
    };
  }),
  'GET request/limits': inCompany((question) => {
    const { book, ownStaff, rota, today } = requestViewer(question);
    return { Data: ownStaff ? limitsOf(book, ownStaff, requestableTasks(rota), today) : [] };
  }),
};
