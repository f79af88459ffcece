import { noteOwnChange } from './news';

let count = 0;

export const countEndedChanges = () => count;

export const noteEndedChange = () => {
  count += 1;
  noteOwnChange();
};
