import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import {
  appTheme,
  Colors,
  DozaraIcon,
  DozaraText,
  FontAwesome5ProIconNames,
  IconColorType,
  IconType,
  MIN_TOUCH_SIZE,
  Pressable,
  scheduleFormatters,
} from 'app/kit';
import { useSheetOpen } from 'app/session/auth';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { navigationSelectors } from 'app/session/place';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { CALENDAR } from '../../answers/periodAnswers';
import { selfSchedulingActions, selfSchedulingSelectors } from '../../state';
import { formatStartAndEndTime } from './formatStartAndEndTime';
import { SelfSchedulingQuickSelectActionSheet } from './SelfSchedulingQuickSelectActionSheet';

const TEST_ID = 'SelfScheduling:Calendar:SelectTask';

/** What one tap on a day claims, above the month. */
export const SelfSchedulingQuickSelectRow = memo(function SelfSchedulingQuickSelectRow() {
  const dispatch = useThunkDispatch();
  const company = useAppSelector(getSelectedCompanyOrThrow);
  const choice = useAppSelector(selfSchedulingSelectors.getSelectedQuickSelectOption);
  const isInView = useAppSelector((state) =>
    CALENDAR.some((name) => name === navigationSelectors.getCurrentRouteName(state)),
  );
  const [isOpen, setIsOpen] = useSheetOpen();
  if (isOpen && !isInView) setIsOpen(false);

  const { colorBackgroundHex, colorForegroundHex } = choice?.task.style ?? {};
  const code = choice && (choice.task.abbreviation || choice.task.name);
  const text = choice && `${code} ${formatStartAndEndTime(choice, company) ?? ''}`;
  return (
    <View style={[styles.row, choice && styles.chosen]}>
      <DozaraText style={styles.label}>Quick Select</DozaraText>
      <View style={styles.box}>
        <Pressable
          accessibilityLabel={`Quick Select, ${text ?? 'no task'}`}
          accessibilityRole="button"
          onPress={() => setIsOpen(true)}
          style={({ pressed }) => [
            styles.choice,
            { backgroundColor: scheduleFormatters.formatColor(colorBackgroundHex) },
            pressed && styles.pressed,
          ]}
          testID={choice ? `${TEST_ID}:${choice.task.abbreviation}` : TEST_ID}
        >
          <DozaraText
            numberOfLines={1}
            style={
              choice
                ? [styles.text, { color: scheduleFormatters.formatColor(colorForegroundHex) }]
                : [styles.text, styles.placeholder]
            }
          >
            {text ?? 'Select Task...'}
          </DozaraText>
          {!choice && <SmallIcon iconName={FontAwesome5ProIconNames.ArrowDown} />}
        </Pressable>
        {choice && (
          <Pressable
            accessibilityLabel="Clear quick select"
            accessibilityRole="button"
            onPress={() => dispatch(selfSchedulingActions.resetSelectedQuickSelectOption())}
            style={({ pressed }) => [styles.clear, pressed && styles.pressed]}
          >
            <View style={styles.cross}>
              <SmallIcon iconName={FontAwesome5ProIconNames.CancelX} />
            </View>
          </Pressable>
        )}
      </View>
      {isOpen && <SelfSchedulingQuickSelectActionSheet isOpen onClose={() => setIsOpen(false)} />}
    </View>
  );
});

type SmallIconProps = { iconName: 'chevron-down' | 'times' };

const SmallIcon = ({ iconName }: SmallIconProps) => (
  <DozaraIcon
    iconColor={IconColorType.GRAY}
    iconName={iconName}
    iconSize="xs"
    iconType={IconType.FontAwesome5Pro}
  />
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 8, paddingLeft: 12 },
  chosen: { backgroundColor: appTheme.colors.primary[100] },
  label: { fontSize: 15, fontWeight: '600' },
  box: {
    flex: 1,
    flexDirection: 'row',
    overflow: 'hidden',
    borderColor: Colors.BorderColorGrey,
    borderRadius: 4,
    borderWidth: 1,
    backgroundColor: Colors.White,
  },
  choice: {
    flex: 1,
    minHeight: MIN_TOUCH_SIZE - 4,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 12,
  },
  text: { flex: 1, fontSize: 15 },
  placeholder: { color: appTheme.colors.coolGray[500], fontStyle: 'italic' },
  clear: { width: MIN_TOUCH_SIZE, alignItems: 'center', justifyContent: 'center' },
  cross: { padding: 4 },
  pressed: { opacity: 0.5 },
});
