import { appTheme, ButtonBar, Colors, DozaraText } from 'app/kit';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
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
      <ClockOutTitle title={title} />
      <DozaraText style={styles.question}>{question}</DozaraText>
      <TimePunchList />
      <ButtonBar>{children}</ButtonBar>
    </View>
  );
}

export const ClockOutTitle = ({ title }: { title: string }) => (
  <DozaraText accessibilityRole="header" style={styles.title}>
    {title}
  </DozaraText>
);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.White },
  title: {
    paddingTop: 10,
    color: appTheme.colors.strong.danger,
    fontSize: 16,
    fontWeight: 'bold',
    textAlign: 'center',
  },
  question: { padding: 16, fontSize: 14, textAlign: 'center' },
});
