import { findFreeName, toFileName } from './fileNames';

test.each([
  ['MRI knee 50%.pdf', 'MRI knee 50%.pdf'],
  ['../../databases/store.pdf', 'store.pdf'],
  ['..\\..\\store.pdf', '_._.._store.pdf'],
  ['.pdf', '_pdf'],
  ['..', '_.'],
  ['a:b\r\nX-Key: "1".txt', 'a_b__X-Key_ _1_.txt'],
  ['reports/', 'file'],
])('%j is kept as %j', (name, kept) => expect(toFileName(name)).toBe(kept));

test('a file never takes the place of another', async () => {
  const taken = ['image.jpg', 'image (1).jpg', 'notes'];
  const isTaken = async (name: string) => taken.includes(name);
  expect(await findFreeName('image.jpg', isTaken)).toBe('image (2).jpg');
  expect(await findFreeName('notes', isTaken)).toBe('notes (1)');
  expect(await findFreeName('new.pdf', isTaken)).toBe('new.pdf');
});
