import { assignmentRecord } from '../assignments/assignmentRecord.ts';
import {
  Confirmation,
  type SentAssignments,
  sendAssignments,
  sentFor,
  sentUnder,
} from '../assignments/sentAssignments.ts';
import { companyOrRefuse } from '../calls/access.ts';
import { asked } from '../calls/asked.ts';
import { type CompanyQuestion, type Endpoints, inCompany } from '../calls/endpoint.ts';
import { NoticeType } from '../notices/noticeBook.ts';
import { tellNews } from '../notices/tellNews.ts';
import { olderStaffMember } from '../schedule/records.ts';
import { Refusal } from '../web/answer.ts';

type NamedItem = { NotificationTrackerItemKey: number; NotificationType: number };

/** People are told what they do on a day and confirm it; schedulers follow that. */
export const dailyAssignments: Endpoints = {
  'GET daily/fetchDailyNotificationAssignments': inCompany((question) => {
    const { rota, ownStaff } = asked(question);
    const sent = sentUnder(rota, Number(question.query('NotificationEventKey')));
    return sent && sent.staff === ownStaff ? assignmentRecord(rota, sent) : undefined;
  }),
  'POST daily/confirmNotificationAssignment': inCompany((question) => {
    const { account, world, body } = question;
    const company = companyOrRefuse(world, account, body('CompanyKey'));
    const { rota, ownStaff } = asked({ ...question, company });
    const itemKey = body<number>('NotificationCenterItemKey');
    const notice = tellNews(world, company)?.notices.find(({ key }) => key === itemKey);
    const sent = sentUnder(rota, Number(notice?.about?.NotificationEventKey));
    if (!sent || sent.staff !== ownStaff) throw new Refusal(404);
    if (sent.status !== Confirmation.unconfirmed) {
      throw new Refusal(409, { Message: 'These assignments have changed meanwhile.' });
    }
    sent.status = Confirmation.confirmed;
  }),

  'GET tracker/FetchNotificationTrackerItems': inCompany((question) => {
    const { account, world, query } = question;
    const company = companyOrRefuse(world, account, query('companyKey'));
    const { rota, today } = schedulerOrRefuse({ ...question, company });
    return sentFor(rota, query('date'), today).map(({ key, sent, status, staff }) => ({
      NotificationTrackerItemKey: key,
      DateSent: sent,
      ConfirmationStatus: status,
      StaffMember: { ...olderStaffMember(staff), Order: staff.order },
    }));
  }),
  'POST tracker/SetConfirmationStatus': inCompany((question) => {
    const [sent] = sentNamed(question, [question.body<NamedItem>('NotificationTrackerItem')]);
    if (sent) sent.status = question.body<SentAssignments['status']>('ConfirmationStatus');
  }),
  /** The old notice no longer counts. */
  'POST tracker/ResendNotifications': inCompany((question) => {
    const { rota, now } = schedulerOrRefuse(question);
    for (const old of sentNamed(question, question.body<NamedItem[]>('NotificationTrackerItems'))) {
      old.status = Confirmation.outdated;
      sendAssignments(rota, { ...old, status: Confirmation.unconfirmed, sent: now });
    }
  }),
};

function schedulerOrRefuse(question: CompanyQuestion) {
  const asker = asked(question);
  if (!asker.isApprover) throw new Refusal(403, { Message: 'Only schedulers can do this.' });
  return asker;
}

function sentNamed(question: CompanyQuestion, items: NamedItem[]): SentAssignments[] {
  const { account, world, body } = question;
  const company = companyOrRefuse(world, account, body('CompanyKey'));
  const { rota } = schedulerOrRefuse({ ...question, company });
  return items.map(({ NotificationTrackerItemKey: key, NotificationType: type }) => {
    const sent = sentUnder(rota, key);
    if (!sent || type !== NoticeType.assignments) throw new Refusal(404);
    return sent;
  });
}
