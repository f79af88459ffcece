import { requireNativeModule } from 'expo';

interface PhoneSheetsModule {
  dismiss: () => Promise<void>;
}

/** On iOS. */
export const dismissSheet = (): Promise<void> =>
  requireNativeModule<PhoneSheetsModule>('PhoneSheets').dismiss();
