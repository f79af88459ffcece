import { type AppThunk, useThunkDispatch } from 'app/foundation/state';
import { useIsOpen } from 'app/foundation/useIsOpen';
import {
  appTheme,
  Bar,
  BasicButton,
  buttonBarRoom,
  Colors,
  HeldUntilSeen,
  readableWidth,
} from 'app/kit';
import { RouteKey, useHeldBack } from 'app/session/navigation';
import { flowEnded } from 'app/session/place';
import { beginAct, type Outcome, renewed, within } from 'app/session/server';
import { type ReactNode, useContext, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { tellDone } from './tellDone';
import { tellFailure } from './tellFailure';
import { isInView } from './tellUnlessSeen';
import { useRecordName } from './useRecordName';
import { type Question, questionAbout, useScreenQuestion } from './useScreenQuestion';

interface ActButton {
  title: string;
  isPositive?: boolean;
  isDisabled?: boolean;
  testProperty?: string;
}

/** Leads elsewhere, or begins with a question of its own. */
interface OpeningAct extends ActButton {
  open: () => void;
  /** While what it began is being sent. */
  isBusy?: boolean;
}

interface SendingAct extends ActButton {
  /** Asked before anything is sent. */
  question?: Question;
  send: AppThunk<Promise<Outcome>>;
  /** What is told when it was refused, such as "Swap Not Approved". */
  failure: string;
  /** What is told once it's done. Left out: the opposite, "Swap Approved". */
  done?: string;
  /** Where the person goes on once it's done. Without it the screen just closes. */
  ending?: AppThunk;
  /** Once it's done, for whoever is still there. */
  afterwards?: AppThunk;
}

/** What a person can do about the record that a screen shows. */
export type RecordAct = SendingAct | OpeningAct;

type ActButtonsProps = {
  acts: readonly RecordAct[];
  /** The record, as in `useRecordName`. */
  of: string | undefined;
  /** The person waits for the answer: elsewhere they could decide otherwise about the same record. */
  isAwaited?: boolean;
  /** Above the buttons. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
};

/** Stand at the end of the record's screen, which closes once one of them is done. */
export function ActButtons({ acts, of, isAwaited, children, style }: ActButtonsProps) {
  useRecordName(of);
  const { running, run } = useOneAct(of);
  const busy = running ?? acts.find((act) => 'open' in act && act.isBusy)?.title;
  if (!acts.length && !children) return null;
  return (
    <Bar>
      <HeldUntilSeen style={[styles.area, style]}>
        {isAwaited && <HeldBack isHeld={busy !== undefined} />}
        {children}
        {acts.map((act) => (
          <BasicButton
            backgroundColor={appTheme.colors.strong[act.isPositive ? 'success' : 'danger']}
            disabled={act.isDisabled || busy !== undefined}
            key={act.title}
            onPress={() => ('open' in act ? act.open() : run(act))}
            showLoadingSpinner={busy === act.title}
            style={readableWidth}
            testProperty={act.testProperty}
            textColor={Colors.White}
            title={act.title}
          />
        ))}
      </HeldUntilSeen>
    </Bar>
  );
}

function HeldBack({ isHeld }: { isHeld: boolean }) {
  useHeldBack(isHeld, () => {});
  return null;
}

/** One at a time: further taps do nothing until the answer is there. */
function useOneAct(of: string | undefined) {
  const dispatch = useThunkDispatch();
  const routeKey = useContext(RouteKey);
  const ask = useScreenQuestion();
  const isRunning = useRef(false);
  const [running, setRunning] = useState<string>();
  const isOpen = useIsOpen();

  async function finish(button: SendingAct) {
    const { title, question, send, failure, ending, afterwards } = button;
    const begun = beginAct();
    if (question && !(await ask(...questionAbout(of, question)))) return;
    const act = renewed(begun);
    setRunning(title);
    const outcome = await within(act, () => dispatch(send));
    if (outcome.end !== 'done') {
      tellFailure(failure, outcome);
      return;
    }
    // By now the screen may show another record.
    const own = isOpen.current ? routeKey : undefined;
    const isSeen = dispatch(isInView(own));
    tellDone(wordsFor(button), act);
    if (own) dispatch(ending ?? flowEnded({ keys: [own] }));
    if (afterwards && isSeen) dispatch(afterwards);
  }

  async function run(act: SendingAct) {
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

function wordsFor({ title, failure, done = failure.replace(' Not ', ' ') }: SendingAct): string {
  return done === failure ? `${title}: Done` : done;
}

const styles = StyleSheet.create({
  area: {
    ...buttonBarRoom,
    borderTopWidth: 1,
    borderTopColor: Colors.LightGrey,
    backgroundColor: Colors.White,
  },
});
