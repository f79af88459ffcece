import { OWEN } from '../../../journeys/support/names.ts';
import type { Walk } from './support.ts';

export const selfScheduling: Record<string, Walk> = {
  async selfScheduling(owen) {
    await owen.signsIn(OWEN);
    await owen.taps('Self Scheduling Period Open');
    await owen.takesPicture('periods');
    await owen.taps(/^SelfScheduling:OpenPeriod:/);
    await owen.takesPicture('month');
  },
  async selfSchedulingDay(owen) {
    await owen.signsIn(OWEN);
    await owen.taps('Self Scheduling Period Open');
    await owen.taps('NavTab:UpcomingSelfSchedulingPeriods');
    await owen.takesPicture('upcoming');
    await owen.taps('NavTab:OpenSelfSchedulingPeriods');
    await owen.taps(/^SelfScheduling:OpenPeriod:/);
    await owen.taps('Information');
    await owen.takesPicture('information');
    await owen.taps('SelfSchedulingInfoPage:Back');
    await owen.taps('NavTab:SelfSchedulingCalendarTargets');
    await owen.takesPicture('targets');
    await owen.taps('NavTab:SelfSchedulingCalendar');
    await owen.taps(/July 14/);
    await owen.takesPicture('day');
  },
};
