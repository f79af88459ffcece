import { suggest, type TextSource } from './suggest';

const JOBS = ['Nurse', 'Surgical Nurse', 'Surgeon'];
const options = JOBS.map((value) => ({ key: value, value }));

test.each<[text: string, source: TextSource, suggested: string[]]>([
  ['', 'typed', []],
  ['NURSE', 'typed', ['Nurse', 'Surgical Nurse']],
  ['surgeon', 'typed', ['Surgeon']],
  ['surgeon', 'opened', []],
  ['nurse', 'opened', ['Nurse', 'Surgical Nurse']],
  ['Nurse', 'chosen', []],
  ['Juggler', 'typed', []],
])('to "%s", once it is %s, one may add %j', (text, source, suggested) => {
  expect(suggest(options, text, source).map(({ value }) => value)).toEqual(suggested);
});
