import { createContext, type ReactNode, useContext } from 'react';
import { ScrollView, StyleSheet, View, type ViewProps } from 'react-native';
import { IconButton } from '../buttons/IconButton';
import { DozaraIcon } from '../icons/DozaraIcon';
import { IconType } from '../icons/iconTypes';
import { appTheme } from '../theme/theme';
import { MIN_TOUCH_SIZE } from '../theme/uiConstants';
import { DialogFrame } from './DialogFrame';

const WIDTHS = { sm: 280, md: 380, lg: 520, xl: 580, full: '100%' } as const;

type DozaraModalProps = {
  isOpen: boolean;
  /** The close button, the backdrop, Escape and the hardware back button all call it. */
  onClose: () => void;
  size?: keyof typeof WIDTHS;
  accessibilityLabel?: string;
  children?: ReactNode;
};

const ModalSetting = createContext<Pick<DozaraModalProps, 'onClose' | 'size'>>({
  onClose: () => {},
});

/** A dialog that its screen opens and closes by a flag. */
export function DozaraModal({
  isOpen,
  onClose,
  size,
  accessibilityLabel,
  children,
}: DozaraModalProps) {
  return (
    <DialogFrame
      isVisible={isOpen}
      name={accessibilityLabel}
      onBackdropPress={onClose}
      onRequestClose={onClose}
    >
      <ModalSetting.Provider value={{ onClose, size }}>{children}</ModalSetting.Provider>
    </DialogFrame>
  );
}

DozaraModal.Content = function ModalContent({ style, ...props }: ViewProps) {
  const { size = 'md' } = useContext(ModalSetting);
  return <View {...props} style={[styles.content, { maxWidth: WIDTHS[size] }, style]} />;
};

DozaraModal.Header = function ModalHeader({ style, ...props }: ViewProps) {
  return <View {...props} style={[styles.header, style]} />;
};

DozaraModal.Body = function ModalBody({ style, ...props }: ViewProps) {
  return (
    <ScrollView {...props} contentContainerStyle={[styles.body, style]} style={styles.scroll} />
  );
};

DozaraModal.CloseButton = function ModalCloseButton() {
  const { onClose } = useContext(ModalSetting);
  return (
    <IconButton name="Close" onPress={onClose} style={styles.close}>
      <DozaraIcon
        iconName="close"
        iconSize="20px"
        iconType={IconType.Material}
        overrideColor={appTheme.colors.muted[600]}
      />
    </IconButton>
  );
};

const styles = StyleSheet.create({
  content: {
    width: '92%',
    maxHeight: '80%',
    borderRadius: 10,
    backgroundColor: appTheme.colors.white,
    boxShadow: '0 12px 32px rgba(0, 0, 0, 0.28)',
    overflow: 'hidden',
  },
  header: {
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: 16,
    paddingRight: 16 + MIN_TOUCH_SIZE,
    paddingVertical: 12,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: appTheme.colors.muted[300],
  },
  scroll: { flexGrow: 0, flexShrink: 1 },
  body: { padding: 16 },
  close: { position: 'absolute', top: 4, right: 4, zIndex: 1 },
});
