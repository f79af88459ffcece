import { Colors, DozaraText, lineBelow } from 'app/kit';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

type DetailRowProps = {
  label: ReactNode;
  /** Stands out, as patient data does. */
  isWarning?: boolean;
  /** Plain text, or anything else that is drawn. */
  children?: ReactNode;
};

/** A fact about a case or a person: what it is at the left, its value at the right. */
export const DetailRow = ({ label, isWarning, children }: DetailRowProps) => (
  <View style={[detailStyles.row, isWarning && detailStyles.warning]}>
    <View style={detailStyles.label}>
      {typeof label === 'string' ? (
        <DozaraText style={detailStyles.labelText}>{label}</DozaraText>
      ) : (
        label
      )}
    </View>
    <View style={detailStyles.value}>
      {typeof children === 'string' ? (
        <DozaraText style={detailStyles.text}>{children}</DozaraText>
      ) : (
        children
      )}
    </View>
  </View>
);

export const detailStyles = StyleSheet.create({
  row: {
    minHeight: 50,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 15,
    paddingVertical: 8,
    ...lineBelow,
    backgroundColor: Colors.PureWhite,
  },
  warning: { backgroundColor: Colors.PhiWarning },
  label: { width: '35%', alignItems: 'flex-start' },
  labelText: { fontWeight: 'bold' },
  value: {
    maxWidth: '60%',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: 8,
  },
  /** Browsers keep a long word whole otherwise, over the label. */
  text: { flexShrink: 1, minWidth: 0, textAlign: 'right' },
});
