import { act, render, screen } from '@testing-library/react';
import { CONNECTION_NOTICE_GONE_EVENT, eventEmitter } from 'app/foundation/appEvents';
import { HtmlText } from './HtmlText';
import { MessageText } from './MessageText';

let isOffline = false;
const fetchFile = (name: string) => {
  if (isOffline) throw new Error('offline');
  return jest.requireActual(name);
};
jest.mock('./MarkedUpMessage', () => fetchFile('./MarkedUpMessage'));
jest.mock('./HtmlContent', () => fetchFile('./HtmlContent'));

test('a text whose library can’t be fetched is read plainly, or asked for again', async () => {
  isOffline = true;
  const html = "K<3 &amp; Hb <7, see <a href='https://a.example'>bed 4</a>";
  await act(async () => render(<MessageText html={html} />));
  expect(document.body.textContent).toBe('K<3 & Hb <7, see  bed 4 ');
  render(<HtmlText html="<p>For <b>all</b></p>" />);
  render(<HtmlText html="<p>For <b>you</b></p>" />);
  const [retry] = await screen.findAllByRole('button', { name: 'Retry' });
  expect(screen.getAllByRole('alert')[0]?.textContent).toMatch(/Check your connection/);

  isOffline = false;
  await act(async () => retry?.click());
  expect(screen.getByText('all')).toBeTruthy();
  await act(async () => eventEmitter.emit(CONNECTION_NOTICE_GONE_EVENT));
  expect(screen.getByRole('link', { name: 'bed 4' })).toBeTruthy();
  expect(screen.getByText('you')).toBeTruthy();
  expect(screen.queryByRole('alert')).toBeNull();
});

test.each([
  ['Call <b>the desk', 'Call the desk'],
  ['Call <b', 'Call '],
  ['Call <str…', 'Call …'],
  ['<p>Bed 4</p', 'Bed 4'],
  ['Bed 4<br', 'Bed 4'],
  ['See <a href="https://a.exa', 'See '],
  ['See <span sty', 'See '],
  ['Tom &am', 'Tom '],
  ['if a<b', 'if a<b'],
  ['K <3', 'K <3'],
  ['ready in <a few', 'ready in <a few'],
  ['RT&LT, Q&A', 'RT&LT, Q&A'],
  ['X-ray of RT&LT', 'X-ray of RT&LT'],
  ['x-ray of rt&lt', 'x-ray of rt&lt'],
  ['Cover PM&AM', 'Cover PM&AM'],
  ['Hm :<', 'Hm :<'],
  ['Press <Select> now', 'Press <Select> now'],
  ['Dose 10<sup>3</sup> units, 10<sup>3...', 'Dose 10³ units, 10³...'],
])('a preview that ends as in %j reads %j', async (html, text) => {
  await act(async () => render(<MessageText html={html} isPreview />));
  expect(document.body.textContent).toBe(text);
});
