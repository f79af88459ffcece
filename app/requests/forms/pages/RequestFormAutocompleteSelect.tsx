import {
  AboveKeyboard,
  Colors,
  DozaraTextInput,
  KeyboardToolbar,
  lineBelow,
  NO_FOCUS_RING,
  ProgressBar,
  readableWidth,
  SearchedList,
} from 'app/kit';
import { type ScreenContext, useHeaderAction } from 'app/session/navigation';
import { useId, useState } from 'react';
import { StyleSheet } from 'react-native';
import { formScreenOptions } from '../formScreenOptions';
import { OptionRow } from './OptionRow';
import { suggest, type TextSource } from './suggest';
import { useFieldOptions } from './useFieldOptions';
import { useFieldPage } from './useFieldPage';

const MAX_LENGTH = 1000;

/** A text of one's own. The company's options only help to write it. */
export function RequestFormAutocompleteSelect({ route }: Pick<ScreenContext, 'route'>) {
  const { field, requestFormKey, finish } = useFieldPage(route);
  const { currentData: options, isFetching } = useFieldOptions(requestFormKey, field.key);
  const [{ text, source }, setEntry] = useState<{ text?: string; source: TextSource }>({
    text: field.value || undefined,
    source: 'opened',
  });
  const inputAccessoryViewID = useId();

  useHeaderAction({
    title: 'Save',
    isEnabled: !field.isRequired || Boolean(text?.trim()),
    onPress() {
      if (text !== undefined) finish({ value: text.trim() });
    },
  });

  return (
    <AboveKeyboard style={styles.page}>
      <DozaraTextInput
        accessibilityLabel={field.name}
        autoCorrect={false}
        autoFocus
        inputAccessoryViewID={inputAccessoryViewID}
        maxLength={MAX_LENGTH}
        multiline
        onChangeText={(typed) => setEntry({ text: typed, source: 'typed' })}
        placeholder="Enter..."
        style={[styles.input, !text && styles.placeholder]}
        submitBehavior="blurAndSubmit"
        value={text ?? ''}
      />
      {isFetching ? (
        <ProgressBar style={styles.loading} />
      ) : (
        <SearchedList
          data={suggest(options?.items ?? [], text ?? '', source)}
          keyExtractor={({ key }) => key}
          renderItem={({ item: { value } }) => (
            <OptionRow onPress={() => setEntry({ text: value, source: 'chosen' })} value={value} />
          )}
          searchedFor={text ?? ''}
        />
      )}
      <KeyboardToolbar inputViewID={inputAccessoryViewID} />
    </AboveKeyboard>
  );
}

RequestFormAutocompleteSelect.navigationOptions = formScreenOptions(
  'RequestFormAutocompleteSelect',
);

const styles = StyleSheet.create({
  page: { backgroundColor: Colors.White },
  input: {
    ...readableWidth,
    minHeight: 48,
    maxHeight: 160,
    paddingHorizontal: 20,
    paddingVertical: 13,
    ...lineBelow,
    fontSize: 16,
    lineHeight: 22,
    ...NO_FOCUS_RING,
  },
  placeholder: { fontStyle: 'italic' },
  loading: { margin: 20 },
});
