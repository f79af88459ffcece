import { AppState, Platform } from 'react-native';

let openWindows = 0;

/**
 * For every picker of files and every question for a permission. On Android they belong to another app:
 * going there and back isn't an absence, and the PIN isn't asked for again. One that is left open doesn't
 * keep the app unlocked, though, nor does one that opens while the person is away. On iOS they open
 * within the app: whoever leaves that has left.
 */
export async function whilePhoneAsks<Answer>(ask: () => Promise<Answer>): Promise<Answer> {
  const isAway = AppState.currentState === 'background';
  if (Platform.OS === 'ios' || isAway) return ask();
  openWindows += 1;
  try {
    return await ask();
  } finally {
    onceInFront(() => {
      openWindows -= 1;
    });
  }
}

export const isPhoneAsking = () => openWindows > 0;

/** Android hands over the answer before it says that the app is back. */
function onceInFront(action: () => void) {
  if (AppState.currentState === 'active') return action();
  const subscription = AppState.addEventListener('change', (state) => {
    if (state !== 'active') return;
    subscription.remove();
    action();
  });
}
