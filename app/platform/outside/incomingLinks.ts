import { Linking } from 'react-native';

/** The link that opened the app, if one did. */
export async function readLaunchLink(): Promise<string | null> {
  return (await Linking.getInitialURL()) ?? null;
}

/** Tells of every link opened while the app runs, until the returned function is called. */
export function watchLinks(onLink: (url: string) => void): () => void {
  const subscription = Linking.addEventListener('url', ({ url }) => onLink(url));
  return () => subscription.remove();
}
