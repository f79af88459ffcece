import { recordCall, steered } from '../twin';

export async function openOutside(url: string): Promise<boolean> {
  recordCall('outside', 'open', url);
  if (url.startsWith('http')) window.open(url, '_blank', 'noopener');
  return steered('outside', true);
}

export async function openAppSettings(): Promise<void> {
  recordCall('outside', 'openSettings');
}
