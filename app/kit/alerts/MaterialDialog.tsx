import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { DialogFrame } from '../modals/DialogFrame';
import { DozaraText } from '../text/DozaraText';
import { Colors } from '../theme/colors';
import { AlertButton } from './AlertButton';
import { AlertCard } from './AlertCard';
import { materialStyles, useMaterialWidth } from './materialLook';

type MaterialDialogProps = {
  visible: boolean;
  title?: string;
  onOk?: () => void;
  onCancel?: () => void;
  okLabel?: string;
  cancelLabel?: string;
  titleColor?: string;
  backgroundColor?: string;
  colorAccent?: string;
  closeOnTouchOutside?: boolean;
  /** Limits the height of the content and sets it off with lines. */
  scrolled?: boolean;
  children?: ReactNode;
};

const ROOM_AROUND_CONTENT = 264;

/** A dialog that its screen opens and closes by a flag, with buttons of its own. */
export function MaterialDialog({
  visible,
  title,
  onOk,
  onCancel,
  okLabel = 'OK',
  cancelLabel = 'CANCEL',
  titleColor = 'rgba(0, 0, 0, 0.87)',
  backgroundColor = Colors.White,
  colorAccent = Colors.Blue,
  closeOnTouchOutside = true,
  scrolled = false,
  children,
}: MaterialDialogProps) {
  const width = useMaterialWidth();
  const { height: windowHeight } = useWindowDimensions();
  const labelStyle = [materialStyles.label, { color: colorAccent }];
  return (
    <DialogFrame
      isVisible={visible}
      name={title}
      onBackdropPress={closeOnTouchOutside ? onCancel : undefined}
      onRequestClose={onCancel}
    >
      <AlertCard
        buttons={
          (onOk || onCancel) && (
            <View style={materialStyles.buttons}>
              {onOk && (
                <AlertButton
                  label={okLabel}
                  onPress={onOk}
                  style={materialStyles.button}
                  textStyle={labelStyle}
                />
              )}
              {onCancel && (
                <AlertButton
                  label={cancelLabel}
                  onPress={onCancel}
                  style={materialStyles.button}
                  textStyle={labelStyle}
                />
              )}
            </View>
          )
        }
        contentStyle={
          scrolled && [styles.scrolled, { maxHeight: windowHeight - ROOM_AROUND_CONTENT }]
        }
        name={title}
        style={[materialStyles.card, width, styles.card, { backgroundColor }]}
        testProperty={title}
        title={
          title ? (
            <DozaraText style={[styles.title, { color: titleColor }]}>{title}</DozaraText>
          ) : null
        }
      >
        <View style={styles.content}>{children}</View>
      </AlertCard>
    </DialogFrame>
  );
}

const styles = StyleSheet.create({
  card: { borderRadius: 2 },
  title: {
    paddingHorizontal: 24,
    paddingTop: 20,
    paddingBottom: 12,
    fontSize: 20,
    lineHeight: 26,
    fontWeight: '500',
  },
  content: { paddingHorizontal: 24, paddingVertical: 8 },
  scrolled: {
    borderTopWidth: StyleSheet.hairlineWidth,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: '#DCDCDC',
  },
});
