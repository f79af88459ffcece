import type { Rota } from '../hospital/hospital.ts';
import { keyOf } from '../hospital/keys.ts';
import { planShift, replaceShifts } from '../schedule/planShift.ts';
import { requestBookOf, type StoredRequest } from './requestBook.ts';

const FIRST_REQUESTED_KEY = 800_000_000;

/** From now on the person has it on that day. */
export function putOnSchedule(rota: Rota, request: StoredRequest) {
  const { staff, task, date, start, end, notes } = request;
  const number = requestBookOf(rota).requests.indexOf(request);
  const shift = planShift({
    shiftKey: keyOf('shift', FIRST_REQUESTED_KEY + number),
    ...{ date, staff, task, note: notes.join('\n') || undefined },
  });
  replaceShifts(rota, staff, date, [{ ...shift, start, end }]);
}
