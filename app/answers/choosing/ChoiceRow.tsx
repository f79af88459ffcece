import {
  Colors,
  choiceProps,
  DozaraIcon,
  DozaraText,
  IconType,
  lineBelow,
  Pressable,
  scheduleFormatters,
  type TaskLabelProps,
} from 'app/kit';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

export interface Choice {
  key: string;
  abbreviation: string;
  /** Written out: two people may share an abbreviation. */
  name: string;
  /** Follows the abbreviation. */
  details?: string;
  style?: TaskLabelProps['task']['Style'];
  testId: string;
  /** The title above it and those that follow with the same one. */
  section?: string;
}

type ChoiceRowProps = {
  choice: Choice;
  isSelected: boolean;
  onPress: () => void;
  /** In place of the abbreviation and the name. */
  children?: ReactNode;
};

export function ChoiceRow({ choice, isSelected, onPress, children }: ChoiceRowProps) {
  const { abbreviation, name, details, style, testId } = choice;
  const { formatColor } = scheduleFormatters;
  const color = formatColor(style?.ColorForegroundHex) ?? Colors.Black;
  return (
    <Pressable
      {...choiceProps(isSelected)}
      onPress={onPress}
      style={({ pressed }) => [
        styles.row,
        { backgroundColor: formatColor(style?.ColorBackgroundHex) },
        pressed && styles.pressed,
      ]}
      testID={testId}
    >
      <View style={[styles.texts, children !== undefined && styles.ownWidth]}>
        {children ?? (
          <>
            <DozaraText numberOfLines={2} style={[styles.abbreviation, { color }]}>
              {[abbreviation, details].filter(Boolean).join(' ')}
            </DozaraText>
            {name !== abbreviation && (
              <DozaraText numberOfLines={2} style={{ color }}>
                {name}
              </DozaraText>
            )}
          </>
        )}
      </View>
      {isSelected && (
        <DozaraIcon
          iconName="check"
          iconSize="20px"
          iconType={IconType.Material}
          overrideColor={color}
        />
      )}
    </Pressable>
  );
}

/** Those whose abbreviation or name holds the text. Blanks alone find everything. */
export function searchChoices<Item extends Choice>(choices: readonly Item[], text: string): Item[] {
  const wanted = text.trim() && text.toLowerCase();
  // Joined, since the service may leave one of them out.
  return choices.filter(({ abbreviation, name }) =>
    [abbreviation, name].join('\n').toLowerCase().includes(wanted),
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: 60,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 6,
    ...lineBelow,
  },
  pressed: { opacity: 0.7 },
  texts: { flex: 1 },
  ownWidth: { alignItems: 'flex-start' },
  abbreviation: { fontSize: 16, fontWeight: '600' },
});
