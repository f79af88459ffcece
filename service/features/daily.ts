import { companyOrRefuse } from '../calls/access.ts';
import { rotaOrRefuse } from '../calls/asked.ts';
import { type CompanyQuestion, type Endpoints, inCompany } from '../calls/endpoint.ts';
import {
  capacityRecord,
  dailyCaseRecord,
  encounterRecord,
  nameOf,
  olderRoom,
  surgeonOf,
} from '../daily/dailyRecords.ts';
import { caseByKey, dailyBookOf, dayOfKey, ROLES, VISITOR } from '../daily/operatingDay.ts';
import { Refusal } from '../web/answer.ts';

/** Who works in which room, with which team, on which patient. */
export const daily: Endpoints = {
  'GET daily/fetchDailyConfigurations': inCompany((question) =>
    dailyBookOf(askedFor(question, 'CompanyKey').rota).configurations.map(
      ({ configurationKey, name, pluralTerm }) => ({
        DailyConfigurationKey: configurationKey,
        Name: name,
        PluralTerm: pluralTerm,
      }),
    ),
  ),
  'GET capacitySchedule': inCompany((question) => {
    const { rota } = askedFor(question, 'CompanyKey');
    const key = question.query('DailyConfigurationKey');
    const configuration = dailyBookOf(rota).configurations.find(
      ({ configurationKey }) => configurationKey === key,
    );
    const date = question.query('Date');
    if (!configuration || !/^\d{4}-\d\d-\d\d$/.test(date)) throw new Refusal(400);
    return capacityRecord(rota, configuration, date);
  }),

  'GET daily/getEncounterDetails': inCompany((question) => {
    const { rota } = askedFor(question, 'companyKey');
    const found = caseByKey(rota, question.query('encounterKey'));
    if (!found || found.isCancelled) throw new Refusal(404);
    return encounterRecord(found, isPhiEnabled(question));
  }),
  'GET daily/getDefaultRoomAssignment': inCompany((question) => {
    const { rota } = askedFor(question, 'companyKey');
    const key = question.query('roomAssignmentKey');
    const found = dayOfKey(rota, key)?.roomAssignments.find(
      ({ roomAssignmentKey }) => roomAssignmentKey === key,
    );
    return (
      found && {
        Date: `${found.date}T00:00:00`,
        Room: olderRoom(found.room),
        PluralTerm: found.configuration.pluralTerm,
      }
    );
  }),
  'GET daily/fetchEncounterStaffMemberDetails': inCompany((question) => {
    const { rota } = askedFor(question, 'companyKey');
    const key = question.query('staffMemberKey');
    const found = caseByKey(rota, question.query('encounterKey'));
    const member = found?.team.find(({ staff }) => staff.staffKey === key);
    if (!found || !member) throw new Refusal(404);
    const { role, staff } = member;
    return {
      Abbreviation: staff.abbreviation,
      Address: staff === VISITOR ? '' : `${staff.order} Harbour Street`,
      Notes: `${ROLES[role].name}: please call before ten in the evening.`,
      PhoneNumbers: [
        { Type: 'Mobile', Number: numberOf(staff.order) },
        { Type: 'Office', Number: '(555) 014-2200' },
        { Type: 6, Number: '555-0163' },
        { Type: 'Home', Number: '' },
      ],
      ShowStaffCompatibilityRules: staff !== VISITOR,
      CompatibilityRules: found.team
        .filter((other) => other !== member)
        .map((other, index) => ({
          StaffCompatibilityRuleKey: `${key}-${index}`,
          StaffCompatibilityType: index % 4,
          WhenClause: { Label: ROLES[other.role].name, Value: nameOf(other.staff) },
          AndClause: index === 1 ? { Label: 'Room', Value: found.room.name } : null,
          Notes: index === 0 ? 'Used to work together.' : null,
        })),
    };
  }),

  'GET schedule/daily/case': inCompany((question) => {
    const { company, rota } = askedFor(question, 'CompanyKey');
    const found = caseByKey(rota, question.query('DailyCaseKey'));
    return found && dailyCaseRecord(company, found, isPhiEnabled(question));
  }),
  'GET schedule/daily/surgeon': inCompany((question) => {
    const { rota } = askedFor(question, 'CompanyKey');
    const found = caseByKey(rota, question.query('DailyCaseKey'));
    const surgeon = found && surgeonOf(found);
    return (
      surgeon && {
        SurgeonName: nameOf(surgeon),
        FullAddress: `${surgeon.order} Harbour Street`,
        Notes: 'Size 7 gloves, and no music.',
        PhoneNumbers: [
          { PhoneNumberLabel: 'Mobile', PhoneNumber: numberOf(surgeon.order) },
          { PhoneNumberLabel: 'Office', PhoneNumber: '(555) 014-2200' },
        ],
        AssignmentRules: found.team
          .filter(({ staff }) => staff !== surgeon)
          .map(({ staff }, index) => ({
            StaffMemberName: nameOf(staff),
            PreferenceLevel: index + 1,
            Note: index === 0 ? 'For long cases' : '',
          })),
      }
    );
  }),
};

function askedFor({ account, world, query }: CompanyQuestion, name: 'CompanyKey' | 'companyKey') {
  const company = companyOrRefuse(world, account, query(name));
  return { company, rota: rotaOrRefuse(world, company) };
}

const isPhiEnabled = ({ header }: CompanyQuestion) => header('phienabled') === 'true';

const numberOf = (order: number) => `(555) 012-${String(order).padStart(4, '0')}`;
