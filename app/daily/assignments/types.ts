import type { NotificationCenterItemConfirmationStatusType } from 'app/foundation/sharedTypes';

type Key = string | number;

/** Things that are looked up by their key. */
type ByKey<Thing> = Record<Key, Thing | undefined>;

interface ColorPair {
  Color?: string | null;
  BackgroundColor?: string | null;
}

/** A place in the hospital, as a card is headed by it. */
export interface Room {
  DisplayName: string;
  /** The name says by itself that it is a room. */
  IsDisplayRoomOnly?: boolean;
  Style?: ColorPair | null;
}

export interface Person {
  DisplayName: string;
  Style?: ColorPair | null;
}

export enum EncounterFieldWidthType {
  Quarter = 0,
  Half = 1,
  Full = 2,
}

export interface EncounterField {
  Name: string;
  Value?: string | null;
  EncounterFieldWidth: EncounterFieldWidthType;
}

/** A booked use of a room, with its team. */
export interface Encounter {
  RoomKey: Key;
  EncounterDate?: string | null;
  Start?: string | null;
  End?: string | null;
  Assignments?:
    | ({
        EncounterRoleKey: Key;
        EncounterStaffMemberKey?: Key | null;
        EncounterNonStaffMemberKey?: Key | null;
      } | null)[]
    | null;
  EncounterFields?: (EncounterField | null)[] | null;
}

/** A room that somebody looks after all day, whatever is booked there. */
export interface DefaultRoom extends Room {
  RoomKey: Key;
  RoomRoles?: Key[] | null;
}

/** What somebody was told to do on one day. */
export interface DailyNotificationAssignments {
  Date: string;
  /** What the company calls its encounters. */
  PluralTerm?: string | null;
  ConfirmationStatus: NotificationCenterItemConfirmationStatusType;
  /** Null stands for what the service couldn't make, here and in all lists that follow. */
  Encounters?: (Encounter | null)[] | null;
  DefaultRooms?: (DefaultRoom | null)[] | null;
  Rooms?: ByKey<Room> | null;
  /** Those whom the person may see. */
  ViewableStaff?: ByKey<Person> | null;
  EncounterNonStaff?: ByKey<Person> | null;
  EncounterRoles?: ByKey<{ Name?: string | null }> | null;
  DefaultRoomAssignmentsByRooms?: ByKey<
    ({
      RoomTemplateRole?: { EncounterRoleKey: Key } | null;
      StaffMemberKey?: Key | null;
      StaffOrNonStaffKey?: Key | null;
    } | null)[]
  > | null;
}
