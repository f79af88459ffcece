import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { TouchButton } from '../buttons/TouchButton';
import { DozaraText } from '../text/DozaraText';
import { Colors } from '../theme/colors';
import { appTheme } from '../theme/theme';
import { SwipeableRow } from './SwipeableRow';

type ArchivableRowProps = {
  /** Of the record. */
  itemKey: number;
  /** Then it comes back from there. */
  isInArchive: boolean;
  onMove: () => void;
  children: ReactNode;
};

/** Goes into the archive, or out of it again, by a swipe or its button. */
export function ArchivableRow({ itemKey, isInArchive, onMove, children }: ArchivableRowProps) {
  return (
    <SwipeableRow
      itemKey={itemKey}
      onRemove={onMove}
      rightButtons={[
        <TouchButton
          key="move"
          onPress={onMove}
          style={[styles.button, isInArchive && styles.unarchive]}
        >
          <DozaraText style={styles.text}>{isInArchive ? 'Unarchive' : 'Archive'}</DozaraText>
        </TouchButton>,
      ]}
      rightButtonWidth={isInArchive ? 90 : 75}
      swipeLeftToRemove
    >
      {children}
    </SwipeableRow>
  );
}

const styles = StyleSheet.create({
  button: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: appTheme.colors.strong.danger,
  },
  unarchive: { backgroundColor: Colors.DarkGrey },
  text: { color: Colors.White },
});
