import { recordCall } from '../twin';

export async function copyText(text: string): Promise<void> {
  recordCall('clipboard', 'copy', text);
  // A browser that isn't asked by a press may refuse.
  await navigator.clipboard?.writeText(text).catch(() => {});
}
