import { AppState, Platform } from 'react-native';

const openWindows = new Set<object>();

/**
 * For every picker of files, every question for a permission and the store's for a rating. On Android they belong to another app:
 * going there and back isn't an absence, and the PIN isn't asked for again. One that is left open doesn't
 * keep the app unlocked, though, nor does one that opens while the person is away. On iOS they open
 * within the app: whoever leaves that has left.
 */
export async function whilePhoneAsks<Answer>(ask: () => Promise<Answer>): Promise<Answer> {
  const isAway = AppState.currentState === 'background';
  if (Platform.OS === 'ios' || isAway) return ask();
  const noteAnswer = openWindow();
  try {
    return await ask();
  } finally {
    noteAnswer();
  }
}

export const isPhoneAsking = () => openWindows.size > 0;

/**
 * It has closed once the app is in front again: the answer may come before that, much later, or never.
 * Whoever leaves the app then has left it.
 */
function openWindow(): () => void {
  const window = {};
  let isOver = false;
  openWindows.add(window);
  const subscription = AppState.addEventListener('change', closeInFront);

  function closeInFront(state: typeof AppState.currentState) {
    if (state === 'background') isOver = true;
    if (state !== 'active' || !isOver) return;
    openWindows.delete(window);
    subscription.remove();
  }

  return function noteAnswer() {
    isOver = true;
    closeInFront(AppState.currentState);
  };
}
