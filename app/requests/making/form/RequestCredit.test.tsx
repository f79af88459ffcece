import { render, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { useFormFocus } from 'app/kit';
import { useState } from 'react';
import { RequestCredit } from './RequestCredit';

function Credit() {
  const [credit, setCredit] = useState<string>();
  const focus = useFormFocus().numberOf(0);
  return (
    <RequestCredit credit={credit} focus={focus} onChange={setCredit} placeholder="Optional" />
  );
}

test.each([
  ['7.5', '7.5'],
  ['7,5', '7.5'],
  ['-5', '5'],
  ['abc', ''],
  ['1.2.3', '1.23'],
])('keys that write %s give the credit "%s"', async (keys, credit) => {
  render(<Credit />);
  await userEvent.type(screen.getByLabelText('Credit Per Day'), keys);
  expect(screen.getByLabelText('Credit Per Day')).toHaveProperty('value', credit);
});
