import { getLocalDateOnly } from 'app/foundation/dates';
import { ASKED_ON_OPENING } from 'app/foundation/emptySplitApi';
import { useIsOn } from 'app/foundation/featureSwitches';
import { countAll } from 'app/foundation/records';
import { FeatureKey } from 'app/foundation/sharedTypes';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { getSelectedUserProfile } from 'app/session/users';
import { useEffect } from 'react';
import { MAX_NOTE_LENGTH as MAX_CLOCK_NOTE_LENGTH } from '../../clock/askForClockNote';
import {
  changePunchEdit,
  type EditTimePunchEvent,
  getSelectedKeys,
  type PunchEditing,
} from '../../state';
import type { EditTimePunchParams } from '../routes';
import { useManageTimePunchesGetTimePunchAttestationMessageQuery } from './api';
import {
  useManageTimePunchesGetTasksQuery,
  useManageTimePunchesTimeClockReasonCodesQuery,
} from './punchEditorChoices';
import {
  findAttestationChange,
  findClockNotesRequired,
  findTaskChange,
  isNoteRequired,
  type Requirements,
} from './punchRules';
import { usePunchLocations } from './rows/ChoiceRows';

const MAX_NOTE_LENGTH = 200;

export type PunchSurroundings = ReturnType<typeof usePunchSurroundings>;

/** What the company, the day and the task ask of a punch. */
export function usePunchSurroundings(
  params: EditTimePunchParams,
  editing: PunchEditing,
  punch: EditTimePunchEvent,
  loaded?: EditTimePunchEvent,
) {
  const company = useAppSelector(getSelectedCompanyOrThrow);
  const profile = useAppSelector(getSelectedUserProfile);
  const hasClockNotes = useIsOn(FeatureKey.PromptClockInOrOutNotes);
  const { selectedLocationKey } = useAppSelector((state) => getSelectedKeys(state, editing));
  const { locations, isLoading: areLocationsLoading } = usePunchLocations();
  const companyKey = company.CompanyKey;
  const reasonCodes = useManageTimePunchesTimeClockReasonCodesQuery(
    { companyKey },
    ASKED_ON_OPENING,
  );
  const { attestation, isAttestationUnsettled } = useAttestation(params, editing, punch, loaded);
  const isChoosingTask = useAllowedTask(params, editing, punch, loaded);

  const clockNotes = findClockNotesRequired(punch, params.scheduleEntry);
  const needs: Requirements = {
    isClockInNoteRequired: hasClockNotes && clockNotes.isClockInNoteRequired,
    isClockOutNoteRequired: hasClockNotes && clockNotes.isClockOutNoteRequired,
    isReasonCodeRequired: reasonCodes.currentData?.isReasonCodeRequired ?? false,
    isNoteRequired: isNoteRequired(company, profile),
    isLocationRequired: countAll(locations) > 0 && selectedLocationKey === undefined,
  };
  return {
    needs,
    reasonCodes,
    attestation,
    /** It may still turn out that something is missing. */
    isUnsettled:
      isChoosingTask || isAttestationUnsettled || reasonCodes.isLoading || areLocationsLoading,
    notes: [
      {
        field: 'note' as const,
        label: 'Note',
        maxLength: MAX_NOTE_LENGTH,
        isRequired: needs.isNoteRequired,
      },
      ...(hasClockNotes
        ? [
            {
              field: 'clockInNote' as const,
              label: 'Clock In Note',
              maxLength: MAX_CLOCK_NOTE_LENGTH,
              isRequired: needs.isClockInNoteRequired,
            },
            {
              field: 'clockOutNote' as const,
              label: 'Clock Out Note',
              maxLength: MAX_CLOCK_NOTE_LENGTH,
              isRequired: needs.isClockOutNoteRequired,
            },
          ]
        : []),
    ],
  };
}

/** Each task may have a text of its own that people agree to. */
function useAttestation(
  { scheduleEntryKey }: EditTimePunchParams,
  editing: PunchEditing,
  punch: EditTimePunchEvent,
  loaded?: EditTimePunchEvent,
) {
  const dispatch = useThunkDispatch();
  const { CompanyKey: companyKey } = useAppSelector(getSelectedCompanyOrThrow);
  const attestation = useManageTimePunchesGetTimePunchAttestationMessageQuery(
    {
      companyKey,
      scheduleEntryKey,
      timePunchEventKey: punch.timePunchEventKey ?? undefined,
      timePunchTaskKey: punch.timeClockTask?.TaskKey,
    },
    { ...ASKED_ON_OPENING, skip: !punch.isTimePunchAttestationEnabled },
  );
  const { currentData: message, isSuccess, isFetching } = attestation;
  const change =
    loaded && isSuccess && !isFetching
      ? findAttestationChange(punch, message?.TimePunchAttestationMessageKey, loaded)
      : undefined;

  useEffect(
    function followMessage() {
      if (change) dispatch(changePunchEdit(editing, change));
    },
    [change, editing, dispatch],
  );
  const isAgreedTo = Boolean(punch.timePunchAttestationMessageKey);
  return {
    attestation,
    isAttestationUnsettled: isAgreedTo && (isFetching || change !== undefined),
  };
}

/** Another day may allow other tasks. A recorded punch keeps the one that it has on its own day. */
function useAllowedTask(
  { scheduleEntry, timePunchEventKey }: EditTimePunchParams,
  editing: PunchEditing,
  punch: EditTimePunchEvent,
  loaded?: EditTimePunchEvent,
): boolean {
  const dispatch = useThunkDispatch();
  const { CompanyKey: companyKey } = useAppSelector(getSelectedCompanyOrThrow);
  const dayOf = (one?: EditTimePunchEvent) =>
    getLocalDateOnly(one?.effectiveStartDateTimeLocal || scheduleEntry.Date);
  const clockInDateLocal = dayOf(punch);
  const isAsBefore = Boolean(timePunchEventKey) && clockInDateLocal === dayOf(loaded);
  const { currentData, isFetching } = useManageTimePunchesGetTasksQuery(
    { companyKey, clockInDateLocal },
    { ...ASKED_ON_OPENING, skip: isAsBefore },
  );
  const allowed = isAsBefore || isFetching ? undefined : currentData;
  const change = allowed && findTaskChange(punch.timeClockTask, allowed);

  useEffect(
    function followAllowedTasks() {
      if (change) dispatch(changePunchEdit(editing, change));
    },
    [change, editing, dispatch],
  );
  return isFetching || change !== undefined;
}
