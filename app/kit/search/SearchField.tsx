import type { ComponentProps } from 'react';
import { View } from 'react-native';
import { DozaraIcon } from '../icons/DozaraIcon';
import { FontAwesome5ProIconNames } from '../icons/iconNames';
import { IconColorType, IconType } from '../icons/iconTypes';
import { DozaraTextInput } from '../text/DozaraTextInput';
import { useSearchBarStyles } from './filterStyleHooks';

type SearchFieldProps = Omit<ComponentProps<typeof DozaraTextInput>, 'style'>;

/** The icon and the field of a search row. */
export function SearchField(props: SearchFieldProps) {
  const styles = useSearchBarStyles();
  return (
    <>
      <View style={styles.searchLabelContainer}>
        <DozaraIcon
          iconColor={IconColorType.DARK}
          iconName={FontAwesome5ProIconNames.Search}
          iconSize="16px"
          iconType={IconType.FontAwesome5Pro}
        />
      </View>
      <DozaraTextInput
        accessibilityLabel="Search"
        autoCorrect={false}
        placeholder="Type to Search..."
        {...props}
        style={[styles.textInput, !props.value && styles.placeholderTextInput]}
      />
    </>
  );
}
