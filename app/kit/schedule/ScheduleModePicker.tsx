import { ScheduleModeType } from 'app/foundation/sharedTypes';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { TouchButton } from '../buttons/TouchButton';
import { DozaraIcon } from '../icons/DozaraIcon';
import { FontAwesome5ProIconNames } from '../icons/iconNames';
import { IconStyle, IconType } from '../icons/iconTypes';
import { SvgListIcon } from '../icons/SvgListIcon';
import { DozaraText } from '../text/DozaraText';
import { Colors } from '../theme/colors';
import { appTheme } from '../theme/theme';
import { MIN_TOUCH_SIZE } from '../theme/uiConstants';
import { modeSwitchLabel, type ScheduleModeProps } from './ScheduleModeSelector';

export function ScheduleModePicker({ scheduleMode, onPressSelector }: ScheduleModeProps) {
  const isList = scheduleMode === ScheduleModeType.List;
  return (
    <TouchButton
      accessibilityLabel={modeSwitchLabel(scheduleMode)}
      of={scheduleMode}
      onPress={onPressSelector}
      style={styles.picker}
    >
      <Segment isActive={isList} label="List">
        {isList ? (
          <SvgListIcon height={ICON_SIZE} width={ICON_SIZE} />
        ) : (
          <ModeIcon isActive={false} name={FontAwesome5ProIconNames.CalendarList} />
        )}
      </Segment>
      <Segment isActive={!isList} label="Month">
        <ModeIcon isActive={!isList} name={FontAwesome5ProIconNames.CalendarMonth} />
      </Segment>
    </TouchButton>
  );
}

type SegmentProps = { isActive: boolean; label: string; children: ReactNode };

function Segment({ isActive, label, children }: SegmentProps) {
  return (
    <View style={[styles.segment, isActive && styles.active]}>
      {children}
      <DozaraText style={[styles.label, isActive && styles.activeLabel]}>{label}</DozaraText>
    </View>
  );
}

type ModeIconProps = { isActive: boolean; name: 'list' | 'th' };

function ModeIcon({ isActive, name }: ModeIconProps) {
  return (
    <DozaraIcon
      fa5Style={isActive ? IconStyle.Solid : IconStyle.Light}
      iconName={name}
      iconSize={`${ICON_SIZE}px`}
      iconType={IconType.FontAwesome5Pro}
      overrideColor={isActive ? Colors.White : Colors.Blue}
    />
  );
}

const ICON_SIZE = 15;

const styles = StyleSheet.create({
  picker: {
    height: MIN_TOUCH_SIZE,
    flexDirection: 'row',
    borderWidth: 1,
    borderColor: Colors.Blue,
    borderRadius: 8,
    overflow: 'hidden',
  },
  segment: { width: 42, alignItems: 'center', justifyContent: 'center', gap: 3 },
  active: { backgroundColor: Colors.Blue },
  label: { color: appTheme.colors.letters.primary, fontSize: 11 },
  activeLabel: { color: Colors.White, fontWeight: '600' },
});
