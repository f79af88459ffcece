import assert from 'node:assert/strict';
import { test } from 'node:test';
import { dateOf, dayNumber } from './days.ts';
import { createHospital, type Hospital } from './hospital.ts';
import { keyOf } from './keys.ts';

const rotaOf = ({ rotas }: Hospital, companyNumber: number) => {
  const rota = rotas.get(keyOf('company', companyNumber));
  assert.ok(rota);
  return rota;
};

function shiftsBetween(hospital: Hospital, companyNumber: number, first: string, last: string) {
  const days = Array.from({ length: dayNumber(last) - dayNumber(first) + 1 }, (_, index) =>
    dateOf(dayNumber(first) + index),
  );
  return days.flatMap(rotaOf(hospital, companyNumber).shiftsOn);
}

test('the large hospital has 1,000 staff and 60,000 taken shifts', () => {
  const hospital = createHospital('large', new Date('2027-01-15T12:00:00Z'));
  const shifts = shiftsBetween(hospital, 1, '2026-10-01', '2027-05-01');

  assert.equal(rotaOf(hospital, 1).staff.length, 1000);
  assert.equal(shifts.filter(({ staff }) => !staff.isOpenShift).length, 60_000);
  assert.equal(new Set(shifts.map(({ shiftKey }) => shiftKey)).size, shifts.length);
});

test('a night stays 19:00 to 07:00 over clock changes and the turn of the year', () => {
  const hospital = createHospital('small', new Date('2027-01-15T12:00:00Z'));
  for (const [date, nextDate] of [
    ['2027-03-13', '2027-03-14'],
    ['2027-03-14', '2027-03-15'],
    ['2026-12-31', '2027-01-01'],
  ] as const) {
    const nights = shiftsBetween(hospital, 1, date, date).filter(({ task }) =>
      task.name.endsWith('Night'),
    );
    assert.ok(nights.length > 0);
    for (const { start, end } of nights) {
      assert.deepEqual([start, end], [`${date}T19:00:00`, `${nextDate}T07:00:00`]);
    }
  }
});

test('a day is planned alike whenever the service is started', () => {
  const today = createHospital('small', new Date('2027-01-15T12:00:00Z'));
  const later = createHospital('small', new Date('2027-02-20T12:00:00Z'));
  assert.deepEqual(
    shiftsBetween(today, 2, '2027-02-01', '2027-02-14'),
    shiftsBetween(later, 2, '2027-02-01', '2027-02-14'),
  );
});
