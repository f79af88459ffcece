import { questionAbout, useScreenQuestion } from 'app/answers';
import { formatCompanyDate } from 'app/foundation/dates';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { Colors, lineBelow } from 'app/kit';
import { formatNote, useNotePrompt } from 'app/notes';
import { nameEntry } from 'app/schedule';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { StyleSheet, View } from 'react-native';
import { SwapCardHeader } from '../cards/SwapCardHeader';
import { SwapEntryRows } from '../cards/SwapEntryRows';
import { SwapNotes } from '../cards/SwapNotes';
import { isBlocked, type SwapErrors } from '../cards/swapErrors';
import { SWAPS_CART, type SwapBundle } from '../state';
import { addSwapCartNote, removeSwapCartItem } from './cartActions';

type CartCardProps = {
  swapBundle: SwapBundle;
  cartKey: string;
  errors?: SwapErrors;
  isClassic: boolean;
};

/** A swap that has no screen of its own: its note is written here, and it can be taken out. */
export function CartCard({ swapBundle, cartKey, errors, isClassic }: CartCardProps) {
  const dispatch = useThunkDispatch();
  const company = useAppSelector(getSelectedCompanyOrThrow);
  const { BundleKey: bundleKey, Swaps } = swapBundle;
  const [swap] = Swaps;
  const note = swap?.Note ?? undefined;
  const { ask } = useNotePrompt({
    recordKey: bundleKey,
    title: note ? 'Edit Note' : 'Add Note',
    sendLabel: 'Add',
    note,
    maxLength: 200,
    async send(text) {
      dispatch(addSwapCartNote(bundleKey, formatNote(text), cartKey));
      return true;
    },
  });
  const askWhether = useScreenQuestion();
  async function askToRemove() {
    const name = swap && nameEntry(swap, company);
    if (await askWhether(...questionAbout(name, REMOVE))) dispatch(removeSwapCartItem(bundleKey));
  }
  const notes = <SwapNotes notes={note} onAddNote={ask} />;

  return (
    <View
      style={styles.card}
      testID={`SwapCartCard:${swap?.Task.Name}:${formatCompanyDate(swap?.Date, company)}`}
    >
      {cartKey === SWAPS_CART && (
        <SwapCardHeader isError={isBlocked(swapBundle, errors)} onRemove={askToRemove} />
      )}
      {isClassic && notes}
      <SwapEntryRows errors={errors} isClassic={isClassic} swapBundle={swapBundle} />
      {!isClassic && notes}
    </View>
  );
}

const REMOVE: Parameters<typeof questionAbout>[1] = [
  'Undo Swap',
  'Are you sure you wish to discard the swap from the swapping cart?',
  { okLabel: 'Proceed', cancelLabel: 'Go Back' },
];

const styles = StyleSheet.create({
  card: {
    backgroundColor: Colors.White,
    ...lineBelow,
  },
});
