import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { BarButton, ButtonBar, ColorScheme, Colors, FailedBanner, PageScroll } from 'app/kit';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { detailsOptions, navigate, useCloseScreen } from 'app/session/navigation';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRequestGetRequestConfigQuery } from '../../api';
import { getMakeRequestState } from '../../state';
import { useRequestMonth } from '../useRequestMonth';
import { RequestLegend } from './RequestLegend';

/** Explains the calendar while its days are loaded. */
export function RequestLoadingLegend() {
  const dispatch = useThunkDispatch();
  const closeScreen = useCloseScreen();
  const { CompanyKey: companyKey } = useAppSelector(getSelectedCompanyOrThrow);
  const { data: config } = useRequestGetRequestConfigQuery({ companyKey });
  const { requestTask } = useAppSelector(getMakeRequestState);
  const { isLoading, isLoaded, failure, retry } = useRequestMonth();
  const [isNextPressed, setIsNextPressed] = useState(false);

  function showDays() {
    setIsNextPressed(true);
    dispatch(navigate('RequestConflictsSchedule'));
  }

  return (
    <View style={styles.page}>
      {failure && <FailedBanner message={failure} onRetry={retry} />}
      <PageScroll>
        <RequestLegend
          isLoading={isLoading}
          isReady={isLoaded && !isNextPressed}
          isWaitlistEnabled={config?.IsWaitlistingEnabled}
          task={requestTask?.Task}
        />
      </PageScroll>
      <ButtonBar>
        <BarButton
          colorScheme={ColorScheme.Danger}
          onPress={closeScreen}
          title="< Back"
          variant="formControl"
        />
        <BarButton
          colorScheme={ColorScheme.Success}
          disabled={!isLoaded}
          onPress={showDays}
          title="Next >"
        />
      </ButtonBar>
    </View>
  );
}

RequestLoadingLegend.navigationOptions = detailsOptions('Create Request');

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.White } });
