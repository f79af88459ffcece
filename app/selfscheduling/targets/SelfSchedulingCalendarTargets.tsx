import {
  appTheme,
  Colors,
  DozaraText,
  lineBelow,
  NavigationOptions,
  PageScroll,
  RowGuard,
} from 'app/kit';
import { ArrowBackButton, type ScreenContext } from 'app/session/navigation';
import { StyleSheet, View } from 'react-native';
import { AnsweredWhileOn } from '../answers/AnsweredWhileOn';
import { useStaffTargets } from '../answers/periodAnswers';
import { InformationButton } from '../header/InformationButton';
import { PeriodTitle } from '../header/PeriodTitle';
import type { SelfSchedulingStaffTarget } from '../state';
import { describeTarget, sortStaffTargets } from './staffTargets';

/** How near the person is to what they are to reach, with what they have asked for. */
export function SelfSchedulingCalendarTargets() {
  const query = useStaffTargets();
  return (
    <View style={styles.page}>
      <AnsweredWhileOn query={query}>
        {({ items }) => (
          <PageScroll>
            {sortStaffTargets(items).map((target) => (
              <RowGuard key={`${target.key} ${target.startDate} ${target.endDate}`} of={target}>
                <TargetRow target={target} />
              </RowGuard>
            ))}
          </PageScroll>
        )}
      </AnsweredWhileOn>
    </View>
  );
}

SelfSchedulingCalendarTargets.navigationOptions = (context: ScreenContext) => ({
  ...NavigationOptions('Self Scheduling Calendar Targets')(context),
  headerTitle: () => <PeriodTitle title="Self Scheduling Targets" />,
  headerLeft: () => <ArrowBackButton testProperty="SelfSchedulingCalendarTargets:Back" />,
  headerRight: () => <InformationButton />,
});

function TargetRow({ target }: { target: SelfSchedulingStaffTarget }) {
  const { value, goal, kind, color } = describeTarget(target);
  return (
    <View style={styles.row}>
      <View style={styles.target}>
        <DozaraText style={styles.name}>{target.name}</DozaraText>
        <DozaraText style={styles.small}>{target.interval}</DozaraText>
      </View>
      <View style={styles.progress}>
        <DozaraText style={styles.counter}>
          <DozaraText style={{ color: appTheme.colors.letters[color] }}>{value}</DozaraText>
          {goal}
        </DozaraText>
        {kind && <DozaraText style={styles.small}>{kind}</DozaraText>}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.White },
  row: {
    flexDirection: 'row',
    gap: 8,
    paddingHorizontal: 16,
    paddingVertical: 12,
    ...lineBelow,
  },
  target: { flex: 1, gap: 2 },
  /** "186.75 of 160" stays on one line. */
  progress: { minWidth: '27%', alignItems: 'flex-end', gap: 2 },
  name: { fontSize: 16 },
  counter: { fontSize: 16, fontWeight: '700', textAlign: 'right' },
  small: { color: appTheme.colors.coolGray[600], fontSize: 13 },
});
