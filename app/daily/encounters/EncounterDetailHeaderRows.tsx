import { useRecordName } from 'app/answers';
import { type CompanyDateConventions, writeDate } from 'app/foundation/dates';
import { TaskLabel } from 'app/kit';
import { nameCase } from '../nameCase';
import type { Room } from '../types';
import { DetailRow } from './DetailRow';

type EncounterDetailHeaderRowsProps = {
  /** Of a case, or of a room that somebody has for the day. */
  record: { Date: string; Room: Room };
  company: CompanyDateConventions;
};

export function EncounterDetailHeaderRows({
  record: { Date: date, Room: room },
  company,
}: EncounterDetailHeaderRowsProps) {
  useRecordName(nameCase(room, date, company));
  return (
    <>
      <DetailRow label="Date">
        {writeDate(date, (day) => day.formatAsLongDayAndDateForCompany(company))}
      </DetailRow>
      <DetailRow label="Location">{room.LocationAbbreviation}</DetailRow>
      <DetailRow label="Room">
        <TaskLabel task={room} />
      </DetailRow>
    </>
  );
}
