import { render, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { EventEmitter } from 'eventemitter3';
import { useState } from 'react';
import { BasicButton } from '../buttons/BasicButton';
import { ACCESSORY_KEYBOARD_ITEM_CLICK_EVENT } from '../theme/uiConstants';
import { CommonNotes, type CommonNotesProps } from './CommonNotes';

/** As screens do: leaving the input stores the note, and not every screen ends the editing then. */
function Form({ endsOnBlur, ...row }: Partial<CommonNotesProps> & { endsOnBlur?: boolean }) {
  const [isEditing, setIsEditing] = useState(false);
  const [text, setText] = useState<string>();
  return (
    <>
      <CommonNotes
        isEditingNotes={isEditing}
        label="Request Notes"
        notes="Stored"
        onBlurNotes={() => endsOnBlur && setIsEditing(false)}
        onNotesChange={setText}
        onPressNotes={() => setIsEditing(true)}
        stateNotes={text}
        {...row}
      />
      <BasicButton title="Elsewhere" />
    </>
  );
}

const input = () => screen.getByRole<HTMLTextAreaElement>('textbox', { name: 'Request Notes' });

test.each([true, false])(
  'a touch anywhere on the row leads to its input, time and again (editing ends on leaving: %s)',
  async (endsOnBlur) => {
    render(<Form endsOnBlur={endsOnBlur} />);
    for (let round = 0; round < 2; round++) {
      await userEvent.click(screen.getByText('Request Notes'));
      expect(document.activeElement).toBe(input());
      await userEvent.click(screen.getByText('Elsewhere'));
    }
    await userEvent.clear(input());
    expect(input().value).toBe('');
  },
);

test.each([
  [undefined, 'Stored, again'],
  [false, 'Stored, again\n'],
])('the return key, with blurOnSubmit %s', async (blurOnSubmit, expected) => {
  render(<Form blurOnSubmit={blurOnSubmit} />);
  await userEvent.type(input(), ', again{Enter}');
  expect(input().value).toBe(expected);
});

test('the bar above the keyboard learns which of its inputs was touched', async () => {
  const emitter = new EventEmitter();
  const touched = jest.fn();
  emitter.on(ACCESSORY_KEYBOARD_ITEM_CLICK_EVENT, touched);
  const refs: NonNullable<CommonNotesProps['refs']> = { current: [] };
  const { unmount } = render(<Form emitter={emitter} itemNumber={2} refs={refs} />);
  expect(refs.current[2]).toBe(input());

  await userEvent.tab();
  expect(touched).toHaveBeenCalledWith(2);
  unmount();
  expect(refs.current[2]).toBeNull();
});
