import { AppState, Platform } from 'react-native';

let openPickers = 0;

/**
 * On Android the picker is another app: going there and back isn't an absence, and the PIN isn't asked
 * for again. A picker that is left open doesn't keep the app unlocked, though. On iOS it opens within
 * the app: whoever leaves that has left.
 */
export async function whileDocumentPickerIsOpen<Document>(
  pick: () => Promise<Document>,
): Promise<Document> {
  if (Platform.OS === 'ios') return pick();
  openPickers += 1;
  try {
    return await pick();
  } finally {
    onceInFront(() => {
      openPickers -= 1;
    });
  }
}

export const isDocumentPickerOpen = () => openPickers > 0;

/** Android hands over the file before it says that the app is back. */
function onceInFront(action: () => void) {
  if (AppState.currentState === 'active') return action();
  const subscription = AppState.addEventListener('change', (state) => {
    if (state !== 'active') return;
    subscription.remove();
    action();
  });
}
