import { Answered, type Query, useKeptFresh } from 'app/answers';
import { CenteredSpinner, Colors } from 'app/kit';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { EncounterDetailButtons, type EncounterDetailButtonsProps } from './EncounterDetailButtons';
import { useLeaveWithoutRecord } from './useLeaveWithoutRecord';

type StepPageProps<Answer> = {
  query: Query<Answer | null>;
  /** What is said of a record that no longer exists. */
  goneText: string;
  buttons: EncounterDetailButtonsProps;
  children: (record: Answer) => ReactNode;
};

/** One record of the day, with the way to those before and after it. */
export function StepPage<Answer extends object>(props: StepPageProps<Answer>) {
  const { query, goneText, buttons, children } = props;
  // A failure is told, and asks again by itself.
  useKeptFresh({ ...query, isError: false });
  if (useLeaveWithoutRecord(query, goneText)) {
    return <CenteredSpinner backgroundColor={Colors.White} />;
  }
  return (
    <View style={styles.page}>
      <Answered query={query}>
        {(record) =>
          record && (
            <>
              {children(record)}
              <EncounterDetailButtons {...buttons} />
            </>
          )
        }
      </Answered>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.White } });
