import { BasicButton, Colors, DozaraText, PageScroll, SCREEN_TITLE } from 'app/kit';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

interface SecurityChoiceProps {
  picture: ReactNode;
  title: string;
  children: ReactNode;
}

/** A picture, a title and what there is to choose, one below the other; scrolls on a low screen. */
export function SecurityChoice({ picture, title, children }: SecurityChoiceProps) {
  const { top, bottom } = useSafeAreaInsets();
  const room = { paddingTop: top + 24, paddingBottom: bottom + 24 };
  return (
    <PageScroll contentContainerStyle={[styles.content, room]} style={styles.screen}>
      {picture}
      <DozaraText {...SCREEN_TITLE} style={styles.title}>
        {title}
      </DozaraText>
      {children}
    </PageScroll>
  );
}

SecurityChoice.Text = function ChoiceText({ text }: { text: string }) {
  return <DozaraText style={styles.text}>{text}</DozaraText>;
};

interface ChoiceButtonProps {
  title: string;
  onPress: () => void;
  testID: string;
  isPrimary?: boolean;
}

SecurityChoice.Button = function ChoiceButton({
  title,
  onPress,
  testID,
  isPrimary = false,
}: ChoiceButtonProps) {
  return (
    <View style={styles.button} testID={testID}>
      <BasicButton
        backgroundColor={isPrimary ? Colors.DarkBlue : Colors.White}
        onPress={onPress}
        textColor={isPrimary ? Colors.White : Colors.Black}
        title={title}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.Blue },
  content: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 16,
    paddingHorizontal: 24,
  },
  title: { color: Colors.White, fontSize: 24, fontWeight: '600', textAlign: 'center' },
  text: { maxWidth: 320, color: Colors.White, fontSize: 16, textAlign: 'center' },
  button: { width: '100%', maxWidth: 320 },
});
