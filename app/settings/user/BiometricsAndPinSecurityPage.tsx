import { hideFailure, showFailure } from 'app/answers';
import { useThunkDispatch } from 'app/foundation/state';
import { useOneAtATime } from 'app/foundation/useOneAtATime';
import { appTheme, FontAwesome5ProIconNames, PageScroll, SettingsRow } from 'app/kit';
import { reauthorizeUser, useLateSignIn } from 'app/session/lifecycle';
import { detailsOptions } from 'app/session/navigation';
import { describeError } from 'app/session/server';
import { StyleSheet } from 'react-native';
import { EnableBiometrics } from './EnableBiometrics';

/** How the person proves to the app that they are the owner of the phone. */
export function BiometricsAndPinSecurityPage() {
  return (
    <PageScroll contentContainerStyle={styles.rows} style={styles.page}>
      <EnableBiometrics />
      <ChangePin />
    </PageScroll>
  );
}

BiometricsAndPinSecurityPage.navigationOptions = detailsOptions('Biometrics and PIN Security');

const NOT_CHANGED = 'PIN Not Changed';

function ChangePin() {
  const dispatch = useThunkDispatch();
  const { run } = useOneAtATime();

  /** Whoever merely holds the phone must not get a PIN of their own in: it takes the password. */
  async function signInAgain(address?: string) {
    hideFailure(NOT_CHANGED);
    try {
      await dispatch(reauthorizeUser(address));
    } catch (error) {
      showFailure(NOT_CHANGED, { end: 'refused', reason: describeError(error) });
    }
  }

  useLateSignIn((address) => run(() => signInAgain(address)));

  return (
    <SettingsRow
      iconName={FontAwesome5ProIconNames.UserLock}
      onPress={() => run(() => signInAgain())}
      opens="page"
      title="Change PIN"
    />
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: appTheme.colors.coolGray[100] },
  rows: { gap: 1, paddingTop: 16 },
});
