import { CenteredSpinner, Colors, DozaraText, TaskLabel } from 'app/kit';
import { StyleSheet, View } from 'react-native';
import type { RequestTask } from '../../state';
import { RequestLegendLegendContent } from './RequestLegendLegendContent';
import { RequestLegendSelectedDays } from './RequestLegendSelectedDays';

type RequestLegendProps = {
  task?: RequestTask['Task'];
  isReady?: boolean;
  isLoading?: boolean;
  isWaitlistEnabled?: boolean;
};

/** For which task the days are coloured, and what the colours mean. */
export function RequestLegend({
  task,
  isReady = true,
  isLoading = false,
  isWaitlistEnabled = false,
}: RequestLegendProps) {
  return (
    <View style={styles.legend}>
      <View style={styles.top}>
        {isLoading ? (
          <CenteredSpinner />
        ) : (
          <DozaraText accessibilityRole="header" style={styles.heading}>
            {isReady ? 'READY' : 'LEGEND'}
          </DozaraText>
        )}
      </View>
      <DozaraText style={styles.text}>Color coding days that are a good match for:</DozaraText>
      <View style={styles.task}>
        {task ? <TaskLabel task={task} /> : <DozaraText>Select Task</DozaraText>}
      </View>
      <RequestLegendLegendContent isWaitlistEnabled={isWaitlistEnabled} />
      <RequestLegendSelectedDays />
    </View>
  );
}

const styles = StyleSheet.create({
  legend: { gap: 20, padding: 24 },
  /** The heading takes the place of the spinner, and nothing below moves. */
  top: { height: 48, justifyContent: 'center' },
  heading: { color: Colors.MediumBlue, fontSize: 24, fontStyle: 'italic', textAlign: 'center' },
  text: { fontSize: 16, lineHeight: 22 },
  task: { alignItems: 'flex-start' },
});
