import { Answered } from 'app/answers';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { BarButton, ButtonBar, ColorScheme, Colors, HeldWhileSending } from 'app/kit';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { cancelRequest, sendRequest } from '../making/form/sendRequest';
import {
  describeMissing,
  getMakeRequestState,
  getRequestFormForContext,
  isRequestFormValid,
  isSubmitting,
  setRequestForm,
} from '../state';
import { useRequestFormsFetchCustomFormQuery } from './api';
import { EditRequestForm } from './EditRequestForm';
import { formScreenOptions } from './formScreenOptions';

/** The form that the company wants with some requests, and the last step on the way to one. */
export function CustomRequestForm() {
  const dispatch = useThunkDispatch();
  const isSending = useAppSelector(isSubmitting);
  const query = useFormOfRequest();
  return (
    <View style={styles.page}>
      <HeldWhileSending isSending={isSending}>
        <Answered query={query}>
          {(form) => <EditRequestForm form={form} routePrefix="GuidedRequest" />}
        </Answered>
      </HeldWhileSending>
      <ButtonBar missing={describeMissing(query.currentData)}>
        <BarButton
          colorScheme={ColorScheme.Danger}
          disabled={isSending}
          onPress={() => dispatch(cancelRequest())}
          title="Cancel"
          variant="formControl"
        />
        <BarButton
          colorScheme={ColorScheme.Success}
          disabled={!isRequestFormValid(query.currentData)}
          isLoading={isSending}
          onPress={() => dispatch(sendRequest())}
          title="Submit"
        />
      </ButtonBar>
    </View>
  );
}

CustomRequestForm.navigationOptions = formScreenOptions('CustomRequestForm');

/** As far as it is filled in. It is only asked for when there is none. */
function useFormOfRequest() {
  const dispatch = useThunkDispatch();
  const { CompanyKey: companyKey } = useAppSelector(getSelectedCompanyOrThrow);
  const { requestTask } = useAppSelector(getMakeRequestState);
  const requestForm = useAppSelector((state) => getRequestFormForContext(state));
  const requestFormKey = requestTask?.RequestFormKey ?? '';
  const query = useRequestFormsFetchCustomFormQuery(
    { companyKey, requestFormKey },
    { skip: requestForm !== undefined || !requestFormKey },
  );
  const emptyForm = query.currentData;

  useEffect(
    function beginWithEmptyForm() {
      if (!requestForm && emptyForm) dispatch(setRequestForm(undefined, emptyForm));
    },
    [requestForm, emptyForm, dispatch],
  );
  return { ...query, currentData: requestForm };
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.White } });
