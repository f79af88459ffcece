import {
  IDLE_TIMEOUT_EVENT,
  PROOF_MISSING_EVENT,
  useEventListener,
} from 'app/foundation/appEvents';
import { restartIdleTimer } from 'app/foundation/idleTimer';
import { type RootState, useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { Colors, DialogVisibility, ModalContainer, ModalManager, Splash } from 'app/kit';
import { getIsShowingBlockScreen, lockApp } from 'app/session/auth';
import { isSecurityRoute, navigationSelectors } from 'app/session/place';
import { type ComponentType, memo, useEffect } from 'react';
import { AppState, StyleSheet, View } from 'react-native';
import { closeSheets } from './lock/cover';
import { NoConnectivity } from './NoConnectivity';
import { resumeApplication } from './resume';

interface ContainerProps {
  /** The component, not what it draws: its modules run once it's drawn, and the first call doesn't wait for them. */
  Navigators: ComponentType;
  /** Given while the app could not start: the notice then stays until a new try succeeds. */
  onTryAgain?: () => Promise<void>;
}

/** The shell that every screen lives in. */
export const Container = memo(function Container({ Navigators, onTryAgain }: ContainerProps) {
  const dispatch = useThunkDispatch();
  const isCovered = useAppSelector(getIsShowingBlockScreen);
  const isLocked = useAppSelector(isSecurityScreenInFront);

  useEventListener(IDLE_TIMEOUT_EVENT, function lockAfterIdleTime() {
    // Leaving the app has locked it, and the return resumes the session.
    if (AppState.currentState === 'background') return;
    ModalManager.dismissAll();
    dispatch(lockApp());
    dispatch(closeSheets());
    dispatch(resumeApplication());
  });

  useEventListener(PROOF_MISSING_EVENT, function askForProof() {
    dispatch(resumeApplication());
  });

  useEffect(function countFromOpening() {
    restartIdleTimer();
  }, []);

  return (
    <View style={styles.container} onStartShouldSetResponderCapture={observeTouch}>
      <DialogVisibility value={isLocked ? 'closed' : isCovered ? 'concealed' : 'shown'}>
        <ModalContainer isGlobal>
          <View aria-hidden={isCovered} style={styles.screens}>
            <Navigators />
          </View>
          {isCovered && (
            <View style={StyleSheet.absoluteFill}>
              <Splash />
            </View>
          )}
          <NoConnectivity onTryAgain={onTryAgain} />
        </ModalContainer>
      </DialogVisibility>
    </View>
  );
});

const isSecurityScreenInFront = (state: RootState) =>
  isSecurityRoute(navigationSelectors.getCurrentRouteName(state));

/** Sees every touch first and leaves it to whom it was meant for. */
function observeTouch(): boolean {
  restartIdleTimer();
  return false;
}

const styles = StyleSheet.create({
  container: { flex: 1, backgroundColor: Colors.Blue },
  screens: { flex: 1 },
});
