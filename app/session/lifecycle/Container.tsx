import { IDLE_TIMEOUT_EVENT, useEventListener } from 'app/foundation/appEvents';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { Colors, ModalContainer, Splash } from 'app/kit';
import { getIsShowingBlockScreen, setIsEnhancedSecurityAuthenticated } from 'app/session/auth';
import { RootNavigator } from 'app/session/RootNavigator';
import { StyleSheet, View } from 'react-native';
import { restartIdleTimer } from './idleTimer';
import { NoConnectivity } from './NoConnectivity';
import { resumeApplication } from './resume';

interface ContainerProps {
  /** Given while the app could not start: the notice then stays until a new try succeeds. */
  onTryAgain?: () => void;
}

/** The shell that every screen lives in. */
export function Container({ onTryAgain }: ContainerProps) {
  const dispatch = useThunkDispatch();
  const isShowingBlockScreen = useAppSelector(getIsShowingBlockScreen);

  useEventListener(IDLE_TIMEOUT_EVENT, function lockAfterIdleTime() {
    dispatch(setIsEnhancedSecurityAuthenticated(false));
    dispatch(resumeApplication());
  });

  return (
    <View style={styles.container} onStartShouldSetResponderCapture={observeTouch}>
      <ModalContainer isGlobal>
        <RootNavigator />
        {isShowingBlockScreen && (
          <View style={StyleSheet.absoluteFill}>
            <Splash />
          </View>
        )}
        <NoConnectivity onTryAgain={onTryAgain} />
      </ModalContainer>
    </View>
  );
}

/** Sees every touch first and leaves it to whom it was meant for. */
function observeTouch(): boolean {
  restartIdleTimer();
  return false;
}

const styles = StyleSheet.create({ container: { flex: 1, backgroundColor: Colors.Blue } });
