import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { Colors, IconType, NavigationOptions } from 'app/kit';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { getCredentialingProviderExperienceUrl } from 'app/session/navItems';
import { CompanyPage, NoSuchPage } from 'app/sitePages';
import { useEffect, useRef } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { credentialingApi } from './api';

/** Where a person's licences and certificates are kept. */
export function CredentialingPage() {
  const { CompanyKey } = useAppSelector(getSelectedCompanyOrThrow);
  const address = useAppSelector(getCredentialingProviderExperienceUrl);
  useRecordedLogin(CompanyKey);

  return (
    <View style={styles.page} testID="credentialingWebview">
      <StatusBar barStyle="light-content" />
      {address ? (
        // Companies may share the address: what was opened for one must not stay for the next.
        <CompanyPage address={address} key={CompanyKey} />
      ) : (
        <NoSuchPage title="Credentialing" />
      )}
    </View>
  );
}

CredentialingPage.navigationOptions = NavigationOptions(
  'Credentialing',
  'file-certificate',
  IconType.FontAwesome5Pro,
);

/** Once for each opening: a page that was covered meanwhile runs its effects again. */
function useRecordedLogin(companyKey: string): void {
  const dispatch = useThunkDispatch();
  const recordedFor = useRef<string>(undefined);

  useEffect(
    function recordLogin() {
      if (recordedFor.current === companyKey) return;
      recordedFor.current = companyKey;
      const { credentialingRecordMobileLogin } = credentialingApi.endpoints;
      dispatch(credentialingRecordMobileLogin.initiate({ companyKey }));
    },
    [companyKey, dispatch],
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.White },
});
