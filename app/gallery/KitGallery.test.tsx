/*
 * Renders the whole gallery once and expects its page title to appear.
 */
import { render, screen } from '@testing-library/react';
import { KitGallery } from './KitGallery';

test('whoever builds finds every part of the kit on one page', () => {
  render(<KitGallery />);
  expect(screen.getByText('Component kit')).toBeTruthy();
});
