import { comingDetails } from 'app/session/navigation/screens';

export const HomeChangeStaffTarget = comingDetails('Change Staff Target');
