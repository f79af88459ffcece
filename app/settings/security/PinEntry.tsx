import { useAppSelector } from 'app/foundation/state';
import {
  Colors,
  DozaraText,
  DozaraTextInput,
  HeardText,
  OverdueNotice,
  Pressable,
  ProgressBar,
  range,
  SCREEN_TITLE,
} from 'app/kit';
import { getIsShowingBlockScreen } from 'app/session/auth';
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { usePadKeyboard } from './usePadKeyboard';

export const PIN_LENGTH = 4;

interface PinEntryProps {
  title: string;
  subtitle?: string;
  /** Called once for every four digits; the pad is empty again by then. */
  onEnteredPin: (pin: string) => void;
  testProperty?: string;
  showLoadingSpinner?: boolean;
  /** The PIN has been accepted: nothing more is taken. */
  isPinSuccess?: boolean;
}

/** The phone's own number keyboard types into it. What was typed never shows. */
export function PinEntry({
  title,
  subtitle = '',
  onEnteredPin,
  testProperty = '',
  showLoadingSpinner = false,
  isPinSuccess = false,
}: PinEntryProps) {
  const [value, setValue] = useState('');
  const [tries, setTries] = useState(0);
  const [isKeyboardWanted, setIsKeyboardWanted] = useState(true);
  const isShowingBlockScreen = useAppSelector(getIsShowingBlockScreen);
  const { width, height } = useWindowDimensions();
  const isLandscape = width > height;

  const isOpen = !isShowingBlockScreen && !showLoadingSpinner && !isPinSuccess;
  // Half a PIN must not wait for whoever holds the phone next.
  if (!isOpen && value !== '') setValue('');
  const { field, showAgain } = usePadKeyboard(isOpen && isKeyboardWanted);

  function change(text: string) {
    if (!isOpen) return;
    const isComplete = text.length >= PIN_LENGTH;
    setValue(isComplete ? '' : text);
    if (!isComplete) return;
    setTries(tries + 1);
    onEnteredPin(text);
  }

  return (
    <Pressable
      accessible={false}
      // Upright there is room for the keyboard, and it stays.
      onPress={() => (isLandscape ? setIsKeyboardWanted(false) : showAgain())}
      style={[styles.pad, { paddingTop: height * (isKeyboardWanted ? 0.1 : 0.3) }]}
    >
      <DozaraText {...SCREEN_TITLE} style={styles.title}>
        {title}
      </DozaraText>
      {/* What is wrong with the next try as well is told once more. */}
      <HeardText
        key={tries}
        kind="problem"
        style={styles.subtitle}
        testID={`Pin:Subtitle:${subtitle}`}
      >
        {subtitle}
      </HeardText>
      <View style={styles.spinner}>
        {showLoadingSpinner && <ProgressBar color={Colors.White} />}
      </View>
      <View>
        <View aria-hidden style={styles.mask} testID={`Pin:${testProperty}:Input`}>
          {range(PIN_LENGTH).map((place) => (
            <DozaraText key={place} style={styles.place}>
              {place < value.length ? ' * ' : ' - '}
            </DozaraText>
          ))}
        </View>
        <DozaraTextInput
          {...field}
          accessibilityLabel={title}
          autoComplete="off"
          caretHidden
          keyboardType="number-pad"
          maxLength={PIN_LENGTH}
          onChangeText={change}
          onFocus={() => setIsKeyboardWanted(true)}
          secureTextEntry
          style={styles.input}
          textContentType="oneTimeCode"
          value={value}
        />
      </View>
      {(showLoadingSpinner || isPinSuccess) && <OverdueNotice />}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  pad: { flex: 1, alignItems: 'center', paddingHorizontal: 24, backgroundColor: Colors.Blue },
  title: { color: Colors.White, fontSize: 20, fontWeight: '500', textAlign: 'center' },
  subtitle: {
    /** Room for the two lines of an explanation: the digits below stay where they are. */
    minHeight: 40,
    marginTop: 8,
    color: Colors.White,
    fontSize: 15,
    fontWeight: '300',
    textAlign: 'center',
  },
  spinner: { width: 20, height: 20, marginTop: 8 },
  mask: { flexDirection: 'row' },
  /** Of one width, so that nothing moves while a person types. The spaces have room too, or the signs leave the middle. */
  place: {
    width: 56,
    color: Colors.White,
    fontSize: 50,
    fontWeight: 'bold',
    textAlign: 'center',
  },
  /** Lies over the mask: Android gives no keyboard to a field without a size. */
  input: {
    ...StyleSheet.absoluteFill,
    color: Colors.Transparent,
    backgroundColor: Colors.Transparent,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
});
