import { type ReactNode, useEffect } from 'react';
import { Keyboard } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';

interface NoticeWindowProps {
  isOpen: boolean;
  /** For the other phones: here the notice is read out as it stands. */
  name?: string;
  children: ReactNode;
}

/**
 * iOS drops a `Modal` that opens while another one is open: the notice above a sheet, and whatever the app
 * opens below the notice. So this is none.
 */
export function NoticeWindow({ isOpen, children }: NoticeWindowProps) {
  useEffect(
    function takeKeyboardAway() {
      if (isOpen) Keyboard.dismiss();
    },
    [isOpen],
  );
  return isOpen && <FullWindowOverlay>{children}</FullWindowOverlay>;
}
