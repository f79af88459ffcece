import { act, render } from '@testing-library/react';
import { eventEmitter, RESUME_COMPLETE_EVENT } from 'app/foundation/appEvents';
import { useEffect } from 'react';
import { ThisVisit } from './ThisVisit';

test('a page is opened anew for whoever comes back much later, not after a short call', () => {
  const now = jest.spyOn(Date, 'now').mockReturnValue(0);
  const open = jest.fn();
  function Page() {
    useEffect(open, []);
    return null;
  }
  render(
    <ThisVisit>
      <Page />
    </ThisVisit>,
  );
  for (const [minutes, openings] of [
    [4, 1],
    [600, 2],
    [604, 2],
  ] as const) {
    now.mockReturnValue(minutes * 60_000);
    act(() => void eventEmitter.emit(RESUME_COMPLETE_EVENT));
    expect(open).toHaveBeenCalledTimes(openings);
  }
  now.mockRestore();
});
