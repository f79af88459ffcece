import { RequestStatusType } from 'app/foundation/sharedTypes';
import { appTheme, Colors, DozaraText } from 'app/kit';
import { StyleSheet, View } from 'react-native';
import type { RequestDetailsData } from '../state';
import { DozaraStatusBar } from './DozaraStatusBar';

type RequestSummaryStatusBarProps = {
  requestDetails: RequestDetailsData;
  /** Why a request is with its sender again. */
  returnedRequestNote?: string | null;
};

/** What became of a request, and where else it has to be decided. */
export function RequestSummaryStatusBar({
  requestDetails: request,
  returnedRequestNote,
}: RequestSummaryStatusBarProps) {
  return (
    <View>
      <DozaraStatusBar {...describeStatus(request, Boolean(returnedRequestNote))} />
      {(request.IsShowMultiStepWorkflowMessage || request.ChangeLogTicketKey) && (
        <View style={styles.messages}>
          {request.IsShowMultiStepWorkflowMessage && (
            <DozaraText style={styles.workflow}>
              This request is in the middle of a multi-step Request Workflow and can only be
              actioned from the Admin tab in the web application.
            </DozaraText>
          )}
          {request.ChangeLogTicketKey && (
            <DozaraText style={styles.ticket}>
              {`Ticket #: ${request.ChangeLogTicketKeyBase36}`}
            </DozaraText>
          )}
        </View>
      )}
    </View>
  );
}

function describeStatus(request: RequestDetailsData, isReturned: boolean) {
  if (isReturned) return { status: RequestStatusType.Returned, description: 'Returned' };
  if (request.IsPendingRejection) {
    return { status: RequestStatusType.PendingRejected, description: 'Pending Rejected' };
  }
  return { status: request.RequestStatus, description: request.RequestStatusDescription ?? '' };
}

const styles = StyleSheet.create({
  messages: { gap: 8, paddingHorizontal: 30, paddingVertical: 15, backgroundColor: Colors.White },
  workflow: { fontWeight: 'bold', lineHeight: 20, textAlign: 'center' },
  ticket: { color: appTheme.colors.darkText, textAlign: 'center' },
});
