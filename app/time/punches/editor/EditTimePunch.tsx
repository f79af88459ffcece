import { Answered, useRecordName } from 'app/answers';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { BarButton, ButtonBar, Colors, DozaraText, HeardText, HeldWhileSending } from 'app/kit';
import { nameEntry } from 'app/schedule';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import {
  detailsOptions,
  type ScreenContext,
  useHeldBack,
  useWhenInFront,
} from 'app/session/navigation';
import { getNavParameters } from 'app/session/place';
import { StyleSheet, View } from 'react-native';
import type { EditTimePunchEvent, PunchEditing } from '../../state';
import { type EditTimePunchParams, navToPunchList } from '../routes';
import { EditTimePunchForm } from './EditTimePunchForm';
import { findMissing } from './punchRules';
import { PendingEdit, usePendingEdit } from './rows/PendingEdit';
import { wasTimeMeantSaid } from './saving/askForDst';
import { usePunchActs } from './usePunchActs';
import { usePunchEdit } from './usePunchEdit';
import { usePunchSurroundings } from './usePunchSurroundings';

/** Adds a punch to an assignment, or puts one right. */
export function EditTimePunch({ route }: Pick<ScreenContext, 'route'>) {
  const params = getNavParameters<EditTimePunchParams>(route) as EditTimePunchParams;
  const { scheduleEntryKey, timePunchEventKey, timePunchRequestKey, isAdd } = params;
  // The page may be open already, for another punch.
  const key = [scheduleEntryKey, timePunchEventKey, timePunchRequestKey, isAdd].join(' ');
  return <Editor key={key} params={params} />;
}

EditTimePunch.navigationOptions = (context: ScreenContext) => {
  const isAdd = getNavParameters<EditTimePunchParams>(context.route)?.isAdd;
  return detailsOptions(isAdd ? 'Add Time Punch' : 'Edit Time Punch')(context);
};

function Editor({ params }: { params: EditTimePunchParams }) {
  const dispatch = useThunkDispatch();
  const whenInFront = useWhenInFront();
  const { editing, opened, loaded, query } = usePunchEdit(params);
  const acts = usePunchActs(params, editing, opened);

  function leave() {
    // What was typed is still needed if the punch is refused.
    if (acts.running) return;
    // The list mustn't go on saying that something was saved.
    whenInFront(() => dispatch(navToPunchList(params, false)));
  }
  useHeldBack(true, leave);

  return (
    <View style={styles.page}>
      <Answered query={query}>
        {(punch) => (
          <LoadedPunch
            editing={editing}
            leave={leave}
            loaded={loaded}
            params={params}
            punch={punch}
            acts={acts}
          />
        )}
      </Answered>
    </View>
  );
}

type LoadedPunchProps = {
  params: EditTimePunchParams;
  editing: PunchEditing;
  punch: EditTimePunchEvent;
  loaded?: EditTimePunchEvent;
  acts: ReturnType<typeof usePunchActs>;
  leave: () => void;
};

function LoadedPunch({
  params,
  editing,
  punch,
  loaded,
  acts: { running, error, submit, discard },
  leave,
}: LoadedPunchProps) {
  useRecordName(nameEntry(params.scheduleEntry, useAppSelector(getSelectedCompanyOrThrow)));
  const surroundings = usePunchSurroundings(params, editing, punch, loaded);
  const isSending = running !== undefined;
  const pendingEdit = usePendingEdit(params, punch);
  const isMissing =
    !params.isAdd &&
    params.timePunchEventKey === undefined &&
    params.timePunchRequestKey === undefined;
  const { isUnsettled, needs } = surroundings;
  const missing = isUnsettled ? undefined : findMissing(punch, needs);

  return (
    <>
      {error !== undefined && (
        <HeardText kind="problem" style={styles.error}>
          {error}
        </HeardText>
      )}
      {wasTimeMeantSaid(punch.dstOptions) && (
        <HeardText kind="problem" style={styles.ready}>
          Your answer is noted. Submit your time punch once more to save it.
        </HeardText>
      )}
      <HeldWhileSending isSending={isSending}>
        <EditTimePunchForm
          editing={editing}
          params={params}
          punch={punch}
          surroundings={surroundings}
        >
          {isMissing && (
            <DozaraText style={styles.missing}>
              This time punch is missing information. We've autofilled those values below.
            </DozaraText>
          )}
          {pendingEdit && <PendingEdit request={pendingEdit} />}
        </EditTimePunchForm>
      </HeldWhileSending>
      {pendingEdit && (
        <ButtonBar>
          <BarButton
            colorScheme="danger"
            disabled={isSending}
            isLoading={running === 'discard'}
            onPress={() => discard(pendingEdit)}
            title="Discard Edit"
            variant="outline"
          />
        </ButtonBar>
      )}
      <ButtonBar missing={missing}>
        <BarButton disabled={isSending} onPress={leave} title="Cancel" variant="outline" />
        <BarButton
          colorScheme="success"
          disabled={isUnsettled || missing !== undefined || isSending}
          isLoading={running === 'submit'}
          onPress={() => submit(punch)}
          testProperty="EditTimePunch:Submit"
          title="Submit"
        />
      </ButtonBar>
    </>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.White },
  error: {
    padding: 12,
    backgroundColor: `${Colors.BrightDanger}3F`,
    fontSize: 16,
    textAlign: 'center',
  },
  ready: { padding: 12, backgroundColor: Colors.WarningYellow, fontSize: 16, textAlign: 'center' },
  missing: { padding: 12, backgroundColor: Colors.MissingTimePunchRed, fontSize: 13 },
});
