import { DozaraIcon } from 'app/kit/icons/DozaraIcon';
import { FontAwesome5ProIconNames } from 'app/kit/icons/iconNames';
import { IconColorType, IconType } from 'app/kit/icons/iconTypes';
import { DozaraTextInput } from 'app/kit/text/DozaraTextInput';
import type { ComponentProps } from 'react';
import { View } from 'react-native';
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
