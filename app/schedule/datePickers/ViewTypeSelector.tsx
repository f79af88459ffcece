import {
  appTheme,
  DozaraIcon,
  DozaraText,
  IconColorType,
  IconType,
  IoniconNames,
  MIN_TOUCH_SIZE,
  Pressable,
} from 'app/kit';
import { StyleSheet } from 'react-native';
import { getScheduleViewTypeLabel, type ScheduleViewType } from '../state/scheduleViews';

export type ViewTypeSelectorProps = {
  viewType: ScheduleViewType;
  onPressViewTypeSelector: () => void;
};

export function ViewTypeSelector({ viewType, onPressViewTypeSelector }: ViewTypeSelectorProps) {
  return (
    <Pressable accessibilityRole="button" onPress={onPressViewTypeSelector} style={styles.selector}>
      <DozaraText numberOfLines={1} style={styles.label}>
        {getScheduleViewTypeLabel(viewType)}
      </DozaraText>
      <DozaraIcon
        iconColor={IconColorType.PRIMARY}
        iconName={IoniconNames.ChevronDown}
        iconSize="14px"
        iconType={IconType.Ionicon}
      />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  selector: {
    minWidth: MIN_TOUCH_SIZE,
    height: MIN_TOUCH_SIZE,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
  },
  label: { color: appTheme.colors.letters.primary, fontSize: 14 },
});
