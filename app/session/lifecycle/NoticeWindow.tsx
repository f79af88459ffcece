import type { ReactNode } from 'react';
import { Modal } from 'react-native';

interface NoticeWindowProps {
  isOpen: boolean;
  /** Spoken when the window opens. */
  name?: string;
  children: ReactNode;
}

/** Lies above the app, also above a sheet or dialog that is open. */
export function NoticeWindow({ isOpen, name, children }: NoticeWindowProps) {
  return (
    <Modal accessibilityLabel={name} animationType="fade" visible={isOpen}>
      {children}
    </Modal>
  );
}
