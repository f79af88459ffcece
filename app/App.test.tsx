import { render, screen } from '@testing-library/react';
import { App } from 'app/App';

test('shows the name of the app', () => {
  render(<App />);
  expect(screen.getByText('Dozara')).toBeTruthy();
});
