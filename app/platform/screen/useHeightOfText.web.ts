import { useLayoutEffect, useRef } from 'react';
import { useWindowDimensions } from 'react-native';

/** For an input of several lines. Safari has no style for it: its fields have two lines, whatever is written there. */
export function useHeightOfText(text: string) {
  const input = useRef<null>(null);
  const { width } = useWindowDimensions();

  useLayoutEffect(
    function fitHeight() {
      const field = input.current as HTMLTextAreaElement | null;
      if (!field) return;
      field.style.height = '0';
      field.style.height = `${field.scrollHeight}px`;
    },
    [text, width],
  );
  return { ref: input };
}
