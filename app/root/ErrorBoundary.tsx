import {
  BugsnagContextError,
  describeWithoutValues,
  ErrorContext,
  onApplicationError,
} from 'app/foundation/errors';
import type { AppDispatch } from 'app/foundation/state';
import { BasicButton, Colors, DozaraText } from 'app/kit';
import { lockApp, navigateToLogout } from 'app/session/auth';
import { resumeApplication } from 'app/session/lifecycle';
import { popToTop } from 'app/session/navigation';
import { Component, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';

const STEADY_AFTER_MS = 10_000;

interface ErrorBoundaryProps {
  /** Handed over directly: the boundary stands outside the store's provider. */
  store: { dispatch: AppDispatch };
  children: ReactNode;
}

export class ErrorBoundary extends Component<ErrorBoundaryProps, { hasError: boolean }> {
  state = { hasError: false };
  private leftCrashPageAt = Number.NEGATIVE_INFINITY;
  private hasFailedAgain = false;

  static getDerivedStateFromError() {
    return { hasError: true };
  }

  componentDidCatch(error: unknown) {
    this.hasFailedAgain = Date.now() - this.leftCrashPageAt < STEADY_AFTER_MS;
    onApplicationError(new BoundaryError(error));
  }

  private returnToApp = async () => {
    // What would have locked the app meanwhile is drawn inside what has failed.
    this.props.store.dispatch(lockApp());
    try {
      await this.leaveFailedScreen();
    } finally {
      this.leftCrashPageAt = Date.now();
      this.setState({ hasError: false });
    }
    if (!this.hasFailedAgain) await this.props.store.dispatch(resumeApplication());
  };

  /** Where the stack's first screen itself fails, signing out is the only way that is left. */
  private leaveFailedScreen(): Promise<unknown> {
    const { dispatch } = this.props.store;
    return this.hasFailedAgain ? dispatch(navigateToLogout()) : dispatch(popToTop());
  }

  render() {
    return this.state.hasError ? <CrashPage onOk={this.returnToApp} /> : this.props.children;
  }
}

/** Nothing here may need a provider or the store: they are what has just failed. */
function CrashPage({ onOk }: { onOk: () => void }) {
  return (
    <View style={[styles.page, safeArea]}>
      <View style={styles.column}>
        <DozaraText accessibilityRole="header" style={styles.title}>
          Crash Report Sent
        </DozaraText>
        <View style={styles.explanation}>
          <DozaraText style={styles.text}>
            It looks like your last session closed unexpectedly. To help us fix the issue, a crash
            report was sent.
          </DozaraText>
        </View>
        <BasicButton title="Ok" onPress={onOk} style={styles.button} />
      </View>
    </View>
  );
}

class BoundaryError extends BugsnagContextError {
  constructor(error: unknown) {
    const isError = error instanceof Error;
    super(
      ErrorContext.Boundary,
      isError ? error.message : describeWithoutValues(error),
      isError ? error.stack : undefined,
    );
  }
}

const { top, right, bottom, left } = initialWindowMetrics?.insets ?? {};
const safeArea = { paddingTop: top, paddingRight: right, paddingBottom: bottom, paddingLeft: left };

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center', backgroundColor: Colors.Blue },
  column: { alignSelf: 'center', width: '100%', maxWidth: 480, paddingHorizontal: 24, gap: 24 },
  title: { color: Colors.White, fontSize: 32, fontWeight: 'bold', textAlign: 'center' },
  explanation: {
    paddingBottom: 24,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.EvenLighterGrey,
  },
  text: { color: Colors.White, fontSize: 20, textAlign: 'center' },
  button: { alignSelf: 'center', minWidth: 160 },
});
