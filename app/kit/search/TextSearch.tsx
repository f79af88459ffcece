import { DateFormatPatterns, type DozaraDate } from 'app/foundation/dates';
import { isNonEmptyString } from 'app/foundation/records';
import { type ComponentRef, type Ref, useImperativeHandle, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { usePressWindow } from '../buttons/usePressWindow';
import { DozaraIcon } from '../icons/DozaraIcon';
import { FontAwesome5ProIconNames } from '../icons/iconNames';
import { IconColorType, IconStyle, IconType } from '../icons/iconTypes';
import { Pressable } from '../taps/Pressable';
import { DozaraText } from '../text/DozaraText';
import { DozaraTextInput } from '../text/DozaraTextInput';
import { NO_FOCUS_RING } from '../text/noFocusRing';
import { Colors } from '../theme/colors';
import { appTheme } from '../theme/theme';

export type TextSearchHandle = {
  focus: () => void;
  blur: () => void;
  /** Empties the field without a report: the owner resets its filter beside it. */
  clear: () => void;
};

type TextSearchProps = {
  ref?: Ref<TextSearchHandle>;
  onSearchTextChange: (text: string) => void;
  /** The clear icon was pressed. */
  clearSearchText: () => void;
  /** "Cancel" was pressed. */
  toggleShowSearch: () => void;
  onFocus?: () => void;
  onBlur?: () => void;
  /** Counts when the bar is created. */
  initialSearchText?: string;
  isShowDate?: boolean;
  selectedDate?: DozaraDate;
  containerStyle?: StyleProp<ViewStyle>;
};

const MAX_LENGTH = 64;
const CANCEL_WINDOW_MS = 500;
const HIT_SLOP = { left: 5, right: 10, top: 10, bottom: 10 };

/** A field to search a list with. What it finds, and how the bar comes and goes, is the screen's own. */
export function TextSearch({
  ref,
  onSearchTextChange,
  clearSearchText,
  toggleShowSearch,
  onFocus,
  onBlur,
  initialSearchText = '',
  isShowDate = false,
  selectedDate,
  containerStyle,
}: TextSearchProps) {
  const input = useRef<ComponentRef<typeof DozaraTextInput>>(null);
  const [text, setText] = useState(initialSearchText);
  const [isFocused, setIsFocused] = useState(false);
  const cancel = usePressWindow(toggleShowSearch, CANCEL_WINDOW_MS);

  useImperativeHandle(ref, () => ({
    focus: () => input.current?.focus(),
    blur: () => input.current?.blur(),
    clear: () => setText(''),
  }));

  return (
    <View style={[styles.bar, containerStyle]}>
      {isShowDate && selectedDate && (
        <DozaraText style={styles.date}>
          {selectedDate.format(DateFormatPatterns.monthAbbrevApostropheYear)}
        </DozaraText>
      )}
      <View style={[styles.field, isFocused && styles.focusedField]}>
        <DozaraIcon
          fa5Style={IconStyle.Light}
          iconColor={IconColorType.DARK}
          iconName={FontAwesome5ProIconNames.Search}
          iconSize="16px"
          iconType={IconType.FontAwesome5Pro}
        />
        <DozaraTextInput
          accessibilityLabel="Search"
          autoCorrect={false}
          maxLength={MAX_LENGTH}
          onBlur={() => {
            setIsFocused(false);
            onBlur?.();
          }}
          onChangeText={(newText) => {
            setText(newText);
            onSearchTextChange(newText);
          }}
          onFocus={() => {
            setIsFocused(true);
            onFocus?.();
          }}
          placeholder="Search..."
          ref={input}
          returnKeyType="search"
          style={[styles.input, text === '' && styles.placeholder]}
          testID="TextSearch:SearchField"
          underlineColorAndroid={Colors.Transparent}
          value={text}
        />
        {isNonEmptyString(text) && (
          <Pressable
            accessibilityLabel="Clear"
            accessibilityRole="button"
            hitSlop={HIT_SLOP}
            onPress={clearSearchText}
            style={styles.clear}
          >
            <DozaraIcon
              fa5Style={IconStyle.Light}
              iconColor={IconColorType.DARK}
              iconName={FontAwesome5ProIconNames.CancelX}
              iconSize="16px"
              iconType={IconType.FontAwesome5Pro}
            />
          </Pressable>
        )}
      </View>
      <Pressable
        accessibilityRole="button"
        hitSlop={HIT_SLOP}
        onPress={() => cancel()}
        style={styles.cancel}
      >
        <DozaraText style={styles.cancelText}>Cancel</DozaraText>
      </Pressable>
    </View>
  );
}

const FIELD_HEIGHT = 35;

const styles = StyleSheet.create({
  bar: {
    width: '100%',
    height: 70,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingHorizontal: 10,
    backgroundColor: appTheme.colors.primary[100],
  },
  date: { color: appTheme.colors.muted[600], fontWeight: 'bold', textAlign: 'center' },
  field: {
    flex: 1,
    height: FIELD_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 8,
    borderWidth: 1,
    borderColor: Colors.Transparent,
    borderRadius: 5,
    backgroundColor: Colors.White,
  },
  focusedField: { borderColor: Colors.Blue },
  /** Safari zooms the page into a field with smaller letters. */
  input: {
    flex: 1,
    minWidth: 0,
    height: '100%',
    padding: 0,
    color: Colors.Black,
    fontSize: 16,
    ...NO_FOCUS_RING,
  },
  placeholder: { fontStyle: 'italic' },
  /** As large as the field allows: Android ends a touch area at the edge of what is around it. */
  clear: {
    width: FIELD_HEIGHT,
    height: '100%',
    alignItems: 'center',
    justifyContent: 'center',
    marginRight: -8,
  },
  cancel: { height: FIELD_HEIGHT, justifyContent: 'center' },
  cancelText: { color: appTheme.colors.letters.primary, fontSize: 14 },
});
