import { nameOrGap } from 'app/kit';
import { detailsOptions, type ScreenContext } from 'app/session/navigation';
import { getNavParameters } from 'app/session/place';
import type { EntryScheduleView } from '../../data/listItem';
import { NamesList } from './NamesList';

type Params = { scheduleViews: EntryScheduleView[] };

declare module 'app/session/place' {
  interface RouteParams {
    ScheduleViewsList: Params;
  }
}

export function ScheduleViewsListPage({ route }: Pick<ScreenContext, 'route'>) {
  const { scheduleViews = [] } = getNavParameters<Params>(route);
  return <ScheduleViewsList scheduleViews={scheduleViews} />;
}

ScheduleViewsListPage.navigationOptions = detailsOptions(
  'Schedule Views',
  'ScheduleEntryDetails:Back',
);

export function ScheduleViewsList({ scheduleViews }: Params) {
  const items = scheduleViews.map(({ scheduleViewKey, abbreviation }, position) => ({
    key: scheduleViewKey ?? `unknown ${position}`,
    name: nameOrGap(abbreviation),
  }));
  return <NamesList isOneLine items={items} />;
}
