import type { App } from './app.ts';

// Screens that were left stay in the page, hidden: these find only what a person sees.

export const seen = ({ page }: App, testId: string | RegExp) =>
  page.getByTestId(testId).filter({ visible: true });

export const button = ({ page }: App, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true });

/** By a part of its name. */
export const buttonWith = ({ page }: App, name: string | RegExp) =>
  page.getByRole('button', { name }).filter({ visible: true });

/** Of the schedule on screen: those of one day, such as "2026-03-10", or all. */
export const shifts = (app: App, day = '') => seen(app, new RegExp(`^Schedule:Select:.*:${day}`));
