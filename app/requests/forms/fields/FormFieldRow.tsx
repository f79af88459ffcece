import { appTheme, Colors, DozaraText, lineBelow, Pressable } from 'app/kit';
import type { ReactNode } from 'react';
import { type PressableProps, StyleSheet, View } from 'react-native';
import type { CustomFormField } from '../../state';

type FormFieldRowProps = Omit<PressableProps, 'children' | 'style'> & {
  name: string;
  prompt?: string | null;
  /** At the right, such as "Required". */
  status?: string;
  /** Beside the status, such as a check box. */
  accessory?: ReactNode;
  /** The value: a text, or something that draws itself. */
  children?: ReactNode;
};

/** What is asked, and below it what was entered. */
export function FormFieldRow({
  name,
  prompt,
  status,
  accessory,
  children,
  onPress,
  ...pressableProps
}: FormFieldRowProps) {
  const content = (
    <>
      <View style={styles.heading}>
        <View style={styles.labels}>
          <DozaraText style={styles.label}>{name}</DozaraText>
          {prompt && <DozaraText style={styles.prompt}>{prompt}</DozaraText>}
        </View>
        {status && <DozaraText style={styles.status}>{status}</DozaraText>}
        {accessory}
      </View>
      {typeof children === 'string' ? (
        <DozaraText style={styles.value}>{children}</DozaraText>
      ) : (
        children
      )}
    </>
  );
  if (!onPress) return <View style={styles.row}>{content}</View>;
  return (
    <Pressable
      accessibilityRole="button"
      {...pressableProps}
      onPress={onPress}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      {content}
    </Pressable>
  );
}

/** What the row of a field says about it while it can be filled in. */
export const describeField = ({
  name,
  prompt,
  isRequired,
}: Pick<CustomFormField, 'name' | 'prompt' | 'isRequired'>) => ({
  name,
  prompt,
  status: isRequired ? 'Required' : 'Optional',
});

const { muted } = appTheme.colors;

const styles = StyleSheet.create({
  row: {
    minHeight: 48,
    justifyContent: 'center',
    alignItems: 'flex-start',
    gap: 6,
    paddingHorizontal: 20,
    paddingVertical: 14,
    ...lineBelow,
    backgroundColor: Colors.White,
  },
  pressed: { backgroundColor: Colors.SmokeyWhite },
  heading: { width: '100%', flexDirection: 'row', alignItems: 'center', gap: 12 },
  labels: { flex: 1 },
  label: { fontSize: 16, fontWeight: '600' },
  prompt: { color: muted[500], fontSize: 14, fontStyle: 'italic' },
  value: { color: appTheme.colors.darkText, fontSize: 16 },
  status: { color: muted[500], fontSize: 16 },
});
