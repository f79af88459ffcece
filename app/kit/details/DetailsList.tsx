import type { ComponentType, ReactElement } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { PageScroll } from '../lists/PageScroll';
import { DozaraText } from '../text/DozaraText';
import { Colors } from '../theme/colors';
import { DetailsListPhiRow, type PhiConfiguredRowProps } from './DetailsListPhiRow';

// biome-ignore lint/suspicious/noExplicitAny: each cell has its own properties
type Cell = ComponentType<any>;

export interface DetailsListRow {
  key: string;
  labelRenderer: Cell;
  labelProps?: object;
  valueRenderer?: Cell;
  valueProps?: object;
  hideCondition?: boolean;
  /** The value stands below the label in place of beside it. */
  displayTextUnderLabel?: boolean;
  /** Patient data that this person may not see yet. */
  isHiddenPhi?: boolean;
}

type DetailsListProps = {
  data: readonly DetailsListRow[];
  /** What revealing takes. Without it, nothing leads there. */
  phiConfiguredRowProps?: PhiConfiguredRowProps;
  /** Scrolls along, below the rows. */
  footer?: ReactElement;
};

/** A record as rows of labels and values. */
export function DetailsList({ data, phiConfiguredRowProps, footer }: DetailsListProps) {
  return (
    <PageScroll>
      {data
        .filter(({ hideCondition }) => !hideCondition)
        .map((row) =>
          row.isHiddenPhi && phiConfiguredRowProps ? (
            <DetailsListPhiRow {...phiConfiguredRowProps} key={row.key}>
              <Row isWarning row={row} />
            </DetailsListPhiRow>
          ) : (
            <Row key={row.key} row={row} />
          ),
        )}
      {footer}
    </PageScroll>
  );
}

export const AVAILABLE_SHIFT = 'Available Shift';

function Row({ row, isWarning = false }: { row: DetailsListRow; isWarning?: boolean }) {
  const { labelRenderer: Label, displayTextUnderLabel: isStacked } = row;
  const isWide = Platform.OS === 'ios' && row.key === AVAILABLE_SHIFT;
  return (
    <View
      style={[styles.row, isStacked ? styles.stacked : styles.besides, isWarning && styles.warning]}
    >
      <View style={isStacked ? styles.labelAbove : [styles.label, isWide && styles.wideLabel]}>
        <Label {...row.labelProps} />
      </View>
      <View style={isStacked ? styles.valueBelow : styles.value}>
        <Value row={row} />
      </View>
    </View>
  );
}

/** Whatever the service sent, hidden data stays hidden: it may have come before the lock. */
function Value({ row }: { row: DetailsListRow }) {
  const { isHiddenPhi, valueRenderer: Renderer, valueProps } = row;
  if (!Renderer) return null;
  return isHiddenPhi ? <DozaraText>******</DozaraText> : <Renderer {...valueProps} />;
}

const styles = StyleSheet.create({
  row: {
    minHeight: 50,
    paddingHorizontal: 15,
    borderBottomWidth: 2,
    borderBottomColor: Colors.LightGrey,
    backgroundColor: Colors.White,
  },
  warning: { backgroundColor: Colors.PhiWarning },
  besides: { flexDirection: 'row', justifyContent: 'space-between' },
  label: { width: '35%', justifyContent: 'center', paddingVertical: 10 },
  wideLabel: { width: '40%', flexWrap: 'nowrap' },
  value: { maxWidth: '60%', justifyContent: 'center', paddingVertical: 10 },
  stacked: { flexDirection: 'column' },
  labelAbove: { paddingTop: 15 },
  valueBelow: { paddingVertical: 10 },
});
