import { type CompanyDateConventions, withLastDay, writeDate } from 'app/foundation/dates';
import { countGaps } from 'app/foundation/records';
import { missingRows } from 'app/kit';
import { Card, ListItem, ListItemGroup } from './Card';
import { groupEncounterFields } from './groupEncounterFields';
import { teamOfDefaultRoom, teamOfEncounter } from './teams';
import type { DailyNotificationAssignments, DefaultRoom, Encounter } from './types';

type EncounterNotificationCardProps = {
  encounter: Encounter;
  company: CompanyDateConventions;
  notification: DailyNotificationAssignments;
};

export function EncounterNotificationCard(props: EncounterNotificationCardProps) {
  const { encounter, company, notification } = props;
  const { RoomKey, EncounterDate, Start, End, EncounterFields } = encounter;
  const fields = countGaps(EncounterFields);
  const time = (text?: string | null) =>
    writeDate(text, (it) => it.formatAsTimeForCompany(company));
  return (
    <Card
      room={notification.Rooms?.[RoomKey]}
      team={teamOfEncounter(encounter, notification)}
      times={
        <ListItemGroup>
          <ListItem
            label="DATE"
            value={writeDate(EncounterDate, (it) => it.formatAsDateForCompany(company))}
          />
          <ListItem
            isFirst={false}
            label="TIME"
            value={withLastDay(`${time(Start)} - ${time(End)}`, EncounterDate, End)}
          />
        </ListItemGroup>
      }
    >
      {missingRows(countGaps(encounter.Assignments).missing, 'team member')}
      {groupEncounterFields(fields.items).map((fields, row) => (
        <ListItemGroup key={row}>
          {fields.map(({ Name, Value }, cell) => (
            <ListItem isFirst={cell === 0} key={cell} label={Name} value={Value} />
          ))}
        </ListItemGroup>
      ))}
      {missingRows(fields.missing, 'note')}
    </Card>
  );
}

type DefaultRoomNotificationCardProps = {
  defaultRoom: DefaultRoom;
  notification: DailyNotificationAssignments;
};

export const DefaultRoomNotificationCard = ({
  defaultRoom,
  notification,
}: DefaultRoomNotificationCardProps) => (
  <Card room={defaultRoom} team={teamOfDefaultRoom(defaultRoom, notification)} />
);
