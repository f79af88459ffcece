import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { Colors } from '../theme/colors';
import { readableWidth } from '../theme/readableWidth';
import { useBarBelowToasts } from '../toasts/useBarBelowToasts';
import { StandardActionButton } from './StandardActionButton';

type ButtonBarProps = {
  /** What the person should know before they press any of them. */
  warning?: ReactNode;
  children: ReactNode;
};

/** At the end of a page: what the person can do with it. No message lies over it. */
export const ButtonBar = (props: ButtonBarProps) => (
  <ButtonRow {...props} onLayout={useBarBelowToasts()} />
);

/** The same among other bars that keep messages away together. */
export function ButtonRow({
  warning,
  children,
  onLayout,
}: ButtonBarProps & Pick<ViewProps, 'onLayout'>) {
  return (
    <View onLayout={onLayout} style={[styles.bar, Boolean(warning) && styles.warned]}>
      {warning && <View style={styles.warning}>{warning}</View>}
      <View style={styles.buttons}>{children}</View>
    </View>
  );
}

/** Fills its share of the bar. */
export function BarButton(props: ComponentProps<typeof StandardActionButton>) {
  return (
    <View style={styles.cell}>
      <StandardActionButton {...props} isCentered isFullWidth />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    paddingHorizontal: 10,
    paddingVertical: 4,
    borderTopWidth: 1,
    borderTopColor: Colors.MediumLightGrey,
    backgroundColor: Colors.White,
  },
  warned: { backgroundColor: Colors.WarningYellow },
  warning: { alignItems: 'center', paddingVertical: 4 },
  buttons: { ...readableWidth, flexDirection: 'row', alignItems: 'center' },
  cell: { flex: 1 },
});
