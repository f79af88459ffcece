import { StyleSheet, View } from 'react-native';
import type { ModalBodyProps } from '../modals/stack/ModalManager';
import { DozaraText } from '../text/DozaraText';
import { DozaraTextInput } from '../text/DozaraTextInput';
import { Colors } from '../theme/colors';
import type { PromptInputOptions } from './alertTypes';

type AlertPromptProps = ModalBodyProps & {
  /** Of the alert: what the text is the answer to. */
  title?: string | null;
  subTitle?: string;
  inputOptions: PromptInputOptions;
};

/** Keeps what was typed in the instance, so that OK can hand it over. */
export function AlertPrompt({ modalInstance, title, subTitle, inputOptions }: AlertPromptProps) {
  return (
    <View style={styles.block}>
      {subTitle ? <DozaraText style={styles.subTitle}>{subTitle}</DozaraText> : null}
      <DozaraTextInput
        accessibilityLabel={subTitle || title || undefined}
        autoFocus
        maxLength={500}
        multiline
        numberOfLines={5}
        underlineColorAndroid={Colors.Transparent}
        {...inputOptions}
        onChangeText={(text) => {
          modalInstance.resolveValue = text;
          inputOptions.onChangeText?.(text);
        }}
        style={[styles.input, inputOptions.style]}
        testID="Alert:Prompt"
      />
    </View>
  );
}

const styles = StyleSheet.create({
  block: { width: '100%', height: 100 },
  subTitle: {
    paddingHorizontal: 16,
    paddingBottom: 8,
    textAlign: 'center',
    fontSize: 13,
    lineHeight: 18,
  },
  input: {
    flex: 1,
    paddingHorizontal: 16,
    paddingVertical: 10,
    borderTopWidth: 1,
    borderTopColor: Colors.Gray,
    fontSize: 16,
    /** Only the colour: the browser draws the line itself, and only around a focused field. */
    outlineColor: Colors.Blue,
    textAlignVertical: 'top',
  },
});
