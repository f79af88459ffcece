import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { HeardText } from '../text/HeardText';
import { Colors } from '../theme/colors';
import { readableWidth } from '../theme/readableWidth';
import { Bar } from '../toasts/Bar';
import { BUTTON_MARGIN, buttonBarRoom } from './buttonShape';
import { StandardActionButton } from './StandardActionButton';

type ButtonBarProps = {
  /** What the person should know before they press any of them. */
  warning?: ReactNode;
  /** Why the button that sends the page can't be pressed yet, such as "Select a task". */
  missing?: string;
  children: ReactNode;
};

/** At the end of a page: what the person can do with it. */
export function ButtonBar({ warning, missing, children }: ButtonBarProps) {
  return (
    <Bar style={[styles.bar, Boolean(warning) && styles.warned]}>
      {missing && (
        <HeardText kind="state" style={styles.missing}>
          {missing}
        </HeardText>
      )}
      {warning && <View style={styles.warning}>{warning}</View>}
      <View style={styles.buttons}>{children}</View>
    </Bar>
  );
}

/** Fills its share of the bar. */
export function BarButton(props: ComponentProps<typeof StandardActionButton>) {
  return (
    <View style={styles.cell}>
      <StandardActionButton {...props} isCentered isFullHeight isFullWidth />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    paddingHorizontal: buttonBarRoom.paddingHorizontal - BUTTON_MARGIN,
    paddingVertical: buttonBarRoom.paddingVertical - BUTTON_MARGIN,
    borderTopWidth: 1,
    borderTopColor: Colors.MediumLightGrey,
    backgroundColor: Colors.White,
  },
  warned: { backgroundColor: Colors.WarningYellow },
  /** The row that is still empty may be far up or down. */
  missing: { paddingVertical: 4, color: Colors.DarkGrey, textAlign: 'center' },
  warning: { alignItems: 'center', paddingVertical: 4 },
  buttons: { ...readableWidth, flexDirection: 'row', alignItems: 'center' },
  cell: { flex: 1, alignSelf: 'stretch' },
});
