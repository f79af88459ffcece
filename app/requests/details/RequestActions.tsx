import { tellFailure } from 'app/answers';
import { useThunkDispatch } from 'app/foundation/state';
import { appTheme, BasicButton, Colors, DismissibleAlert, DozaraText } from 'app/kit';
import { back, RouteKey } from 'app/session/navigation';
import { useContext, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { askForReview } from '../askForReview';
import type { RequestDetailsData } from '../state';
import type { OfferedAction, RequestAction } from './requestActions';

type RequestActionsProps = {
  request: RequestDetailsData;
  offered: readonly OfferedAction[];
  /** The screen's part of the test identifiers. */
  screen: 'RequestSummary' | 'RequestDetails';
  isInactiveShiftTold: boolean;
};

/** What this person may do with the request, at the end of its screen. */
export function RequestActions({
  request,
  offered,
  screen,
  isInactiveShiftTold,
}: RequestActionsProps) {
  const { running, run } = useOneAction(request.RequestKey);
  if (!offered.length && !isInactiveShiftTold) return null;
  return (
    <View style={styles.area}>
      {isInactiveShiftTold && (
        <DozaraText style={styles.inactive}>
          This request cannot be approved because the task shift is inactive.
        </DozaraText>
      )}
      {offered.map(({ action, isEnabled }) => (
        <BasicButton
          backgroundColor={appTheme.colors.strong[action.isPositive ? 'success' : 'danger']}
          disabled={!isEnabled || running !== undefined}
          key={action.title}
          onPress={() => run(action)}
          showLoadingSpinner={running === action.title}
          testProperty={action.testName && `${screen}:${action.testName}`}
          textColor={Colors.White}
          title={action.title}
        />
      ))}
    </View>
  );
}

/** One at a time: further taps do nothing until the answer is there. Then the screen closes. */
function useOneAction(requestKey: string) {
  const dispatch = useThunkDispatch();
  const routeKey = useContext(RouteKey);
  const isRunning = useRef(false);
  const [running, setRunning] = useState<string>();
  const isOpen = useRef(false);
  useEffect(function followOpening() {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);

  async function act({ title, failure, question, send, isDecision }: RequestAction) {
    if (question) {
      const answer = await DismissibleAlert.ask(title, question);
      if (answer !== 'ok') return;
    }
    setRunning(title);
    const outcome = await dispatch(send(requestKey));
    if (outcome.end !== 'done') {
      tellFailure(failure, outcome);
      return;
    }
    // By now the screen may show another request.
    if (isOpen.current) dispatch(back({ key: routeKey }));
    if (isDecision) dispatch(askForReview);
  }

  async function run(action: RequestAction) {
    if (isRunning.current) return;
    isRunning.current = true;
    try {
      await act(action);
    } finally {
      isRunning.current = false;
      setRunning(undefined);
    }
  }
  return { running, run };
}

const styles = StyleSheet.create({
  area: {
    gap: 10,
    padding: 15,
    borderTopWidth: 1,
    borderTopColor: Colors.LightGrey,
    backgroundColor: Colors.White,
  },
  inactive: { color: appTheme.colors.strong.danger, lineHeight: 20, textAlign: 'center' },
});
