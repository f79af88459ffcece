import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { DozaraTextInput } from 'app/kit/text/DozaraTextInput';
import { CommonKeyboardAwareScrollView } from './CommonKeyboardAwareScrollView';
import { useFormFocus } from './useFormFocus';

jest.mock('./KeyboardToolbar', () => jest.requireActual('./KeyboardToolbar.ios'));

function Form() {
  const { inputOf, numberOf, iOSKeyboardToolbarProps } = useFormFocus();
  const [{ onPress: _, ...number }, { onPress: __, ...name }] = [numberOf(0), inputOf(1)];
  return (
    <CommonKeyboardAwareScrollView iOSKeyboardToolbarProps={iOSKeyboardToolbarProps}>
      <DozaraTextInput accessibilityLabel="Number" {...number} />
      <DozaraTextInput accessibilityLabel="Name" {...name} />
    </CommonKeyboardAwareScrollView>
  );
}

test('on iPhones the keyboard for a number is gone before the next one opens', async () => {
  render(<Form />);
  const [number, name] = screen.getAllByRole('textbox') as [HTMLElement, HTMLElement];
  number.focus();
  fireEvent.click(screen.getByRole('button', { name: 'Next field' }));
  expect(document.activeElement).toBe(document.body);
  await waitFor(() => expect(document.activeElement).toBe(name));
});
