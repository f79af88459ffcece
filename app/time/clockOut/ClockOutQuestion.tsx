import { ButtonBar, Colors, DozaraText } from 'app/kit';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ClockTitle } from '../pages/ClockTitle';
import { TimePunchList } from './TimePunchList';

type ClockOutQuestionProps = {
  title: string;
  question?: string | null;
  /** The answers. */
  children: ReactNode;
};

/** Asks about the punches that stand below. */
export function ClockOutQuestion({ title, question, children }: ClockOutQuestionProps) {
  return (
    <View style={styles.page}>
      <ClockTitle isOut title={title} />
      <DozaraText style={styles.question}>{question}</DozaraText>
      <TimePunchList />
      <ButtonBar>{children}</ButtonBar>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.White },
  question: { padding: 16, paddingTop: 6, fontSize: 14, textAlign: 'center' },
});
