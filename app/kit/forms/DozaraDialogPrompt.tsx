import type { ReactElement, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { buttonLook, DISABLED_LOOK } from '../buttons/buttonVariants';
import { ThemedButton } from '../buttons/ThemedButton';
import { DialogFrame } from '../modals/DialogFrame';
import { DozaraText } from '../text/DozaraText';
import type { Palette } from '../theme/palettes';
import { appTheme, ColorScheme } from '../theme/theme';

type DozaraDialogPromptProps = {
  isVisible: boolean;
  header: string | ReactElement;
  bodyMessage: string;
  /** Drawn below the message, such as a text field. */
  children?: ReactNode;
  onPressCancel: () => void;
  onPressSubmit: () => void;
  submitLabel?: string;
  /** Colours "Cancel". */
  colorScheme?: Palette;
  /** Despite its name: Submit can be pressed exactly while this is true. */
  isSubmitDisabled?: boolean;
};

/** Closes only by its buttons, and only when its screen hides it. */
export function DozaraDialogPrompt({
  isVisible,
  header,
  bodyMessage,
  children,
  onPressCancel,
  onPressSubmit,
  submitLabel = 'Submit',
  colorScheme,
  isSubmitDisabled: canSubmit = false,
}: DozaraDialogPromptProps) {
  const cancelLook = buttonLook('ghost', ColorScheme.Primary);
  return (
    <DialogFrame isVisible={isVisible} name={typeof header === 'string' ? header : bodyMessage}>
      <View style={styles.card}>
        {typeof header === 'string' ? (
          <DozaraText role="heading" style={styles.header}>
            {header}
          </DozaraText>
        ) : (
          header
        )}
        <DozaraText style={styles.message}>{bodyMessage}</DozaraText>
        {children}
        <View style={styles.buttons}>
          <ThemedButton
            look={colorScheme ? { ...cancelLook, text: colorScheme[500] } : cancelLook}
            onPress={onPressCancel}
            style={styles.button}
            title="Cancel"
          />
          <ThemedButton
            disabled={!canSubmit}
            look={canSubmit ? buttonLook('solid', ColorScheme.Primary) : DISABLED_LOOK}
            onPress={onPressSubmit}
            style={styles.button}
            title={submitLabel}
          />
        </View>
      </View>
    </DialogFrame>
  );
}

const styles = StyleSheet.create({
  card: {
    width: '88%',
    maxWidth: 360,
    padding: 16,
    gap: 12,
    borderRadius: 10,
    backgroundColor: appTheme.colors.white,
  },
  header: { fontSize: 18, fontWeight: '600', textAlign: 'center' },
  message: { color: appTheme.colors.muted[600], fontSize: 15, textAlign: 'center' },
  buttons: {
    flexDirection: 'row',
    gap: 8,
    paddingTop: 12,
    borderTopWidth: 1,
    borderTopColor: appTheme.colors.gray[200],
  },
  button: { flex: 1 },
});
