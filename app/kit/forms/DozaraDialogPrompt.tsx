import { buttonLook, DISABLED_LOOK } from 'app/kit/buttons/buttonVariants';
import { ThemedButton } from 'app/kit/buttons/ThemedButton';
import { DialogFrame } from 'app/kit/modals/DialogFrame';
import { DozaraText } from 'app/kit/text/DozaraText';
import { appTheme, ColorScheme } from 'app/kit/theme/theme';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

type DozaraDialogPromptProps = {
  isVisible: boolean;
  header: string;
  bodyMessage: string;
  /** Drawn below the message, such as a text field. */
  children?: ReactNode;
  onPressCancel: () => void;
  onPressSubmit: () => void;
  submitLabel?: string;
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
  isSubmitDisabled: canSubmit = false,
}: DozaraDialogPromptProps) {
  return (
    <DialogFrame isVisible={isVisible} name={header}>
      <View style={styles.card}>
        <DozaraText role="heading" style={styles.header}>
          {header}
        </DozaraText>
        <DozaraText style={styles.message}>{bodyMessage}</DozaraText>
        {children}
        <View style={styles.buttons}>
          <ThemedButton
            look={buttonLook('ghost', ColorScheme.Primary)}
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
