import { WeekDisplayTypeLabels } from 'app/foundation/sharedTypes';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import {
  appTheme,
  DozaraActionSheet,
  DozaraIcon,
  DozaraText,
  FontAwesome5ProIconNames,
  IconColorType,
  IconStyle,
  IconType,
} from 'app/kit';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { chooseWeekDisplayType } from './weekDisplay';

const TITLE = 'Week Display';

/** The row with the first day of the week, and the choice that it opens. */
export function WeekDisplayTypeActionSheet() {
  const dispatch = useThunkDispatch();
  const [isOpen, setIsOpen] = useState(false);
  const { EffectiveWeekDisplayType: current } = useAppSelector(getSelectedCompanyOrThrow);
  const options = WeekDisplayTypeLabels.map(({ label, value }) => ({
    label,
    value,
    isSelected: value === current,
  }));

  return (
    <>
      <Pressable
        accessibilityRole="button"
        onPress={() => setIsOpen(true)}
        style={({ pressed }) => [styles.row, pressed && styles.pressed]}
      >
        <DozaraIcon
          fa5Style={IconStyle.Light}
          iconColor={IconColorType.PRIMARY}
          iconName={FontAwesome5ProIconNames.CalendarAlt}
          iconSize="sm"
          iconType={IconType.FontAwesome5Pro}
        />
        <DozaraText style={styles.title}>{TITLE}</DozaraText>
        <DozaraText style={styles.value}>
          {options.find(({ isSelected }) => isSelected)?.label}
        </DozaraText>
        <DozaraIcon
          iconColor={IconColorType.GRAY}
          iconName="keyboard-arrow-down"
          iconSize="20px"
          iconType={IconType.Material}
        />
      </Pressable>
      <DozaraActionSheet
        includeEndIcon
        isOpen={isOpen}
        onClose={() => setIsOpen(false)}
        onPressItem={({ value }) => dispatch(chooseWeekDisplayType(value))}
        options={options}
        title={TITLE}
      />
    </>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: 50,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    backgroundColor: appTheme.colors.white,
  },
  pressed: { backgroundColor: appTheme.colors.coolGray[50] },
  title: { flex: 1, color: appTheme.colors.darkText, fontSize: 16 },
  value: { color: appTheme.colors.coolGray[600], fontSize: 16 },
});
