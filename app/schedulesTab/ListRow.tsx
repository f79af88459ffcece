import { appTheme, choiceProps, DozaraText, readableWidth, TouchButton } from 'app/kit';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

type ListRowProps = {
  title: string;
  onPress: () => void;
  /** For a list of which one is chosen. */
  isSelected?: boolean;
  /** At the right end. */
  children?: ReactNode;
};

export function ListRow({ title, onPress, isSelected, children }: ListRowProps) {
  return (
    <TouchButton {...choiceProps(isSelected)} onPress={onPress} style={styles.row}>
      <DozaraText numberOfLines={2} style={styles.title}>
        {title}
      </DozaraText>
      {children}
    </TouchButton>
  );
}

const styles = StyleSheet.create({
  row: {
    ...readableWidth,
    minHeight: 60,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: appTheme.colors.muted[300],
  },
  title: { flex: 1, fontSize: 16 },
});
