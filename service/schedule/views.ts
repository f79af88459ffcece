import type { Rota } from '../hospital/hospital.ts';
import { keyOf } from '../hospital/keys.ts';
import { Refusal } from '../web/answer.ts';

export const unitsOf = ({ tasks }: Rota) => [
  ...new Set(tasks.flatMap(({ unit }) => (unit === undefined ? [] : [unit]))),
];

/** One view and one link for each ward. */
export const viewsOf = (rota: Rota) =>
  unitsOf(rota).map((unit, index) => ({
    scheduleViewKey: keyOf('scheduleView', index + 1),
    abbreviation: unit,
  }));

export function unitOfView(rota: Rota, key: string): string {
  const view = viewsOf(rota).find(({ scheduleViewKey }) => scheduleViewKey === key);
  if (!view) throw new Refusal(404);
  return view.abbreviation;
}
