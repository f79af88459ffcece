import { tryLooks } from './looks.ts';

tryLooks('android');
