import { recordCall } from '../twin';

export function setIconBadge(count: number): void {
  recordCall('iconBadge', 'set', count);
}
