import { type DozaraDate, formatDateForSerialization } from 'app/foundation/dates';
import type { AppThunk } from 'app/foundation/state';
import { navigate } from 'app/session/navigation';
import { listCases } from '../../encounters/listedCase';
import type { DailyLine, DailyRow } from '../data/dailySchedule';

interface Shown {
  row: DailyRow;
  dailyConfigurationKey?: string;
  shownDate: DozaraDate;
}

/** A case or a room, from which "Previous" and "Next" lead through the rest of the person's day. */
export const openDailyLine =
  (line: DailyLine, { row, dailyConfigurationKey, shownDate }: Shown): AppThunk =>
  (dispatch) => {
    const record =
      'encounterKey' in line
        ? { encounterKey: line.encounterKey, date: line.date }
        : {
            roomAssignmentKey: line.roomAssignmentKey,
            date: formatDateForSerialization(shownDate.toDate()),
          };
    const params = {
      ...record,
      dailyConfigurationKey,
      navigationTitle: 'Schedules',
      navigationIcon: 'Schedules',
      relatedEncountersFetchParams: row.related,
      listedCases: listCases(row.lines),
    };
    dispatch(navigate('ScheduleEncounterDetails', { params }));
  };
