import { countOf } from 'app/foundation/countOf';
import {
  appTheme,
  Colors,
  HeardText,
  lineBelow,
  readableWidth,
  StandardActionButton,
} from 'app/kit';
import { StyleSheet, View } from 'react-native';
import type { MessageRecipient } from '../state';
import { isClearAllForStatusBar } from './selection';

interface ContactStatusBarProps {
  /** Who is offered: nobody else is selected or cleared by it. */
  availableContacts: readonly MessageRecipient[];
  selectedContacts: readonly MessageRecipient[];
  showCount?: boolean;
  onPressSelectAll: () => void;
}

export function ContactStatusBar({
  availableContacts,
  selectedContacts,
  showCount = false,
  onPressSelectAll,
}: ContactStatusBarProps) {
  if (availableContacts.length === 0) return null;
  const isClearAll = isClearAllForStatusBar(availableContacts, selectedContacts);
  return (
    <View style={styles.bar}>
      {showCount && (
        <View style={styles.banner}>
          <HeardText kind="state" style={styles.count}>
            {countOf(availableContacts.length, 'Filtered Contact')}
          </HeardText>
        </View>
      )}
      <StandardActionButton
        colorScheme={isClearAll ? 'danger' : 'primary'}
        isCentered
        onPress={onPressSelectAll}
        title={isClearAll ? 'Clear All' : 'Select All'}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { ...readableWidth, ...lineBelow, backgroundColor: Colors.White },
  banner: { paddingVertical: 4, backgroundColor: Colors.BannerBackgroundLightBlue },
  count: { color: appTheme.colors.letters.primary, textAlign: 'center' },
});
