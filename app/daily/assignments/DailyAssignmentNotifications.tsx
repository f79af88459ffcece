import { ActButtons, ThisRecord, useKeptFresh } from 'app/answers';
import { type CompanyDateConventions, writeDate } from 'app/foundation/dates';
import { countGaps } from 'app/foundation/records';
import {
  canConfirmNotificationStatus,
  getConfirmationStatusDisplayItem,
  isConfirmationStatusVisible,
} from 'app/foundation/sharedTypes';
import { useAppSelector } from 'app/foundation/state';
import { Colors, DozaraText, missingRows, PageScroll, RowGuard } from 'app/kit';
import { isRoomDefaultNotificationsEnabled } from 'app/session/auth';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { detailsOptions, type ScreenContext } from 'app/session/navigation';
import { getNavParameters } from 'app/session/place';
import { StyleSheet, View } from 'react-native';
import { confirmNotificationAssignment, useFetchDailyNotificationAssignmentsQuery } from './api';
import { DefaultRoomNotificationCard, EncounterNotificationCard } from './cards';
import type { DailyNotificationAssignments } from './types';

/** The notice that leads here. */
interface AssignmentsItem {
  NotificationEventKey: string | number;
  NotificationCenterItemKey: string | number;
}

type Params = { notificationCenterItem: AssignmentsItem };

declare module 'app/session/place' {
  interface RouteParams {
    /** The list of notices doesn't know which of them have the event's key. */
    NotificationCenterDailyAssignmentNotificationDetails: {
      notificationCenterItem: Partial<AssignmentsItem>;
    };
  }
}

/** What somebody was told to do on one day. They say that they have read it. */
export function DailyAssignmentNotifications({ route }: Pick<ScreenContext, 'route'>) {
  const { notificationCenterItem: item } = getNavParameters(route) as Params;
  // Another notice may be opened on top of this one.
  return <Assignments item={item} key={item.NotificationCenterItemKey} />;
}

DailyAssignmentNotifications.navigationOptions = detailsOptions('Notifications');

function Assignments({ item }: { item: AssignmentsItem }) {
  const company = useAppSelector(getSelectedCompanyOrThrow);
  const args = {
    companyKey: company.CompanyKey,
    notificationEventKey: item.NotificationEventKey,
  };
  const query = useFetchDailyNotificationAssignmentsQuery(args);
  useKeptFresh(query);

  return (
    <View style={styles.page}>
      <ThisRecord goneText="This assignment no longer exists" name="assignment" query={query}>
        {(notification) => {
          const { ConfirmationStatus: status } = notification;
          const canConfirm = canConfirmNotificationStatus(status);
          return (
            <>
              {canConfirm && (
                <DozaraText style={styles.prompt}>Please Confirm Your Assignments</DozaraText>
              )}
              <Cards company={company} notification={notification} />
              {isConfirmationStatusVisible(status) && (
                <ActButtons
                  acts={[
                    {
                      title: canConfirm
                        ? 'Confirm'
                        : (getConfirmationStatusDisplayItem(status)?.label ?? ''),
                      isPositive: true,
                      isDisabled: !canConfirm,
                      send: confirmNotificationAssignment(args, item.NotificationCenterItemKey),
                      failure: 'Error',
                      done: 'Assignments Confirmed',
                      ending: stay,
                    },
                  ]}
                  of={`Assignments on ${writeDate(notification.Date, (it) => it.formatAsDateForCompany(company))}`}
                />
              )}
            </>
          );
        }}
      </ThisRecord>
    </View>
  );
}

/** They may want to look at their assignments for longer. */
const stay = () => {};

type CardsProps = { notification: DailyNotificationAssignments; company: CompanyDateConventions };

function Cards({ notification, company }: CardsProps) {
  const hasRooms = useAppSelector(isRoomDefaultNotificationsEnabled);
  const { PluralTerm } = notification;
  const { items: encounters, missing } = countGaps(notification.Encounters);
  const { items: defaultRooms, missing: missingRooms } = countGaps(notification.DefaultRooms);
  const day = writeDate(notification.Date, (it) => it.formatAsDateForCompany(company));
  return (
    <PageScroll style={styles.cards}>
      {missingRows(missing + (hasRooms ? missingRooms : 0), 'assignment')}
      {hasRooms && defaultRooms.length > 0 && (
        <>
          <SectionHeader day={day} title="Default Room Assignments" />
          {defaultRooms.map((room, position) => (
            <RowGuard key={position} of={room}>
              <DefaultRoomNotificationCard defaultRoom={room} notification={notification} />
            </RowGuard>
          ))}
        </>
      )}
      {encounters.length > 0 && (
        <>
          <SectionHeader day={day} title={`${PluralTerm ?? ''} Assignments`.trim()} />
          {encounters.map((encounter, position) => (
            <RowGuard key={position} of={encounter}>
              <EncounterNotificationCard
                company={company}
                encounter={encounter}
                notification={notification}
              />
            </RowGuard>
          ))}
        </>
      )}
    </PageScroll>
  );
}

const SectionHeader = ({ title, day }: { title: string; day: string }) => (
  <View style={styles.section}>
    <DozaraText accessibilityRole="header" style={styles.sectionTitle}>
      {title}
    </DozaraText>
    <DozaraText>{day}</DozaraText>
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.White },
  prompt: {
    padding: 12,
    backgroundColor: Colors.WarningYellow,
    fontSize: 16,
    fontWeight: 'bold',
    textAlign: 'center',
  },
  cards: { flex: 1 },
  section: { flexDirection: 'row', gap: 8, padding: 12 },
  sectionTitle: { flex: 1, fontWeight: 'bold' },
});
