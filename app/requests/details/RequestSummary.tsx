import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { Colors, DozaraText, lineBelow, PageScroll } from 'app/kit';
import { AddNoteRow, formatNote } from 'app/notes';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { detailsOptions, navigate, type ScreenContext } from 'app/session/navigation';
import { getNavParameters } from 'app/session/place';
import { StyleSheet, View } from 'react-native';
import { addRequestNote } from '../decisions';
import { RequestDetailsAction, type RequestDetailsData, undoWhilePending } from '../state';
import { RequestSummaryStatusBar } from '../status/RequestSummaryStatusBar';
import { offerInSummary } from './offeredActions';
import { RequestActions } from './RequestActions';
import { RequestDetailsRow } from './RequestDetailsRow';
import { ReturnedNote } from './ReturnedNote';
import { ThisRequest } from './ThisRequest';
import type { RequestParams } from './useRequest';
import { WarningBar } from './WarningBar';

interface RequestSummaryParams extends RequestParams {
  showActions?: RequestDetailsAction;
  showCredit?: boolean;
  /** Why the request is with its sender again. */
  returnedRequestNote?: string | null;
}

declare module 'app/session/place' {
  interface RouteParams {
    RequestSummary: RequestSummaryParams;
  }
}

/** One request: an approver decides about it here, and whoever sent it sees what became of it. */
export function RequestSummary({ route }: Pick<ScreenContext, 'route'>) {
  const params = getNavParameters<RequestSummaryParams>(route) as RequestSummaryParams;
  // A screen that is open for one request is used again for the next.
  return (
    <View key={params.requestKey} style={styles.page}>
      <ThisRequest params={params}>
        {(request) => <Summary {...params} request={request} />}
      </ThisRequest>
    </View>
  );
}

RequestSummary.navigationOptions = detailsOptions('Request Summary');

type SummaryProps = RequestSummaryParams & { request: RequestDetailsData };

function Summary({ request, showActions, showCredit, returnedRequestNote }: SummaryProps) {
  const dispatch = useThunkDispatch();
  const company = useAppSelector(getSelectedCompanyOrThrow);
  const notes = formatNote(request.Note);
  const isForApprover = showActions === RequestDetailsAction.Pending;
  const isApprover =
    request.CurrentUserCanApproveOrRejectRequest || request.CurrentUserCanApproveAndNotifyRequest;
  const isDecidedHere = isForApprover && isApprover && !request.ChangeLogTicketKey;

  const openDetails = () =>
    dispatch(
      navigate('RequestDetails', {
        params: {
          requestKey: request.RequestKey,
          showActions: undoWhilePending(request.RequestStatus),
          showCredit: false,
        },
      }),
    );

  return (
    <>
      <PageScroll style={styles.page}>
        <RequestSummaryStatusBar
          requestDetails={request}
          returnedRequestNote={returnedRequestNote}
        />
        <RequestDetailsRow company={company} onPress={openDetails} requestDetails={request} />
        {showCredit && request.StatCredit && (
          <View style={styles.credit}>
            <DozaraText style={styles.bold}>Credit</DozaraText>
            <DozaraText>{request.StatCredit}</DozaraText>
          </View>
        )}
        <ReturnedNote note={returnedRequestNote} />
        {notes !== '' && (
          <View style={styles.notes}>
            <DozaraText accessibilityRole="header" style={styles.bold}>
              Notes
            </DozaraText>
            <DozaraText selectable style={styles.noteText}>
              {notes}
            </DozaraText>
          </View>
        )}
        {showActions !== RequestDetailsAction.None && request.CurrentUserCanAddNotes && (
          <AddNoteRow
            failure="Request Note Not Added"
            prompt={{
              recordKey: request.RequestKey,
              title: 'Add Note',
              sendLabel: 'Save',
              maxLength: 200,
            }}
            save={(note) => dispatch(addRequestNote(request.RequestKey, note, request.Note))}
            title="Add Notes"
          />
        )}
        {isForApprover && isApprover && request.ChangeLogTicketKey && (
          <WarningBar text="Please go to the Admin or Change Log tab on desktop to approve this request." />
        )}
        {isForApprover && request.CurrentUserCantApproveOrRejectRequestReason && (
          <WarningBar text={request.CurrentUserCantApproveOrRejectRequestReason} />
        )}
      </PageScroll>
      <RequestActions
        isInactiveShiftTold={Boolean(isDecidedHere && !request.IsTaskShiftActive)}
        offered={offerInSummary(request, showActions)}
        request={request}
        screen="RequestSummary"
      />
    </>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.White },
  bold: { fontWeight: 'bold' },
  credit: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    padding: 15,
    ...lineBelow,
  },
  notes: { gap: 6, padding: 15 },
  noteText: { lineHeight: 20 },
});
