import type { ComponentProps, ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { BasicButton } from '../buttons/BasicButton';
import { buttonAndInputStyles } from '../buttons/buttonAndInputStyles';
import { TouchButton, type TouchButtonProps } from '../buttons/TouchButton';
import { SplashLogo } from '../loading/SplashLogo';
import { DozaraText } from '../text/DozaraText';
import { DozaraTextInput } from '../text/DozaraTextInput';
import { Colors } from '../theme/colors';
import { appTheme } from '../theme/theme';

/** A form on the blue of the first pages: the logo above, and a panel around its fields. */
export function BlockForm({ children }: { children?: ReactNode }) {
  return (
    <View style={styles.form}>
      <View style={styles.logo} testID="BlockForm:Logo">
        <SplashLogo />
      </View>
      <View style={styles.panel}>{children}</View>
    </View>
  );
}

function BlockFormTextInput({ style, ...props }: ComponentProps<typeof DozaraTextInput>) {
  return (
    <DozaraTextInput
      accessibilityLabel={props.placeholder}
      placeholderTextColor={PLACEHOLDER_COLOR}
      underlineColorAndroid={Colors.Transparent}
      {...props}
      style={[buttonAndInputStyles.textInput, styles.input, style]}
    />
  );
}

function BlockFormPrimaryButton({ style, ...props }: ComponentProps<typeof BasicButton>) {
  return (
    <BasicButton
      backgroundColor={appTheme.colors.strong.success}
      textColor={Colors.White}
      {...props}
      style={[styles.button, style]}
    />
  );
}

type ClearButtonProps = Omit<TouchButtonProps, 'style'> & {
  title: string;
  /** In place of the button's own; its letters follow it too. */
  style?: StyleProp<TextStyle>;
};

function BlockFormClearButton({ title, style, ...props }: ClearButtonProps) {
  return (
    <TouchButton {...props} style={style ?? [styles.button, styles.clearButton]}>
      <DozaraText style={[styles.clearTitle, style]}>{title}</DozaraText>
    </TouchButton>
  );
}

BlockForm.TextInput = BlockFormTextInput;
BlockForm.PrimaryButton = BlockFormPrimaryButton;
BlockForm.ClearButton = BlockFormClearButton;

export const PLACEHOLDER_COLOR = 'rgba(255,255,255,0.5)';

const styles = StyleSheet.create({
  form: { width: '100%' },
  logo: { alignItems: 'center', marginBottom: 20 },
  panel: {
    alignItems: 'center',
    marginHorizontal: 10,
    padding: 10,
    paddingTop: 0,
    borderRadius: 5,
    backgroundColor: Colors.MediumBlue,
  },
  input: {
    width: '100%',
    marginTop: 10,
    padding: 10,
    paddingLeft: 10,
    backgroundColor: 'rgba(255,255,255,0.3)',
  },
  button: { width: '100%', marginTop: 10 },
  clearButton: { height: 40, alignItems: 'center', justifyContent: 'center' },
  clearTitle: { color: Colors.White, fontSize: 16 },
});
