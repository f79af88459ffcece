import { Colors, DozaraIcon, DozaraTextInput, IconButton, IconType } from 'app/kit';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

const MOST_CHARACTERS = 64;

interface CompanySearchFieldProps {
  placeholder: string;
  onSubmit: (text: string) => void;
}

/** Typing alone searches nothing: the text counts once the person is done with it. */
export function CompanySearchField({ placeholder, onSubmit }: CompanySearchFieldProps) {
  const [text, setText] = useState('');
  const [isFocused, setIsFocused] = useState(false);
  const submit = () => onSubmit(text.trim());

  function leave() {
    setIsFocused(false);
    submit();
  }

  function clear() {
    setText('');
    onSubmit('');
  }

  return (
    <View style={[styles.field, isFocused && styles.focused]}>
      <DozaraIcon
        iconName="search"
        iconSize="18px"
        iconType={IconType.FontAwesome5}
        overrideColor={Colors.White}
      />
      <DozaraTextInput
        accessibilityLabel={placeholder}
        autoCorrect={false}
        maxLength={MOST_CHARACTERS}
        onBlur={leave}
        onChangeText={setText}
        onFocus={() => setIsFocused(true)}
        onSubmitEditing={submit}
        placeholder={placeholder}
        placeholderTextColor={Colors.White}
        returnKeyType="search"
        style={styles.input}
        value={text}
      />
      {text !== '' && (
        <IconButton name="Clear Search" onPress={clear}>
          <DozaraIcon
            iconName="times-circle"
            iconSize="20px"
            iconType={IconType.FontAwesome5}
            overrideColor={Colors.White}
          />
        </IconButton>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    marginHorizontal: 16,
    marginVertical: 8,
    paddingLeft: 12,
    borderWidth: 1,
    borderColor: Colors.FadedWhite,
    borderRadius: 6,
    backgroundColor: Colors.FadedLightBlack,
  },
  focused: { borderColor: Colors.White },
  input: {
    flex: 1,
    minWidth: 0,
    height: 44,
    paddingHorizontal: 10,
    color: Colors.White,
    fontSize: 16,
    // The whole field is framed instead.
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
});
