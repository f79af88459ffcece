import { HeaderMenuRefreshButton } from 'app/kit';
import { detailsOptions, type ScreenContext } from 'app/session/navigation';
import { getNavParameters } from 'app/session/place';
import { DailyScheduleFrame } from './DailyScheduleFrame';
import { DayContent } from './DayContent';
import { useDailySchedule } from './data/useDailySchedule';
import { DailyRows } from './rows/DailyRows';
import { LegacyStaffRow } from './rows/LegacyStaffRow';

type Params = { navigationTitle: string };

declare module 'app/session/place' {
  interface RouteParams {
    ScheduleDailyScheduleLegacy: Params;
  }
}

/** The day in its older layout, until every company has the newer one. */
export function DailyScheduleLegacy() {
  const day = useDailySchedule();
  return (
    <DailyScheduleFrame day={day}>
      <DayContent day={day}>
        {(schedule) => <DailyRows day={day} Row={LegacyStaffRow} schedule={schedule} />}
      </DayContent>
    </DailyScheduleFrame>
  );
}

DailyScheduleLegacy.navigationOptions = (context: ScreenContext) => {
  const { navigationTitle } = getNavParameters<Params>(context.route);
  return {
    ...detailsOptions(navigationTitle || 'Schedules')(context),
    headerRight: () => <HeaderMenuRefreshButton />,
  };
};
