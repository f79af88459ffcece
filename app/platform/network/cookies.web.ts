import { recordCall } from '../twin';

/** A page can only drop cookies of its own address; the service's are out of its reach. */
export async function clearCookies(): Promise<void> {
  recordCall('cookies', 'clear');
  for (const cookie of document.cookie.split(';')) {
    const name = cookie.split('=', 1)[0]?.trim();
    // biome-ignore lint/suspicious/noDocumentCookie: the newer interface is missing in some browsers
    if (name) document.cookie = `${name}=; path=/; max-age=0`;
  }
}
