import { RootNavigator } from 'app/main';
import { GestureArea } from 'app/platform/screen/gestures';
import { SignalRWrapper } from 'app/session/hub';
import { Container } from 'app/session/lifecycle';
import { StyleSheet } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { ErrorBoundary } from './ErrorBoundary';
import { PhoneEvents } from './PhoneEvents';
import type { Persistor } from './persistence';
import { AppLoadState, useStart } from './start';
import type { AppStore } from './store';
import { TelemetryProvider } from './TelemetryProvider';

interface AppProps {
  store: AppStore;
  persistor: Persistor;
}

/**
 * The root container stays mounted from the moment the saved state is back: neither the feature
 * switches that arrive later nor a lost network may cost anyone an open screen or a typed text.
 */
export function App({ store, persistor }: AppProps) {
  const { isRestored, loadState, tryAgain } = useStart(store, persistor);

  return (
    <GestureArea style={styles.fill}>
      <ErrorBoundary store={store}>
        <Provider store={store}>
          <SafeAreaProvider>
            <TelemetryProvider store={store}>
              {loadState === AppLoadState.Loaded && <PhoneEvents />}
              {isRestored && (
                <SignalRWrapper>
                  <Container
                    Navigators={RootNavigator}
                    onTryAgain={loadState === AppLoadState.LoadFailed ? tryAgain : undefined}
                  />
                </SignalRWrapper>
              )}
            </TelemetryProvider>
          </SafeAreaProvider>
        </Provider>
      </ErrorBoundary>
    </GestureArea>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
