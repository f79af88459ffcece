import {
  appTheme,
  Colors,
  DozaraText,
  DozaraTextInput,
  lineBelow,
  NO_FOCUS_RING,
  PageScroll,
  readableWidth,
  TouchButton,
} from 'app/kit';
import { type ComponentRef, type ReactNode, useRef } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { idOfRecipient, type MessageRecipient } from '../state';
import { RecipientCounter } from './RecipientCounter';
import { useDeletionInEmptyField } from './useDeletionInEmptyField';

interface RecipientFieldProps {
  selected: readonly MessageRecipient[];
  text: string;
  onChangeText: (text: string) => void;
  onRemoveLast: () => void;
  /** With it, more than one are only counted. */
  onPressCount?: () => void;
  /** At the end of the row. */
  filterIcon: ReactNode;
}

/** Who is chosen, and where one writes to find others. */
export function RecipientField(props: RecipientFieldProps) {
  const { selected, text, onChangeText, onRemoveLast, onPressCount, filterIcon } = props;
  const { height } = useWindowDimensions();
  const scroll = useRef<ComponentRef<typeof PageScroll>>(null);
  const input = useRef<ComponentRef<typeof DozaraTextInput>>(null);
  const onKeyPress = useDeletionInEmptyField(text, onRemoveLast);

  return (
    <View style={styles.row}>
      <PageScroll
        isWide
        contentContainerStyle={styles.content}
        keyboardShouldPersistTaps="handled"
        onContentSizeChange={() => scroll.current?.scrollToEnd()}
        ref={scroll}
        style={{ maxHeight: height * 0.3 }}
      >
        <DozaraText style={styles.label}>To:</DozaraText>
        {onPressCount && selected.length > 1 ? (
          <RecipientCounter count={selected.length} onPress={onPressCount} />
        ) : (
          selected.map((one) => (
            <Pill key={idOfRecipient(one)} name={one.name} onPress={() => input.current?.focus()} />
          ))
        )}
        <DozaraTextInput
          accessibilityLabel="Search contacts"
          autoCorrect={false}
          autoFocus
          onChangeText={onChangeText}
          onKeyPress={onKeyPress}
          placeholder="Search..."
          ref={input}
          returnKeyType="search"
          style={[styles.input, text === '' && styles.emptyInput]}
          submitBehavior="submit"
          value={text}
        />
      </PageScroll>
      {filterIcon}
    </View>
  );
}

const Pill = ({ name, onPress }: { name: string; onPress: () => void }) => (
  <TouchButton onPress={onPress} style={styles.pill}>
    <DozaraText numberOfLines={1} style={styles.pillText}>
      {name}
    </DozaraText>
  </TouchButton>
);

const styles = StyleSheet.create({
  row: {
    ...readableWidth,
    flexDirection: 'row',
    ...lineBelow,
  },
  content: {
    minHeight: 50,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: 6,
    paddingVertical: 8,
    paddingHorizontal: 14,
  },
  label: { fontSize: 16, fontWeight: 'bold' },
  pill: {
    maxWidth: '100%',
    minHeight: 32,
    justifyContent: 'center',
    paddingHorizontal: 10,
    borderRadius: 16,
    backgroundColor: Colors.BannerBackgroundLightBlue,
  },
  pillText: { color: Colors.DarkGrey, textAlign: 'center' },
  input: {
    flexGrow: 1,
    flexBasis: 70,
    minWidth: 0,
    height: 34,
    padding: 0,
    color: appTheme.colors.darkText,
    fontSize: 16,
    ...NO_FOCUS_RING,
  },
  emptyInput: { fontStyle: 'italic' },
});
