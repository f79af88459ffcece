import { tryFirstDay } from './firstDay.ts';

tryFirstDay('ios');
