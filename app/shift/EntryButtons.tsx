import { tellDone, tellFailure } from 'app/answers';
import { type AppThunk, useThunkDispatch } from 'app/foundation/state';
import { IconType, StandardActionButton, usePressWindow } from 'app/kit';
import { isRouteName, navigate, push } from 'app/session/navigation';
import { back } from 'app/session/place';
import { beginAct, type Outcome, within } from 'app/session/server';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { type EntryAction, type EntryActionContext, entryActions } from './entryActions';

/** The buttons under an entry: all that this person may do with it, and the app can. */
export function EntryButtons({ context }: { context: EntryActionContext }) {
  return (
    <View style={styles.buttons}>
      {entryActions.map(
        (action, position) =>
          isOffered(action, context) && (
            <ActionButton action={action} context={context} key={position} />
          ),
      )}
    </View>
  );
}

function isOffered({ isShown, effect }: EntryAction, context: EntryActionContext): boolean {
  if (!isShown(context)) return false;
  const result = effect(context);
  return !result || !('screen' in result) || isRouteName(result.screen);
}

type ActionButtonProps = { action: EntryAction; context: EntryActionContext };

function ActionButton({ action, context }: ActionButtonProps) {
  const [isCalling, setIsCalling] = useState(false);
  const dispatch = useThunkDispatch();
  const title = typeof action.title === 'string' ? action.title : action.title(context);
  const effect = action.effect(context);

  async function carryOut(change: AppThunk<Promise<Outcome>>) {
    setIsCalling(true);
    const act = beginAct();
    const outcome = await within(act, () => dispatch(change)).finally(() => setIsCalling(false));
    if (outcome.end !== 'done') {
      tellFailure(title, outcome);
      return;
    }
    tellDone(`${title}: Done`, act);
    // By name: the person may have gone elsewhere before the answer came.
    dispatch(back({ key: context.routeKey }));
  }

  const press = usePressWindow(async function go() {
    if (!effect) return;
    if ('openApp' in effect) {
      effect.openApp();
    } else if ('screen' in effect) {
      const { screen, params, isPushed } = effect;
      if (isRouteName(screen)) dispatch((isPushed ? push : navigate)(screen, { params }));
    } else {
      await carryOut(effect.change);
    }
  });

  return (
    <StandardActionButton
      colorScheme={action.colorScheme}
      disabled={!effect}
      iconAs={IconType.FontAwesome5Pro}
      isLoading={isCalling}
      leftIconName={action.icon}
      onPress={press}
      testProperty={action.testProperty}
      title={title}
      variant={action.isSolid ? 'solid' : 'formControl'}
    />
  );
}

const styles = StyleSheet.create({
  buttons: { paddingHorizontal: 10, paddingVertical: 12 },
});
