import { comingDetails } from 'app/session/navigation/screens';

export const ManageTimePunches = comingDetails('Manage Time Punches');
export const EditTimePunch = comingDetails('Edit Time Punch');
