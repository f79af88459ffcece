import { tryFirstDay } from './firstDay.ts';

tryFirstDay('android');
