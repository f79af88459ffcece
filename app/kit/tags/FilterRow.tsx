import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { CheckBoxMark } from '../forms/checks/CheckBoxMark';
import { tickProps } from '../forms/checks/choiceProps';
import { Pressable } from '../taps/Pressable';
import { Colors } from '../theme/colors';
import { MIN_TOUCH_SIZE } from '../theme/uiConstants';
import { filterStyles } from './filterStyles';

type FilterRowProps = {
  isChecked: boolean;
  /** Spoken for the whole row. */
  label: string;
  onPress: () => void;
  testId?: string;
  /** What is chosen, such as a chip. */
  children: ReactNode;
};

/** A value to filter by: a touch anywhere ticks or unticks it. */
export function FilterRow({ isChecked, label, onPress, testId, children }: FilterRowProps) {
  return (
    <Pressable
      {...tickProps(isChecked, label)}
      onPress={onPress}
      style={({ pressed }) => [
        filterStyles.itemContainer,
        filterStyles.itemSeparator,
        styles.row,
        pressed && styles.pressed,
      ]}
      testID={testId}
    >
      <View aria-hidden style={filterStyles.itemCheckboxContainer}>
        <CheckBoxMark isChecked={isChecked} />
      </View>
      <View aria-hidden style={filterStyles.tagContainer}>
        {children}
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: MIN_TOUCH_SIZE, alignItems: 'center', backgroundColor: Colors.White },
  pressed: { backgroundColor: Colors.BannerBackgroundLightBlue },
});
