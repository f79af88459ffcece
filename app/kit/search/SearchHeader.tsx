import { type ComponentRef, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { IconButton } from '../buttons/IconButton';
import { KeyboardToolbar } from '../forms/keyboard/KeyboardToolbar';
import { DozaraIcon } from '../icons/DozaraIcon';
import { FontAwesome5ProIconNames } from '../icons/iconNames';
import { IconColorType, IconType } from '../icons/iconTypes';
import { DozaraText } from '../text/DozaraText';
import type { DozaraTextInput } from '../text/DozaraTextInput';
import { HeardText } from '../text/HeardText';
import { Colors } from '../theme/colors';
import { lineBelow } from '../theme/lineBelow';
import { appTheme } from '../theme/theme';
import { TagFilterIcon } from './FilterIcon';
import { useSearchBarStyles } from './filterStyleHooks';
import { SearchField } from './SearchField';

export type SearchHeaderProps = {
  /** Where the page holds the text, and may change it. */
  searchText?: string;
  /** Told every change, clearing included. */
  onSearchTextChange: (text: string) => void;
  /** What stands beside the text, such as how many were found. */
  getSearchCountText: (text: string) => string;
  isAutoFocus?: boolean;
  /** Names the bar above the keyboard of iOS, which comes with it. */
  inputAccessoryViewID?: string;
  hasTags?: boolean;
  onPressFilter?: () => void;
  appliedTagsCount?: number;
  /** Also true of a filter that leaves nothing. */
  isFiltered?: boolean;
  /** What is filtered, such as "Tasks". */
  appliedTagsLabel?: string;
};

/** A row to search a list with, which can hold its own text, and the way to filter the list by tags. */
export function SearchHeader({
  searchText,
  onSearchTextChange,
  getSearchCountText,
  isAutoFocus = true,
  inputAccessoryViewID,
  hasTags = false,
  onPressFilter,
  appliedTagsCount = 0,
  isFiltered = appliedTagsCount > 0,
  appliedTagsLabel = '',
}: SearchHeaderProps) {
  const [ownText, setText] = useState('');
  const text = searchText ?? ownText;
  const field = useRef<ComponentRef<typeof DozaraTextInput>>(null);
  const searchStyles = useSearchBarStyles();

  function change(newText: string) {
    setText(newText);
    onSearchTextChange(newText);
  }

  return (
    <>
      <View style={[searchStyles.inputContentContainer, styles.row]}>
        <SearchField
          autoFocus={isAutoFocus}
          inputAccessoryViewID={inputAccessoryViewID}
          onChangeText={change}
          ref={field}
          returnKeyType="search"
          value={text}
        />
        <HeardText
          kind="state"
          numberOfLines={1}
          style={[searchStyles.filterCountText, styles.count]}
        >
          {getSearchCountText(text)}
        </HeardText>
        {text !== '' && (
          <IconButton
            name="Clear"
            onPress={() => {
              change('');
              field.current?.focus();
            }}
          >
            <DozaraIcon
              iconColor={IconColorType.DARK}
              iconName={FontAwesome5ProIconNames.CancelX}
              iconSize="16px"
              iconType={IconType.FontAwesome5Pro}
            />
          </IconButton>
        )}
        <TagFilterIcon
          hasAppliedTags={isFiltered}
          hasTags={hasTags}
          onPressTagFilter={onPressFilter}
        />
      </View>
      {isFiltered && (
        <View style={styles.applied}>
          <DozaraText style={styles.appliedText}>
            {`${appliedTagsCount} Filtered ${appliedTagsLabel}`}
          </DozaraText>
        </View>
      )}
      {inputAccessoryViewID && <KeyboardToolbar inputViewID={inputAccessoryViewID} />}
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexWrap: 'nowrap', ...lineBelow },
  count: { flexShrink: 1, paddingHorizontal: 8 },
  applied: { paddingVertical: 4, backgroundColor: Colors.BannerBackgroundLightBlue },
  appliedText: { color: appTheme.colors.letters.primary, textAlign: 'center' },
});
