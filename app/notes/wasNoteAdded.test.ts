import { wasNoteAdded, wasNoteWritten } from './wasNoteAdded';

test.each([
  ['is there now', ['Thanks'], ['Thanks', 'Late<br />train '], true],
  ['stood there before, and once more now', ['Late\ntrain'], ['Late\ntrain', 'Late\ntrain'], true],
  ['stood there before, and no more often now', ['Late\ntrain'], ['Late\ntrain'], false],
  ['may be the one that reads otherwise', ['Thanks'], ['Thanks', 'Late train (Ann)'], undefined],
])('a note whose answer was lost %s', (_, before, now, isThere) => {
  expect(wasNoteAdded('Late\ntrain', before, now)).toBe(isThere);
});

test.each([
  [null, 'Ann Li: Late train', true],
  ['Ben Ray: Late train', 'Ben Ray: Late train<br/>Ann Li: Late train', true],
  ['Ben Ray: Late train', 'Ben Ray: Late train', false],
])('among all notes in one text: %s, then %s', (before, now, isThere) => {
  expect(wasNoteWritten('Late train', before, now)).toBe(isThere);
});
