import { type CompanyQuestion, type Endpoints, inCompany } from '../calls/endpoint.ts';
import { olderTask, punchRecord, punchSummary, punchWithPlace } from '../timeClock/clockRecords.ts';
import { clockViewer, minutesFrom, refuseSpot, type Spot } from '../timeClock/clockViewer.ts';
import { addPunch, type Punch } from '../timeClock/punchBook.ts';
import { Refusal } from '../web/answer.ts';

/** Clocking in and out, for those who stand there themselves. */
export const timeClock: Endpoints = {
  'GET timeclock/now': inCompany((question) => ({ DateTimeUtc: clockViewer(question).now })),
  'GET timeclock/punches/current': inCompany((question) => {
    const viewer = clockViewer(question);
    const punch = viewer.openPunch();
    return punch && punchRecord(viewer, punch);
  }),
  'GET timeclock/tasks': inCompany((question) => ({
    Data: clockViewer(question).book.rules.timeTasks.map(olderTask),
  })),
  'GET timeclock/tasks/*/entries': inCompany((question) => ({
    Data: clockViewer(question)
      .nearShifts()
      .map(({ shiftKey, date, start, end, task }) => ({
        ScheduleKey: shiftKey,
        Date: `${date}T00:00:00`,
        StartDateTimeLocal: start,
        EndDateTimeLocal: end,
        Task: olderTask(task),
      })),
  })),
  'GET timeclock/geoverify': inCompany((question) => ({
    isGeoVerified: clockViewer(question).placesNear(spotAskedFor(question)).length > 0,
  })),

  'POST timeclock/punches/clockin': inCompany((question) => {
    const viewer = clockViewer(question);
    const { book, ownStaff, openPunch, shiftNamed, now } = viewer;
    const { optionalBody, body } = question;
    if (!ownStaff) throw new Refusal(403);
    const open = openPunch();
    if (open && !open.errors)
      throw new Refusal(400, { ModelState: { '': ['You are clocked in already.'] } });
    refuseWrongPlace(question);
    const punch = addPunch(book, {
      staff: ownStaff,
      created: now,
      task: book.rules.timeTasks.find(({ taskKey }) => taskKey === body('TaskKey')),
      place: book.rules.places.find(
        ({ locationKey }) => locationKey === optionalBody('LocationKey'),
      ),
      shift: shiftNamed(optionalBody('ScheduleKey')),
      start: body('StartDateTime'),
      clockedStart: body('StartDateTime'),
    });
    return punchRecord(viewer, punch);
  }),
  'POST timeclock/punches/clockout': inCompany((question) => {
    const { now, openPunch } = clockViewer(question);
    const punch = openPunch();
    if (!punch) throw new Refusal(400, { ModelState: { '': ['You are not clocked in.'] } });
    refuseWrongPlace(question);
    punch.end = now;
    punch.clockedEnd = now;
  }),
  /** One punch ends and the next begins at the same moment. */
  'POST timeclock/punches/transfer': inCompany((question) => {
    const { book, openPunch, shiftNamed, now } = clockViewer(question);
    const { optionalBody, body } = question;
    const punch = openPunch();
    if (!punch) throw new Refusal(400, { ModelState: { '': ['You are not clocked in.'] } });
    const start = body('startDateTime');
    punch.end = start;
    punch.clockedEnd = start;
    addPunch(book, {
      staff: punch.staff,
      created: now,
      // What somebody works on already may no longer be offered.
      task: [...book.rules.timeTasks, punch.task].find((it) => it?.taskKey === body('taskKey')),
      place: [...book.rules.places, punch.place].find(
        (it) => it?.locationKey === optionalBody('locationKey'),
      ),
      shift: shiftNamed(optionalBody('scheduleKey')),
      start,
      clockedStart: start,
    });
    return { HasError: false };
  }),

  'POST timeclock/punches/attestToTimePunch': inCompany((question) => {
    const punch = ownPunch(question, question.body('TimePunchEventKey'));
    punch.attestationMessageKey = question.body<number>('AttestationMessageKey');
    punch.mealBreakOverrideKey = question.optionalBody<number>('MealBreakOverrideKey');
  }),
  'GET timeclock/punches/gettimeclocknotepromptinfo': inCompany((question) => {
    const { book, toMoment } = clockViewer(question);
    const isClockIn = question.query('IsClockIn') === 'true';
    const { shift, start, end } = ownPunch(question, question.query('TimePunchEventKey'));
    const planned = isClockIn ? shift?.start : shift?.end;
    const due = planned && toMoment(planned);
    const actual = isClockIn ? start : end;
    const minutesLate = due && actual ? minutesFrom(due, actual) : 0;
    return {
      IsEarly: minutesLate < -book.rules.noteAfterMinutes,
      IsLate: minutesLate > book.rules.noteAfterMinutes,
      IsClockIn: isClockIn,
      TimePunchEventKey: Number(question.query('TimePunchEventKey')),
    };
  }),
  'POST timeclock/punches/timeclocksavenote': inCompany((question) => {
    const punch = ownPunch(question, question.body('TimePunchEventKey'));
    const isClockIn = question.body<boolean>('IsClockIn');
    punch[isClockIn ? 'clockInNote' : 'clockOutNote'] = question.body('Note');
  }),

  'GET TimeClockLocation/FetchTimePunchClockInData': inCompany((question) => {
    const { book, nearShifts, placesNear } = clockViewer(question);
    const colours = ({ abbreviation, style }: Pick<Punch, 'task'>['task'] & object) => ({
      abbreviation,
      textColor: style.foreground,
      backgroundColor: style.background,
    });
    return {
      timeTasks: book.rules.timeTasks.map((task) => ({
        taskKey: task.taskKey,
        ...colours(task),
        isIneligibleForAssociation: task.name === 'Training',
      })),
      assignments: nearShifts().map(({ shiftKey, task }) => ({
        scheduleEntryKey: shiftKey,
        ...colours(task),
      })),
      allLocations: book.rules.places.map(placeRecord),
      recommendedLocations: placesNear(spotAskedFor(question)).map(placeRecord),
    };
  }),
  'GET TimeClockLocation/FetchCurrentTimePunch': inCompany((question) => {
    const viewer = clockViewer(question);
    const punch = viewer.openPunch();
    return punch && punchWithPlace(viewer, punch);
  }),
  'GET TimeClockLocation/GetMostRecentAndAssociatedTimePunches': inCompany((question) => {
    const viewer = clockViewer(question);
    const own = viewer.book.punches.filter(({ staff }) => staff === viewer.ownStaff).toReversed();
    const [latest, ...earlier] = own;
    const sameShift = earlier.filter(({ shift }) => shift !== undefined && shift === latest?.shift);
    return {
      mostRecentPunch: latest && punchSummary(viewer, latest),
      associatedTimePunchResults: sameShift.map((punch) => punchSummary(viewer, punch)),
    };
  }),
  'GET MealBreakOverrides/GetMealBreakOverrides': inCompany((question) => ({
    items: clockViewer(question).book.rules.mealBreakOverrides,
  })),
};

const placeRecord = ({
  locationKey,
  locationName,
}: {
  locationKey: string;
  locationName: string;
}) => ({
  locationKey,
  locationName,
});

function spotAskedFor({ optionalQuery }: CompanyQuestion): Spot | undefined {
  const latitude = optionalQuery('Latitude');
  const longitude = optionalQuery('Longitude');
  return latitude && longitude
    ? { latitude: Number(latitude), longitude: Number(longitude) }
    : undefined;
}

/** Where the company wants to know the place, it must be one of its own. */
function refuseWrongPlace(question: CompanyQuestion) {
  const { placesNear, company } = clockViewer(question);
  const membership = question.account.memberships.find(
    ({ companyKey }) => companyKey === company.companyKey,
  );
  const isRequired = membership?.profiles.some(
    ({ rights }) => rights.isValidTimeClockGeoVerificationRequired,
  );
  const latitude = question.optionalBody<number>('Latitude');
  const longitude = question.optionalBody<number>('Longitude');
  const spot = latitude && longitude ? { latitude, longitude } : undefined;
  if (isRequired && !placesNear(spot).length)
    throw refuseSpot('You are not at an approved location.');
}

function ownPunch(question: CompanyQuestion, key: string | number): Punch {
  const { book, ownStaff } = clockViewer(question);
  const punch = book.punches.find(({ punchKey }) => punchKey === Number(key));
  if (!punch) throw new Refusal(404);
  if (punch.staff !== ownStaff) throw new Refusal(403);
  return punch;
}
