import type { AppThunk } from 'app/foundation/state';
import { useThunkDispatch } from 'app/foundation/state';
import { appTheme, BasicButton, Colors, DismissibleAlert } from 'app/kit';
import { back, RouteKey } from 'app/session/navigation';
import type { Outcome } from 'app/session/server';
import { type ReactNode, useContext, useEffect, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { tellFailure } from './tellFailure';

/** What a person can do about the record that a screen shows. */
export interface Act {
  title: string;
  isPositive?: boolean;
  isDisabled?: boolean;
  /** Asked before anything is sent. */
  question?: Parameters<typeof DismissibleAlert.ask>;
  send: AppThunk<Promise<Outcome>>;
  /** What is told when it was refused. */
  failure: string;
  /** Where the person goes on once it's done. Without it the screen just closes. */
  ending?: AppThunk;
  /** Once it's done, wherever the person is. */
  afterwards?: AppThunk;
  testProperty?: string;
}

type ActButtonsProps = {
  acts: readonly Act[];
  /** Above the buttons. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
};

/** Stand at the end of the record's screen, which closes once one of them is done. */
export function ActButtons({ acts, children, style }: ActButtonsProps) {
  const { running, run } = useOneAct();
  if (!acts.length && !children) return null;
  return (
    <View style={[styles.area, style]}>
      {children}
      {acts.map((act) => (
        <BasicButton
          backgroundColor={appTheme.colors.strong[act.isPositive ? 'success' : 'danger']}
          disabled={act.isDisabled || running !== undefined}
          key={act.title}
          onPress={() => run(act)}
          showLoadingSpinner={running === act.title}
          testProperty={act.testProperty}
          textColor={Colors.White}
          title={act.title}
        />
      ))}
    </View>
  );
}

/** One at a time: further taps do nothing until the answer is there. */
function useOneAct() {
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

  async function finish({ title, question, send, failure, ending, afterwards }: Act) {
    if (question && (await DismissibleAlert.ask(...question)) !== 'ok') return;
    setRunning(title);
    const outcome = await dispatch(send);
    if (outcome.end !== 'done') {
      tellFailure(failure, outcome);
      return;
    }
    // By now the screen may show another record.
    if (isOpen.current) dispatch(ending ?? back({ key: routeKey }));
    if (afterwards) dispatch(afterwards);
  }

  async function run(act: Act) {
    if (isRunning.current) return;
    isRunning.current = true;
    try {
      await finish(act);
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
});
