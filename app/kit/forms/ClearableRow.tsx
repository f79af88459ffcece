import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { IconButton } from '../buttons/IconButton';
import { DozaraIcon } from '../icons/DozaraIcon';
import { FontAwesome5ProIconNames } from '../icons/iconNames';
import { IconType } from '../icons/iconTypes';
import { Colors } from '../theme/colors';
import { lineBelow } from '../theme/lineBelow';

type ClearableRowProps = {
  /** As the row calls what is asked. */
  label: string;
  /** Only while there is an answer, and none is needed. */
  onClear?: () => void;
  /** The row, which leads to where it is answered. */
  children: ReactNode;
};

/** An optional answer of a form that a picker sets: beside it stands the way to take it back. */
export function ClearableRow({ label, onClear, children }: ClearableRowProps) {
  return (
    <View style={styles.row}>
      <View style={styles.content}>{children}</View>
      {onClear && (
        <IconButton name={`Clear ${label}`} onPress={onClear} style={styles.clear}>
          <DozaraIcon
            iconName={FontAwesome5ProIconNames.CancelX}
            iconSize="16px"
            iconType={IconType.FontAwesome5Pro}
            overrideColor={Colors.DisabledDarkerGrey}
          />
        </IconButton>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', backgroundColor: Colors.White },
  content: { flex: 1 },
  /** The row ends with room of its own. */
  clear: { height: 'auto', marginLeft: -12, ...lineBelow },
});
