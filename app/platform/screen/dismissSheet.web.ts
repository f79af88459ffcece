import { recordCall } from '../twin';

export const dismissSheet = async (): Promise<void> => recordCall('phoneSheets', 'dismiss');
