import { Platform } from 'react-native';
import { dismissSheet } from './dismissSheet';

const openSheets = new Set<() => void>();

/**
 * For what an iPhone lays over the app, such as a web page or the question where a file goes. Nothing once the lock has
 * closed it, of which the phone itself doesn't tell. Pickers of files and photos do.
 */
export function inPhoneSheet<Answer>(open: () => Promise<Answer>): Promise<Answer | undefined> {
  return new Promise((answer, fail) => {
    const close = () => answer(undefined);
    openSheets.add(close);
    open()
      .then(answer, fail)
      .finally(() => openSheets.delete(close));
  });
}

/** Android's belong to other apps, and stay behind when somebody opens ours. */
export async function closePhoneSheets(): Promise<void> {
  if (Platform.OS === 'android') return;
  await dismissSheet();
  for (const close of openSheets) close();
}
