import { PromiseStateType } from 'app/foundation/sharedTypes';
import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { HeardText } from '../text/HeardText';
import { Colors } from '../theme/colors';
import { CenteredSpinner } from './CenteredSpinner';

type StateContent = ReactNode | ((spinnerColor: string) => ReactNode);

type PromiseStateViewProps = ViewProps & {
  promiseState?: PromiseStateType;
  inactive?: StateContent;
  /** Null shows nothing, whatever `preventSpinnerEnabled` says. */
  pending?: StateContent;
  rejected?: StateContent;
  /** Keeps the content on screen while it is loaded again. */
  preventSpinnerEnabled?: boolean;
  spinnerColor?: string;
};

export function PromiseStateView({
  promiseState = PromiseStateType.Inactive,
  inactive = renderSpinner,
  pending = renderSpinner,
  rejected = renderFailure,
  preventSpinnerEnabled = false,
  spinnerColor = Colors.Black,
  children,
  ...viewProps
}: PromiseStateViewProps) {
  const content = selectContent();
  return (
    <View {...viewProps}>{typeof content === 'function' ? content(spinnerColor) : content}</View>
  );

  function selectContent(): StateContent {
    switch (promiseState) {
      case PromiseStateType.Inactive:
        return inactive;
      case PromiseStateType.Pending:
        return pending && preventSpinnerEnabled ? children : pending;
      case PromiseStateType.Rejected:
        return rejected;
      default:
        return children;
    }
  }
}

function renderSpinner(color: string) {
  return <CenteredSpinner color={color} />;
}

function renderFailure() {
  return (
    <View style={styles.failure}>
      <HeardText kind="problem">An error has occurred.</HeardText>
    </View>
  );
}

const styles = StyleSheet.create({
  failure: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
