import { GRACE, NORTHFIELD, OWEN } from '../../../journeys/support/names.ts';
import type { Walk } from './support.ts';

export const settings: Record<string, Walk> = {
  async settings(grace) {
    await grace.signsIn(GRACE);
    await grace.taps(NORTHFIELD);
    await grace.taps('Header:HamburgerMenu');
    await grace.taps('Header:HamburgerMenu:UserSettings');
    await grace.takesPicture('settings');
    await grace.taps('Biometrics & PIN Security');
    await grace.takesPicture('security');
  },
  async contact(grace) {
    await grace.signsIn(GRACE);
    await grace.taps(NORTHFIELD);
    await grace.taps('Header:HamburgerMenu');
    await grace.taps('Header:HamburgerMenu:UserSettings');
    await grace.taps('Contact Information');
    await grace.takesPicture('contact');
  },
  async scheduleSettings(grace) {
    await grace.signsIn(GRACE);
    await grace.taps(NORTHFIELD);
    await grace.taps('Header:HamburgerMenu');
    await grace.taps('Header:HamburgerMenu:UserSettings');
    await grace.taps('Schedule Settings');
    await grace.takesPicture('schedule settings');
  },
  async provider(grace) {
    await grace.signsIn(GRACE);
    await grace.taps(NORTHFIELD);
    await grace.taps('Header:HamburgerMenu');
    await grace.taps('Header:HamburgerMenu:UserSettings');
    await grace.taps('Contact Information');
    await grace.taps(/^Mobile Service/);
    await grace.takesPicture('providers');
  },
  async calendars(owen) {
    await owen.signsIn(OWEN);
    await owen.taps('Header:HamburgerMenu');
    await owen.taps('Header:HamburgerMenu:CalendarSettings');
    await owen.takesPicture('calendars');
  },
  async developer(owen) {
    await owen.signsIn(OWEN);
    await owen.taps('Header:HamburgerMenu');
    await owen.taps('Header:HamburgerMenu:DeveloperOptions');
    await owen.takesPicture('options');
    await owen.taps('Throw an Error (boundary)');
    await owen.takesPicture('crash');
  },
};
