import { Answered } from 'app/answers';
import { ASKED_ON_OPENING } from 'app/foundation/emptySplitApi';
import { RequestType } from 'app/foundation/sharedTypes';
import { type AppThunk, useAppSelector, useThunkDispatch } from 'app/foundation/state';
import {
  BarButton,
  ButtonBar,
  ColorScheme,
  Colors,
  CommonKeyboardAwareScrollView,
  HeldWhileSending,
  missingRows,
  useFormFocus,
} from 'app/kit';
import { useNameOfEntry } from 'app/schedule';
import type { ScheduleEntryDetail } from 'app/schedule/state';
import { getSelectedCompanyKey, getSelectedCompanyOrThrow } from 'app/session/companies';
import {
  detailsOptions,
  RouteKey,
  type ScreenContext,
  useCloseScreen,
  useDiscardQuestion,
} from 'app/session/navigation';
import { getNavParameters } from 'app/session/place';
import { useContext, useEffect } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { useRequestGetTasksQuery } from '../api';
import { changeDraft, closeDraft, getDraft } from '../state';
import { AssignmentRows } from './AssignmentRows';
import { RemovalRows } from './RemovalRows';
import { findMissing, readRules } from './removalRules';
import { submitRemoval } from './submitRemoval';

interface RequestToRemoveParams {
  scheduleEntryDetail: ScheduleEntryDetail;
  /** Of the shift's own screen, which closes too once the shift is gone. */
  backFromKey: string;
  headerTitle?: string;
}

declare module 'app/session/place' {
  interface RouteParams {
    RequestToRemove: RequestToRemoveParams;
  }
}

/** Asks for somebody to be taken off one shift. */
export function RequestToRemove({ route }: Pick<ScreenContext, 'route'>) {
  const params = getNavParameters<RequestToRemoveParams>(route) as RequestToRemoveParams;
  // The screen may be open already, for another shift.
  return <RemovalForm key={params.scheduleEntryDetail.ScheduleKey} {...params} />;
}

RequestToRemove.navigationOptions = (context: ScreenContext) => {
  const { headerTitle = 'Request to Remove' } =
    getNavParameters<RequestToRemoveParams>(context.route) ?? {};
  return detailsOptions(headerTitle, 'ScheduleEntryDetails:Back')(context);
};

const DISCARD = {
  title: 'Request Not Submitted',
  message: 'Are you sure you wish to discard this request?',
};

/** A notification may have led into another company: what was written is there again once the person comes back. */
const closeDraftWithScreen =
  (draftKey: string, companyKey: string): AppThunk =>
  (dispatch, getState) => {
    if (getSelectedCompanyKey(getState()) === companyKey) dispatch(closeDraft(draftKey));
  };

function RemovalForm({ scheduleEntryDetail: entry, backFromKey }: RequestToRemoveParams) {
  const { ScheduleKey = '', StaffMember, Task } = entry;
  const dispatch = useThunkDispatch();
  const routeKey = useContext(RouteKey);
  const closeScreen = useCloseScreen();
  const { CompanyKey: companyKey } = useAppSelector(getSelectedCompanyOrThrow);
  const {
    approver,
    notes = '',
    isSending = false,
  } = useAppSelector((state) => getDraft(state, ScheduleKey));
  const focus = useFormFocus();
  useNameOfEntry({ ...entry, RequestType: RequestType.Delete });
  const query = useRequestGetTasksQuery(
    { companyKey, staffMemberKey: StaffMember.StaffMemberKey, taskKey: Task.TaskKey },
    ASKED_ON_OPENING,
  );
  const isAnswered = query.isSuccess && !query.isFetching;
  const missing =
    isAnswered && query.currentData
      ? findMissing(readRules(query.currentData), { notes, approver })
      : undefined;

  useDiscardQuestion(notes.trim() !== '' && !isSending, DISCARD);
  useEffect(
    function keepDraftWhileOpen() {
      dispatch(changeDraft(ScheduleKey, { routeKey }));
      return () => void dispatch(closeDraftWithScreen(ScheduleKey, companyKey));
    },
    [dispatch, ScheduleKey, routeKey, companyKey],
  );

  function submit() {
    Keyboard.dismiss();
    dispatch(submitRemoval(entry, backFromKey));
  }

  return (
    <View style={styles.page}>
      <HeldWhileSending isSending={isSending}>
        <CommonKeyboardAwareScrollView iOSKeyboardToolbarProps={focus.iOSKeyboardToolbarProps}>
          <AssignmentRows entry={entry} />
          <Answered query={query}>
            {(answer) => (
              <>
                {missingRows(answer.missing, 'rule')}
                <RemovalRows
                  approver={approver}
                  entry={entry}
                  focus={focus.notesOf(0)}
                  notes={notes}
                  onNotesChange={(text) => dispatch(changeDraft(ScheduleKey, { notes: text }))}
                  rules={readRules(answer)}
                />
              </>
            )}
          </Answered>
        </CommonKeyboardAwareScrollView>
      </HeldWhileSending>
      <ButtonBar missing={missing}>
        <BarButton
          colorScheme={ColorScheme.Danger}
          disabled={isSending}
          onPress={closeScreen}
          title="Cancel"
          variant="formControl"
        />
        <BarButton
          colorScheme={ColorScheme.Success}
          disabled={!isAnswered || missing !== undefined}
          isLoading={isSending}
          onPress={submit}
          title="Submit"
        />
      </ButtonBar>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.White } });
