import { dateOf, dayNumber } from '../service/hospital/days.ts';
import { createHospital } from '../service/hospital/hospital.ts';
import { scheduleList } from '../service/schedule/scheduleItems.ts';

const now = new Date();
const hospital = createHospital('large', now);
const [company] = hospital.companies;
const shiftsOn = hospital.rotas.get(company?.companyKey ?? '')?.shiftsOn;

/** The service's answer for the first shifts of each day, as text. */
export function answerOf(shiftsPerDay: number, days: number, daysBefore = 0): string {
  if (!company || !shiftsOn) throw new Error('The hospital has no schedule');
  const today = dayNumber(now.toISOString().slice(0, 10));
  const shifts = Array.from({ length: days }, (_, index) =>
    shiftsOn(dateOf(today - daysBefore + index)).slice(0, shiftsPerDay),
  );
  return JSON.stringify(scheduleList(company, shifts.flat()));
}
