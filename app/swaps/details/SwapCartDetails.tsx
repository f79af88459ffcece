import { ActButtons, type RecordAct } from 'app/answers';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { Colors } from 'app/kit';
import { useNotePrompt } from 'app/notes';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { detailsOptions, type ScreenContext } from 'app/session/navigation';
import { getNavParameters } from 'app/session/place';
import { StyleSheet, View } from 'react-native';
import { SwapNotes } from '../cards/SwapNotes';
import { addSwapCartNote, removeSwapCartItem } from '../cart/cartActions';
import { nameSwaps } from '../nameShifts';
import { getSwapCartState, type SwapBundle } from '../state';
import { NewDetailsView } from './NewDetailsView';

/** As the cart shows it. */
type Params = { swapBundle: SwapBundle };

declare module 'app/session/place' {
  interface RouteParams {
    SwapCartDetails: Params;
  }
}

/** One swap of the cart: notes are added here, and it can be taken out. */
export function SwapCartDetails({ route }: Pick<ScreenContext, 'route'>) {
  const { swapBundle } = getNavParameters<Params>(route) as Params;
  const { BundleKey: bundleKey } = swapBundle;
  const { entries, submitResponse, isSubmitting } = useAppSelector((state) =>
    getSwapCartState(state),
  );
  const entry = entries.find((one) => one.bundleKey === bundleKey);

  const company = useAppSelector(getSelectedCompanyOrThrow);
  const dispatch = useThunkDispatch();
  const { ask } = useNotePrompt({
    recordKey: bundleKey,
    title: 'Add Note',
    sendLabel: 'Add',
    maxLength: 200,
    async send(note) {
      const notes = [entry?.notes, note].filter(Boolean).join('\n');
      dispatch(addSwapCartNote(bundleKey, notes));
      return true;
    },
  });

  return (
    <View key={bundleKey} style={styles.page}>
      <NewDetailsView errors={submitResponse?.Data?.[bundleKey]} swapBundle={swapBundle}>
        <SwapNotes notes={entry?.notes} onAddNote={entry && !isSubmitting ? ask : undefined} />
      </NewDetailsView>
      <ActButtons
        acts={entry ? [removal(bundleKey, isSubmitting)] : []}
        of={entry && nameSwaps([entry], company)}
      />
    </View>
  );
}

const removal = (bundleKey: string, isDisabled: boolean): RecordAct => ({
  title: 'Remove',
  isDisabled,
  async send(dispatch) {
    dispatch(removeSwapCartItem(bundleKey));
    return { end: 'done' };
  },
  failure: 'Swap Not Removed',
});

SwapCartDetails.navigationOptions = (context: ScreenContext) => ({
  ...detailsOptions('Swapping Cart Details')(context),
  gestureEnabled: false,
});

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.White } });
