import { tryLooks } from './looks.ts';

tryLooks('ios');
