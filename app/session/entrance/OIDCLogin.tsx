import { ApiError } from 'app/foundation/errors';
import { Log } from 'app/foundation/log';
import { type AppThunk, useAppSelector, useThunkDispatch } from 'app/foundation/state';
import {
  Bar,
  BasicButton,
  Colors,
  HeardText,
  OverdueNotice,
  SPLASH_LOGO_TOP,
  Splash,
  SplashLogo,
} from 'app/kit';
import { getIsAuthorizingOIDC } from 'app/session/auth';
import { authorizeLate, authorizeOIDC, useLateSignIn } from 'app/session/lifecycle';
import { describeError, getHttpStatus } from 'app/session/server';
import { useState } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

type Choice = 'logIn' | 'createAccount';

export function OIDCLogin() {
  const isAuthorizing = useAppSelector(getIsAuthorizingOIDC);
  return isAuthorizing ? <Splash /> : <OIDCLoginSplash />;
}

OIDCLogin.navigationOptions = { headerShown: false };

function OIDCLoginSplash() {
  const { choice, problem, signIn } = useSignIn();
  const insets = useSafeAreaInsets();

  return (
    <View style={[styles.screen, { paddingTop: insets.top, paddingBottom: insets.bottom }]}>
      <StatusBar barStyle="light-content" />
      <View style={styles.content}>
        <View style={styles.logoArea}>
          <View style={[styles.aboveLogo, { height: SPLASH_LOGO_TOP - insets.top }]} />
          <SplashLogo />
        </View>
        <View style={styles.problem}>
          {problem ? (
            <HeardText kind="problem" style={styles.problemText}>
              {problem}
            </HeardText>
          ) : (
            <OverdueNotice />
          )}
        </View>
        <Bar>
          <BasicButton
            backgroundColor={Colors.White}
            disabled={choice === 'createAccount'}
            onPress={() => signIn('logIn')}
            showLoadingSpinner={choice === 'logIn'}
            style={styles.button}
            testProperty="Log In"
            textColor={Colors.DarkBlue}
            textStyle={styles.buttonText}
            title="Log In"
          />
          <BasicButton
            backgroundColor={Colors.Transparent}
            borderColor={Colors.White}
            borderWidth={1}
            disabled={choice === 'logIn'}
            onPress={() => signIn('createAccount')}
            showLoadingSpinner={choice === 'createAccount'}
            style={styles.button}
            testProperty="Create Account"
            textColor={Colors.White}
            textStyle={styles.buttonText}
            title="Create Account"
          />
        </Bar>
      </View>
    </View>
  );
}

/** The choice stays set while the browser is open, so that a second tap opens no second one. */
function useSignIn() {
  const dispatch = useThunkDispatch();
  const [choice, setChoice] = useState<Choice>();
  const [problem, setProblem] = useState('');

  async function signIn(next: Choice) {
    if (!choice) await run(next, authorizeOIDC(next === 'createAccount'));
  }

  async function run(next: Choice, way: AppThunk<Promise<void>>) {
    setChoice(next);
    setProblem('');
    try {
      await dispatch(way);
    } catch (failure) {
      setProblem(describeError(failure));
      reportFailure(failure);
    } finally {
      setChoice(undefined);
    }
  }

  useLateSignIn((address) => run('logIn', authorizeLate(address)));

  return { choice, problem, signIn };
}

function reportFailure(failure: unknown): void {
  const status = getHttpStatus(failure);
  const error = status ? new ApiError({ status }, (failure as Response).url) : (failure as Error);
  Log.error(error, { logTag: 'Sign-in', unhandled: false });
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.Blue, alignItems: 'center' },
  content: { flex: 1, width: '100%', maxWidth: 420, paddingHorizontal: 24, paddingBottom: 32 },
  logoArea: { flex: 1, alignItems: 'center' },
  /** Gives way in a low window. */
  aboveLogo: { flexShrink: 1 },
  problem: { minHeight: 44, marginBottom: 8, justifyContent: 'flex-end' },
  problemText: {
    color: Colors.White,
    fontSize: 16,
    lineHeight: 22,
    textAlign: 'center',
  },
  button: { height: 52, marginTop: 12 },
  buttonText: { fontSize: 18, fontWeight: '600' },
});
