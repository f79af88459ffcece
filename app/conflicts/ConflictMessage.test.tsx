import { render, screen } from '@testing-library/react';
import { ConflictMessage } from './ConflictMessage';

test('whoever has no abbreviation is called by their name', () => {
  const staff = { StaffMemberKey: 'ann', FirstName: 'Ann', LastName: 'Moss' };
  render(
    <ConflictMessage pieces={[{ staff: { ...staff, Abbreviation: '' } }, ' is on vacation']} />,
  );
  expect(screen.getByText('Ann Moss')).toBeTruthy();
});
