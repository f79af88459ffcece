import type { Service } from '../../service/server.ts';
import type { App } from './app.ts';
import { MAYA, NORTHFIELD } from './names.ts';
import { buttonWith, shifts } from './visible.ts';

type Records = ReturnType<Service['steer']['records']>;

/** What Maya can change in her first company, and how. */
export interface Change {
  name: string;
  path: string;
  /** How many the service has on record. */
  count: (records: Records) => number;
  prepare?: (service: Service['steer']) => void;
  /** From the first page of the company to the button. */
  open: (app: App) => Promise<void>;
  press: (app: App) => Promise<void>;
  /** What is said of its ends. */
  done: string;
  refused: string;
  /** What both say of the record, to whoever has something else in view. */
  record?: string;
  /** The tab on which it began, and what is in view there once all of it has closed. */
  tab: string;
  beginning: string;
  /** Nobody is told that it's done: they find it where they made it. */
  isQuiet?: true;
}

export const DAY = '2026-06-11';

export const giveShift = (task: string) => (service: Service['steer']) =>
  void service.addShift(MAYA, NORTHFIELD, { date: DAY, task });

export async function openShift(app: App, button: string | RegExp) {
  await shifts(app, DAY).click();
  await buttonWith(app, button).click();
}
