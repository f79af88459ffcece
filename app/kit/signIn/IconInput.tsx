import type { ComponentProps } from 'react';
import { View } from 'react-native';
import { buttonAndInputStyles } from '../buttons/buttonAndInputStyles';
import { DozaraIcon } from '../icons/DozaraIcon';
import type { IconName } from '../icons/glyphSource';
import { IconType } from '../icons/iconTypes';
import { DozaraTextInput } from '../text/DozaraTextInput';
import { Colors } from '../theme/colors';
import { PLACEHOLDER_COLOR } from './BlockForm';

type InputProps = ComponentProps<typeof DozaraTextInput>;

function IconInput({ icon, ...props }: InputProps & { icon: IconName }) {
  return (
    <View style={buttonAndInputStyles.textInputContainer}>
      <DozaraIcon
        iconName={icon}
        iconSize="24px"
        iconType={IconType.FontAwesome5}
        overrideColor={Colors.White}
        overrideStyle={buttonAndInputStyles.inputIcon}
      />
      <DozaraTextInput
        accessibilityLabel={props.placeholder}
        placeholderTextColor={PLACEHOLDER_COLOR}
        style={buttonAndInputStyles.textInput}
        underlineColorAndroid={Colors.Transparent}
        {...props}
      />
    </View>
  );
}

export function UsernameInput(props: InputProps) {
  return (
    <IconInput
      autoCapitalize="none"
      autoCorrect={false}
      icon="user"
      keyboardType="email-address"
      placeholder="Email Address"
      {...props}
    />
  );
}

/** Not for the password of an account: that one is typed only in the system's browser. */
export function PasswordInput({ placeholder = 'Password', ...props }: InputProps) {
  return (
    <IconInput
      autoCapitalize="none"
      autoCorrect={false}
      icon="lock"
      placeholder={placeholder}
      secureTextEntry
      {...props}
    />
  );
}
