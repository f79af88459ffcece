import { ExclusiveLock } from '../workflow/ExclusiveLock';

export const exclusiveLock = new ExclusiveLock();
