import { recordCall, steered } from '../twin';

export const isTablet = (): boolean => steered('isTablet', false);

export async function lockToPortrait(): Promise<void> {
  recordCall('screen', 'lockToPortrait');
}
