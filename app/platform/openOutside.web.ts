import { recordCall } from './twin';

export function openOutside(url: string): void {
  recordCall('outside', 'open', url);
  if (url.startsWith('http')) window.open(url, '_blank', 'noopener');
}
