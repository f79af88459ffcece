import { Colors, DozaraText } from 'app/kit';
import { StyleSheet, View } from 'react-native';
import type { StaffCompatibilityRule } from '../types';
import { StaffCompatibilityTypeIcon } from './StaffCompatibilityTypeIcon';

type StaffCompatibilityListProps = { compatibilityRules: readonly StaffCompatibilityRule[] };

/** With whom, where and when somebody works best. A column that no rule fills is left out. */
export function StaffCompatibilityList({ compatibilityRules: rules }: StaffCompatibilityListProps) {
  const hasAnd = rules.some((rule) => rule.AndClause);
  const hasNotes = rules.some((rule) => rule.Notes);
  return (
    <View>
      <View style={styles.title}>
        <DozaraText accessibilityRole="header" style={styles.bold}>
          Staff Compatibility
        </DozaraText>
      </View>
      <View style={[styles.row, styles.heads]}>
        <ColumnHead title="When" />
        {hasAnd && <ColumnHead title="And" />}
        {hasNotes && <ColumnHead title="Notes" />}
      </View>
      {rules.map((rule) => (
        <View key={rule.StaffCompatibilityRuleKey} style={styles.row}>
          <View style={[styles.cell, styles.when]}>
            <StaffCompatibilityTypeIcon type={rule.StaffCompatibilityType} />
            <Clause clause={rule.WhenClause} />
          </View>
          {hasAnd && (
            <View style={[styles.cell, styles.next]}>
              <Clause clause={rule.AndClause} />
            </View>
          )}
          {hasNotes && (
            <View style={[styles.cell, styles.next]}>
              <DozaraText style={styles.text}>{rule.Notes}</DozaraText>
            </View>
          )}
        </View>
      ))}
    </View>
  );
}

const ColumnHead = ({ title }: { title: string }) => (
  <View style={styles.cell}>
    <DozaraText style={styles.bold}>{title}</DozaraText>
  </View>
);

const Clause = ({ clause }: { clause: StaffCompatibilityRule['AndClause'] }) => (
  <View style={styles.clause}>
    <DozaraText style={[styles.text, styles.bold]}>{clause?.Label}</DozaraText>
    <DozaraText style={styles.text}>{clause?.Value}</DozaraText>
  </View>
);

const styles = StyleSheet.create({
  title: { alignItems: 'center', padding: 10, backgroundColor: Colors.LightGrey },
  bold: { fontWeight: 'bold' },
  row: {
    flexDirection: 'row',
    borderBottomWidth: 1,
    borderBottomColor: Colors.BorderColorGrey,
  },
  heads: { backgroundColor: Colors.LightGrey },
  cell: { flex: 1, paddingHorizontal: 6, paddingVertical: 8 },
  /** Three columns on a small phone: a word such as "Anesthesiologist" stays whole. */
  text: { fontSize: 12 },
  next: { borderLeftWidth: 1, borderLeftColor: Colors.BorderColorGrey },
  when: { flexDirection: 'row', gap: 4 },
  clause: { flex: 1 },
});
