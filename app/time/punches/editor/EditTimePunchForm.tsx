import { QueryFailure } from 'app/answers';
import { getLocalDateOnly } from 'app/foundation/dates';
import { countAll } from 'app/foundation/records';
import { useThunkDispatch } from 'app/foundation/state';
import {
  Colors,
  CommonKeyboardAwareScrollView,
  DozaraIcon,
  DozaraText,
  FontAwesome5ProIconNames,
  IconColorType,
  IconType,
  ObjectDetailCheckboxRow,
  TaskLabel,
} from 'app/kit';
import { navigate } from 'app/session/navigation';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { changePunchEdit, type EditTimePunchEvent, type PunchEditing } from '../../state';
import type { EditTimePunchParams } from '../routes';
import { ChoiceRows } from './rows/ChoiceRows';
import { FormRow } from './rows/FormRow';
import { NoteRows } from './rows/NoteRows';
import { TimeRows } from './rows/TimeRows';
import { useIsNewerForm } from './rows/useIsNewerForm';
import type { PunchSurroundings } from './usePunchSurroundings';

type EditTimePunchFormProps = {
  params: EditTimePunchParams;
  editing: PunchEditing;
  punch: EditTimePunchEvent;
  surroundings: PunchSurroundings;
  /** What there is to know before anything is changed. */
  children?: ReactNode;
};

/** All that can be put right about a punch. */
export function EditTimePunchForm({
  params: { scheduleEntry },
  editing,
  punch,
  surroundings: { reasonCodes, needs, notes, attestation },
  children,
}: EditTimePunchFormProps) {
  const dispatch = useThunkDispatch();
  const change = (changes: Partial<EditTimePunchEvent>) =>
    dispatch(changePunchEdit(editing, changes));
  const date = getLocalDateOnly(punch.effectiveStartDateTimeLocal || scheduleEntry.Date);
  const { scheduleTask, timeClockTask } = punch;

  return (
    <CommonKeyboardAwareScrollView>
      {children}
      <FormRow
        disabled={useIsNewerForm()}
        label="Assignment"
        value={scheduleTask && <TaskLabel task={scheduleTask} />}
      />
      <FormRow
        label="Time Task"
        onPress={() => dispatch(navigate('SelectTask', { params: { date, editing } }))}
        placeholder="Select"
        value={timeClockTask && <TaskLabel task={timeClockTask} />}
      />
      <TimeRows end="start" entry={scheduleEntry} onChange={change} punch={punch} />
      <TimeRows end="end" entry={scheduleEntry} onChange={change} punch={punch} />
      <QueryFailure query={reasonCodes} />
      {reasonCodes.currentData && countAll(reasonCodes.currentData.reasonCodes) > 0 && (
        <FormRow
          label="Reason Code"
          onPress={() => dispatch(navigate('SelectReasonCode', { params: { editing } }))}
          placeholder={needs.isReasonCodeRequired ? 'Required' : 'Optional'}
          value={punch.reasonCode}
        />
      )}
      <ChoiceRows editing={editing} punch={punch} />
      <NoteRows notes={notes} onChange={change} punch={punch} />
      <ObjectDetailCheckboxRow
        label="Strike"
        onClickEvent={() => change({ isStruck: !punch.isStruck })}
        value={punch.isStruck ?? false}
      />
      <QueryFailure query={attestation} />
      {attestation.currentData?.TimePunchAttestationMessageKey && (
        <Attestation message={attestation.currentData} onChange={change} punch={punch} />
      )}
    </CommonKeyboardAwareScrollView>
  );
}

type AttestationProps = {
  message: NonNullable<PunchSurroundings['attestation']['currentData']>;
  punch: EditTimePunchEvent;
  onChange: (change: Partial<EditTimePunchEvent>) => void;
};

function Attestation({ message, punch, onChange }: AttestationProps) {
  const isAttested = Boolean(punch.timePunchAttestationMessageKey);
  const { TimePunchAttestationMessageKey: key, TimePunchAttestationMessage: text } = message;
  return (
    <>
      <View style={styles.heading}>
        <DozaraText style={styles.title}>Attestation</DozaraText>
        <DozaraIcon
          iconColor={isAttested ? IconColorType.SUCCESS : IconColorType.DANGER}
          iconName={FontAwesome5ProIconNames.Clock}
          iconSize="xs"
          iconType={IconType.FontAwesome5Pro}
        />
      </View>
      <ObjectDetailCheckboxRow
        label={text}
        onClickEvent={() =>
          onChange({ timePunchAttestationMessageKey: isAttested ? undefined : key })
        }
        textStyle={styles.message}
        value={isAttested}
      />
    </>
  );
}

const styles = StyleSheet.create({
  heading: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 20,
    paddingTop: 20,
    backgroundColor: Colors.White,
  },
  title: { fontSize: 16, fontWeight: 'bold' },
  message: { fontSize: 16 },
});
