import { ModalWindow } from 'app/kit';
import type { ReactNode } from 'react';

interface NoticeWindowProps {
  isOpen: boolean;
  /** Spoken when the window opens. */
  name?: string;
  children: ReactNode;
}

/** Lies above the app, also above a sheet or dialog that is open. */
export function NoticeWindow({ isOpen, name, children }: NoticeWindowProps) {
  return (
    <ModalWindow accessibilityLabel={name} animationType="fade" visible={isOpen}>
      {children}
    </ModalWindow>
  );
}
