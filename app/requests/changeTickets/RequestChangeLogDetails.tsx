import { Answered } from 'app/answers';
import { formatCompanyDate } from 'app/foundation/dates';
import { useAppSelector } from 'app/foundation/state';
import { Colors, DozaraText, NamedStaff, PageScroll } from 'app/kit';
import { useNameOfEntry } from 'app/schedule';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { detailsOptions, type ScreenContext } from 'app/session/navigation';
import { getNavParameters } from 'app/session/place';
import { StyleSheet, View } from 'react-native';
import { WarningBar } from '../details/WarningBar';
import type { ChangeLogRequest } from '../state';
import { RequestChangeLogActionButtons } from './RequestChangeLogActionButtons';
import { RequestChangeLogWorkflow } from './RequestChangeLogWorkflow';
import { TicketSchedule } from './TicketSchedule';
import { useTicket } from './useTicket';

interface ChangeLogDetailsParams {
  /** As it was in the list that led here. */
  changeLogRequest: ChangeLogRequest;
}

declare module 'app/session/place' {
  interface RouteParams {
    RequestChangeLogDetails: ChangeLogDetailsParams;
  }
}

/** A change to somebody's day: approvers see what becomes of it, and decide. */
export function RequestChangeLogDetails({ route }: Pick<ScreenContext, 'route'>) {
  const { changeLogRequest } = getNavParameters<ChangeLogDetailsParams>(
    route,
  ) as ChangeLogDetailsParams;
  const { ticket, isGone, workflow } = useTicket(changeLogRequest);
  const isEditable = ticket.IsEditable && !isGone;
  useNameOfEntry({ Date: ticket.ScheduleDate, StaffMember: ticket.StaffMember });
  return (
    <View style={styles.page}>
      <PageScroll contentContainerStyle={styles.content}>
        <StaffHeaderDate changeLogRequest={ticket} />
        <TicketSchedule ticket={ticket} />
        {isGone && <WarningBar text="This change no longer waits for your decision." />}
        <Answered query={workflow}>
          {(changeLogWorkflow) => (
            <RequestChangeLogWorkflow
              changeLogRequest={ticket}
              changeLogWorkflow={changeLogWorkflow}
              isEditable={isEditable}
            />
          )}
        </Answered>
      </PageScroll>
      {isEditable && workflow.currentData && (
        <RequestChangeLogActionButtons
          changeLogRequest={ticket}
          changeLogWorkflow={workflow.currentData}
        />
      )}
    </View>
  );
}

RequestChangeLogDetails.navigationOptions = detailsOptions('Requests');

function StaffHeaderDate({ changeLogRequest }: ChangeLogDetailsParams) {
  const company = useAppSelector(getSelectedCompanyOrThrow);
  return (
    <View style={styles.header}>
      <DozaraText style={styles.date}>
        {formatCompanyDate(changeLogRequest.ScheduleDate, company)}
      </DozaraText>
      <NamedStaff staff={changeLogRequest.StaffMember} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.White },
  content: { flexGrow: 1 },
  header: {
    minHeight: 40,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingHorizontal: 15,
    backgroundColor: Colors.LightGrey,
  },
  date: { fontSize: 16 },
});
