import { fullNameOf } from 'app/foundation/sharedTypes';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import {
  Colors,
  CommonKeyboardAwareScrollView,
  HeldWhileSending,
  NavigationOptions,
  StaffLabel,
  TaskLabel,
  useFormFocus,
} from 'app/kit';
import { useNameOfEntry } from 'app/schedule';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { navigate, type RouteName } from 'app/session/navigation';
import { StyleSheet, View } from 'react-native';
import { useRequestGetRequestConfigQuery } from '../../api';
import { listChosenDays } from '../../days/chosenDays';
import {
  getMakeRequestState,
  isRequestBundlingAndWorkflowsEnabled,
  isSubmitting,
  setMakeRequestState,
} from '../../state';
import { entryOfDraft } from '../entryOfDraft';
import { DateRows, RequestingActionSheet } from './DateRows';
import { MakeGuidedRequestRow } from './MakeGuidedRequestRow';
import { GuidedRequestBanner } from './PlaceRows';
import { RequestBundlingFormRow } from './RequestBundlingFormRow';
import { SubmitBar } from './SubmitBar';
import { TaskRows } from './TaskRows';
import { useDaysBeforehand } from './useDaysBeforehand';
import { useLikelyChoices } from './useLikelyChoices';
import { usePlaces } from './usePlaces';

/** "Create Request": the request as far as it is put together, and the way to each of its parts. */
export function MakeGuidedRequest() {
  const dispatch = useThunkDispatch();
  const draft = useAppSelector(getMakeRequestState);
  const isSending = useAppSelector(isSubmitting);
  const { CompanyKey: companyKey } = useAppSelector(getSelectedCompanyOrThrow);
  const isBundlingEnabled = useAppSelector(isRequestBundlingAndWorkflowsEnabled);
  const { data: config } = useRequestGetRequestConfigQuery({ companyKey });
  const places = usePlaces(draft);
  const focus = useFormFocus();
  useLikelyChoices();
  useDaysBeforehand(draft);

  const { requestStaff, requestTask, isBundled = true } = draft;
  useNameOfEntry(entryOfDraft(draft, listChosenDays(draft.calendarState)));
  const open = (page: RouteName) => () => void dispatch(navigate(page));

  return (
    <View style={styles.page}>
      <HeldWhileSending isSending={isSending}>
        <CommonKeyboardAwareScrollView iOSKeyboardToolbarProps={focus.iOSKeyboardToolbarProps}>
          <GuidedRequestBanner {...places} />
          <MakeGuidedRequestRow
            label="Staff"
            onPress={open('GuidedRequestSelectStaff')}
            placeholder="Select"
            // Two people may share the abbreviation.
            subLabel={requestStaff && fullNameOf(requestStaff)}
            testID="GuidedRequest:Staff"
          >
            {requestStaff && <StaffLabel isNamedBeside staff={requestStaff} />}
          </MakeGuidedRequestRow>
          <MakeGuidedRequestRow
            label="Task"
            onPress={open('GuidedRequestSelectTask')}
            placeholder="Select"
            subLabel={requestTask?.Task.Name}
            testID="GuidedRequest:Task"
          >
            {requestTask && <TaskLabel isNamedBeside task={requestTask.Task} />}
          </MakeGuidedRequestRow>
          {isBundlingEnabled && config?.IsBundlingTypeToChoose && (
            <RequestBundlingFormRow
              isBundled={isBundled}
              onChange={(isOn) => dispatch(setMakeRequestState({ isBundled: isOn }))}
            />
          )}
          <RequestingActionSheet draft={draft} />
          {requestStaff && <DateRows draft={draft} />}
          {requestTask && (
            <TaskRows draft={draft} focus={focus} places={places} task={requestTask} />
          )}
        </CommonKeyboardAwareScrollView>
      </HeldWhileSending>
      <SubmitBar draft={draft} isSending={isSending} />
    </View>
  );
}

MakeGuidedRequest.navigationOptions = NavigationOptions('Create Request', 'calendar-plus-o');

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.White } });
