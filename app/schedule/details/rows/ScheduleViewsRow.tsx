import { useThunkDispatch } from 'app/foundation/state';
import { nameOrGap } from 'app/kit';
import type { EntryScheduleView } from '../../data/listItem';
import type { Navigate } from './detailRowItem';
import { Values } from './Values';

type ScheduleViewsRowProps = {
  scheduleViews?: EntryScheduleView[] | null;
  navigate: Navigate;
  fontSize?: number;
};

export function ScheduleViewsRow({ scheduleViews, navigate, fontSize }: ScheduleViewsRowProps) {
  const dispatch = useThunkDispatch();
  if (!scheduleViews?.length) return null;
  return (
    <Values
      fontSize={fontSize}
      names={scheduleViews.map(({ abbreviation }) => nameOrGap(abbreviation))}
      onPress={() => dispatch(navigate('ScheduleViewsList', { params: { scheduleViews } }))}
    />
  );
}
