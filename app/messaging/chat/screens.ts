import { comingDetails } from 'app/session/navigation/screens';

export const Messages = comingDetails('Messages');
