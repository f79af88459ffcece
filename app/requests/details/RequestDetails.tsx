import { skipToken } from '@reduxjs/toolkit/query';
import { RequestType } from 'app/foundation/sharedTypes';
import { useAppSelector } from 'app/foundation/state';
import { Colors, PageScroll } from 'app/kit';
import { formatNote } from 'app/notes';
import { RecordRows } from 'app/schedule';
import { useLocationGetLocationsQuery } from 'app/schedule/state';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { useNavItemsInfoOrThrow } from 'app/session/navItems';
import { detailsOptions, type ScreenContext } from 'app/session/navigation';
import { getNavParameters } from 'app/session/place';
import { getLinkedStaffMember } from 'app/session/users';
import { StyleSheet, View } from 'react-native';
import { getRequestTypeText } from '../lists/rows/describeRequest';
import { isRequestBundlingAndWorkflowsEnabled, type RequestDetailsData } from '../state';
import { RequestSummaryStatusBar } from '../status/RequestSummaryStatusBar';
import { offerInDetails } from './offeredActions';
import { RequestActions } from './RequestActions';
import { ReturnedNote } from './ReturnedNote';
import { ThisRequest } from './ThisRequest';
import type { RequestParams } from './useRequest';

interface RequestDetailsParams extends RequestParams {
  /** Lists tell it of every page of a request. Nothing is decided on this one. */
  showActions?: string;
  showCredit?: boolean;
  fromRoute?: string;
  /** Why the request is with its sender again. */
  returnedRequestNote?: string | null;
}

declare module 'app/session/place' {
  interface RouteParams {
    [name: `${string}RequestDetails`]: RequestDetailsParams;
  }
}

/** All about one request. Schedules and notifications open it. */
export function RequestDetails({ route }: Pick<ScreenContext, 'route'>) {
  const params = getNavParameters<RequestDetailsParams>(route) as RequestDetailsParams;
  // A screen that is open for one request is used again for the next.
  return (
    <View key={params.requestKey} style={styles.page}>
      <ThisRequest params={params}>
        {(request) => (
          <Details request={request} returnedRequestNote={params.returnedRequestNote} />
        )}
      </ThisRequest>
    </View>
  );
}

RequestDetails.navigationOptions = detailsOptions('Request Detail', 'RequestDetails:Back');

type DetailsProps = Pick<RequestDetailsParams, 'returnedRequestNote'> & {
  request: RequestDetailsData;
};

function Details({ request, returnedRequestNote }: DetailsProps) {
  const isDecidedElsewhere = useAppSelector(isRequestBundlingAndWorkflowsEnabled);
  const ownStaffKey = useAppSelector(getLinkedStaffMember)?.StaffMemberKey;
  return (
    <>
      <PageScroll style={styles.page}>
        <RequestSummaryStatusBar
          requestDetails={request}
          returnedRequestNote={returnedRequestNote}
        />
        <ReturnedNote note={returnedRequestNote} />
        <RecordRows locations={useLocations(request)} record={toRecord(request)} />
      </PageScroll>
      {!isDecidedElsewhere && (
        <RequestActions
          isInactiveShiftTold={!request.IsTaskShiftActive}
          offered={offerInDetails(request, ownStaffKey)}
          request={request}
          screen="RequestDetails"
        />
      )}
    </>
  );
}

function useLocations({ Task, StaffMember }: RequestDetailsData) {
  const { CompanyKey: companyKey } = useAppSelector(getSelectedCompanyOrThrow);
  const { IsDisplayLocationsOnMobileScheduleEntriesEnabled: isShown } = useNavItemsInfoOrThrow();
  const [taskKey, staffKey] = [Task.TaskKey, StaffMember.StaffMemberKey];
  const { currentData } = useLocationGetLocationsQuery(
    isShown && taskKey && staffKey ? { companyKey, taskKey, staffKey } : skipToken,
  );
  return currentData?.items ?? [];
}

/** The service keeps some of it beside the task and the person. */
function toRecord(request: RequestDetailsData) {
  const { Task: task, StaffMember: staff, RequestType: type } = request;
  return {
    ...request,
    RequestedChange: type === RequestType.Add ? undefined : getRequestTypeText(type, false),
    Task: {
      ...task,
      ContactInstructions: task.ContactInstructions ?? request.TaskContactInstructions,
    },
    StaffMember: {
      ...staff,
      ContactInstructions: staff.ContactInstructions ?? request.StaffContactInstructions,
      PhoneNumbers: staff.PhoneNumbers ?? request.StaffMemberPhoneNumbers ?? [],
    },
    IsCredit: request.IsCredit ?? true,
    Note: formatNote(request.Note),
  };
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.White } });
