import { act, fireEvent, render, screen } from '@testing-library/react';
import { HtmlText, ModalContainer } from '..';

afterEach(() => {
  globalThis.dozaraTwins = undefined;
});

test('a link opens outside the app, and a phone that cannot open it says so', async () => {
  globalThis.dozaraTwins = { answers: { outside: false } };
  render(
    <>
      <HtmlText html='Call <a href="tel:+15550142">the desk</a>' />
      <ModalContainer isGlobal />
    </>,
  );
  const link = await screen.findByRole('link', { name: 'the desk' });
  await act(async () => fireEvent.click(link));
  expect(globalThis.dozaraTwins?.calls).toMatchObject([{ detail: 'tel:+15550142' }]);
  await screen.findByText("This device can't open this link.");
});
