import { fireEvent, render, screen } from '@testing-library/react';
import { HtmlText, MessageText } from '..';

let mockIsGone = true;
const mockFetch = (file: string) => {
  if (mockIsGone) throw new Error('Gone');
  return jest.requireActual(file);
};
jest.mock('./MarkedUpMessage', () => mockFetch('./MarkedUpMessage'));
jest.mock('./HtmlContent', () => mockFetch('./HtmlContent'));

// In browsers, a new release or a lost connection takes away what reads HTML.
test('a text whose reader can’t be fetched is still read, or asked for again', async () => {
  render(
    <>
      <MessageText html="Call if K<3 &amp; <b>Hb</b> <7" />
      <HtmlText html="Page <b>Dr. Hale</b>" />
    </>,
  );
  const retry = await screen.findByRole('button', { name: 'Retry' });
  screen.getByText(/^Call if K<3 & +Hb +<7$/);

  mockIsGone = false;
  fireEvent.click(retry);
  await screen.findByText('Dr. Hale');
});
