import { withLastDay } from 'app/foundation/dates';
import { fullNameOf } from 'app/foundation/sharedTypes';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import {
  DozaraText,
  missingRows,
  NamedStaff,
  PageScroll,
  Pressable,
  RowArrow,
  scheduleFormatters,
} from 'app/kit';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { navigate } from 'app/session/navigation';
import { StyleSheet } from 'react-native';
import type { EncounterArgs } from '../api';
import { PublicationMark, RoleMark } from '../marks';
import type { PatientDataView } from '../patientData';
import { publicationOf } from '../publication';
import type { EncounterDetails, EncounterStaffMember } from '../types';
import { DetailRow, detailStyles } from './DetailRow';
import { EncounterDetailHeaderRows } from './EncounterDetailHeaderRows';
import type { EncounterStaffMemberParams } from './EncounterStaffMemberDetails';
import { PhiConfiguredFields } from './PhiConfiguredFields';
import { PhoneNumberRow } from './PhoneNumberRow';
import { type TeamMember, teamOf } from './team';

type EncounterRowsProps = {
  encounter: EncounterDetails;
  /** By which it was found. */
  args: EncounterArgs;
  view: PatientDataView;
};

const BOTH_TIMES = { ShowStartTime: true, ShowEndTime: true };

/** All about one case. */
export function EncounterRows({ encounter, args, view }: EncounterRowsProps) {
  const dispatch = useThunkDispatch();
  const company = useAppSelector(getSelectedCompanyOrThrow);
  const { EncounterKey, Room: room, StartTimeLocal, EndTimeLocal, Fields } = encounter;
  const team = teamOf(encounter);
  const time = scheduleFormatters.formatGenericTimeRange(
    StartTimeLocal,
    EndTimeLocal,
    BOTH_TIMES,
    '',
    company.TimeFormat ?? undefined,
  );

  function onSelectStaff(staff: EncounterStaffMember) {
    const person: EncounterStaffMemberParams = {
      encounterStaffMemberKey: staff.StaffMemberKey,
      name: fullNameOf(staff),
      encounterKey: EncounterKey,
      isNonStaff: staff.IsNonStaff,
      dailyConfigurationKey: args.dailyConfigurationKey,
      isOrganizationQuickLink: args.isOrganizationQuickLink,
      companyKey: args.isCompanyOfEntry ? args.companyKey : undefined,
    };
    dispatch(navigate('EncounterStaffMemberDetails', { params: person }));
  }

  return (
    <PageScroll style={styles.rows}>
      <EncounterDetailHeaderRows company={company} record={encounter} />
      {isGiven(room.PhoneNumber) && (
        <PhoneNumberRow label="Room Phone #" number={room.PhoneNumber} />
      )}
      {isGiven(room.Floor) && <DetailRow label="Floor">{room.Floor}</DetailRow>}
      {isGiven(room.RoomNumber) && <DetailRow label="Room #">{room.RoomNumber}</DetailRow>}
      <DetailRow label="Time">
        <PublicationMark publication={publicationOf(team)} />
        <DozaraText>{withLastDay(time, encounter.Date, EndTimeLocal)}</DozaraText>
      </DetailRow>
      {team.map((member, position) => (
        <TeamRow key={position} member={member} onSelectStaff={onSelectStaff} />
      ))}
      {missingRows(encounter.Assignments.missing, 'team member')}
      <PhiConfiguredFields fields={Fields.items} view={view} />
      {missingRows(Fields.missing, 'note')}
    </PageScroll>
  );
}

const isGiven = (text?: string | null): text is string => text !== null && text !== undefined;

type TeamRowProps = { member: TeamMember; onSelectStaff: (staff: EncounterStaffMember) => void };

function TeamRow({ member, onSelectStaff }: TeamRowProps) {
  const { role, staff, isPublished, contact } = member;
  const row = (
    <DetailRow
      label={
        <RoleMark
          abbreviation={role?.Abbreviation}
          icon={role?.Icon}
          textStyle={detailStyles.labelText}
        />
      }
    >
      {!isPublished && <PublicationMark publication="unpublished" />}
      <NamedStaff staff={staff} textAlign="right" />
      {contact && <RowArrow />}
    </DetailRow>
  );
  if (!contact) return row;
  return (
    <Pressable
      accessibilityRole="button"
      onPress={() => onSelectStaff(contact)}
      style={({ pressed }) => pressed && styles.pressed}
    >
      {row}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  rows: { flex: 1 },
  pressed: { opacity: 0.7 },
});
