import type { Service } from '../../service/server.ts';
import type { App } from './app.ts';
import { MAYA, NORTHFIELD } from './names.ts';
import { buttonWith, seen } from './visible.ts';

type Records = ReturnType<Service['steer']['records']>;

/** What Maya can change in her first company, and how. */
export interface Change {
  name: string;
  path: string;
  /** How many the service has on record. */
  count: (records: Records) => number;
  prepare?: (service: Service['steer'], day?: string) => void;
  /** From the first page of the company to the button. */
  open: (app: App, day?: string) => Promise<void>;
  press: (app: App) => Promise<void>;
  /** What is said of its ends. */
  done: string;
  refused: string;
  /** What both say of the record, to whoever has something else in view. */
  record?: string;
  /** `prepare` and `open` take the day of another record of the same kind as well. */
  hasOthers?: true;
  /** The tab on which it began, and what is in view there once all of it has closed. */
  tab: string;
  beginning: string;
  /** Nobody is told that it's done: they find it where they made it. */
  isQuiet?: true;
}

export const DAY = '2026-06-11';
export const NEXT_DAY = '2026-06-14';

/** As the app writes it: "June 11". */
export const inWords = (day: string) => `June ${Number(day.slice(-2))}`;

export const giveShift =
  (task: string) =>
  (service: Service['steer'], date = DAY) =>
    void service.addShift(MAYA, NORTHFIELD, { date, task });

export async function openShift(app: App, button: string | RegExp, day = DAY) {
  await seen(app, new RegExp(`^Schedule:Select:MBRO:.*:${day}`)).click();
  await buttonWith(app, button).click();
}
