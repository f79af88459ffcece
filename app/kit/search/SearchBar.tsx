import { Platform, type ReturnKeyTypeOptions, View } from 'react-native';
import { KeyboardToolbar } from '../forms/keyboard/KeyboardToolbar';
import { HeardText } from '../text/HeardText';
import { useSearchBarStyles } from './filterStyleHooks';
import { SearchField } from './SearchField';

type SearchBarProps = {
  searchText?: string;
  onChangeSearchText: (text: string) => void;
  /** Such as how many were found. */
  searchBarRightText?: string;
  /** With it the field waits for a touch, and its keyboard can be closed on iOS too. */
  scheduleViewID?: string;
  returnKeyType?: ReturnKeyTypeOptions;
};

/** A row to search a list with; the page holds the text. */
export function SearchBar({
  searchText = '',
  onChangeSearchText,
  searchBarRightText,
  scheduleViewID,
  returnKeyType = Platform.select({ android: 'done' }),
}: SearchBarProps) {
  const styles = useSearchBarStyles();
  return (
    <>
      <View style={styles.inputContentContainer}>
        <SearchField
          autoFocus={!scheduleViewID}
          inputAccessoryViewID={scheduleViewID}
          onChangeText={onChangeSearchText}
          returnKeyType={returnKeyType}
          value={searchText}
        />
        {searchBarRightText ? (
          <View style={styles.filterCountTextContainer}>
            <HeardText kind="state" style={styles.filterCountText}>
              {searchBarRightText}
            </HeardText>
          </View>
        ) : null}
      </View>
      {scheduleViewID && <KeyboardToolbar inputViewID={scheduleViewID} />}
    </>
  );
}
