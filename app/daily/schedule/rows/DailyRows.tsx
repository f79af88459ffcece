import type { ListRenderItemInfo } from '@shopify/flash-list';
import { KeptList } from 'app/answers';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { MAYBE_MORE, UnreadableRow } from 'app/kit';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { type ComponentType, useMemo } from 'react';
import type { DailyLine, DailyRow, DailySchedule } from '../data/dailySchedule';
import type { DailyDay } from '../data/useDailySchedule';
import { openDailyLine } from './openDailyLine';

export interface RowProps {
  row: DailyRow;
  timeFormat: string;
  /** What the day consists of. */
  pluralTerm: string;
  onPressLine: (line: DailyLine, row: DailyRow) => void;
}

type DailyRowsProps = { day: DailyDay; schedule: DailySchedule; Row: ComponentType<RowProps> };

/** One row per person, a thousand if need be. */
export function DailyRows({ day: { date, configuration }, schedule, Row }: DailyRowsProps) {
  const dispatch = useThunkDispatch();
  const { TimeFormat: timeFormat } = useAppSelector(getSelectedCompanyOrThrow);
  const { pluralTerm } = schedule;
  const dailyConfigurationKey = configuration?.DailyConfigurationKey;
  const shared = useMemo(
    (): Shared => ({
      Row,
      timeFormat,
      pluralTerm,
      onPressLine: (line, row) =>
        dispatch(openDailyLine(line, { row, dailyConfigurationKey, shownDate: date })),
    }),
    [Row, timeFormat, pluralTerm, dispatch, dailyConfigurationKey, date],
  );
  const gap = schedule.isIncomplete && <UnreadableRow text={`${MAYBE_MORE}.`} />;
  if (!schedule.rows.length && gap) return gap;
  return (
    <KeptList
      data={schedule.rows}
      extraData={shared}
      keyboardShouldPersistTaps="handled"
      keyExtractor={keyOf}
      ListHeaderComponent={gap || undefined}
      renderItem={renderRow}
    />
  );
}

type Shared = Omit<RowProps, 'row'> & Pick<DailyRowsProps, 'Row'>;

function renderRow({ item, extraData }: ListRenderItemInfo<DailyRow>) {
  const { Row, ...shared } = extraData as Shared;
  return <Row {...shared} row={item} />;
}

const keyOf = ({ staffMember }: DailyRow) => staffMember.StaffMemberKey;
