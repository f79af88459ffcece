import { ExclusiveLock } from 'app/session/workflow';

export const exclusiveLock = new ExclusiveLock();
