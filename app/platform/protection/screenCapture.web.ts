import { recordCall } from '../twin';

export const ToggleAndroidScreenshots = {
  enable: async (): Promise<void> => recordCall('screenCapture', 'enable'),
  disable: async (): Promise<void> => recordCall('screenCapture', 'disable'),
};

export const blurInAppSwitcher = (): void => recordCall('screenCapture', 'blurInAppSwitcher');
