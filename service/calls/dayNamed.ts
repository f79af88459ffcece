import { Refusal } from '../web/answer.ts';

/** Where the service reads days only as people write them: "Mar 10, 2027". */
export function dayNamed(text: string): string {
  const time = /^[A-Z][a-z]{2} \d{1,2}, \d{4}$/.test(text) ? Date.parse(`${text} UTC`) : Number.NaN;
  if (Number.isNaN(time)) throw new Refusal(400, { error: 'This is no day.' });
  return new Date(time).toISOString().slice(0, 10);
}
