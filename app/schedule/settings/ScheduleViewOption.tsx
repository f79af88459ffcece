import {
  appTheme,
  choiceProps,
  DozaraIcon,
  DozaraText,
  FontAwesome5ProIconNames,
  IconColorType,
  type IconName,
  IconStyle,
  IconType,
  Pressable,
} from 'app/kit';
import { StyleSheet, View } from 'react-native';
import { StandardViewKeys, type ViewData } from '../state/scheduleViews';

const { CalendarAlt, User, Thumbtack, Clipboard } = FontAwesome5ProIconNames;

const ICONS = new Map<string | undefined, IconName>([
  [StandardViewKeys.MySchedule, User],
  [StandardViewKeys.ScheduleByStaff, User],
  [StandardViewKeys.SwapMarket, Thumbtack],
  [StandardViewKeys.SwapMarketWithMySchedule, Thumbtack],
  [StandardViewKeys.DailySchedule, Clipboard],
  [StandardViewKeys.DailyScheduleNew, Clipboard],
  [StandardViewKeys.Schedule, CalendarAlt],
]);

type ScheduleViewOptionProps = {
  view: ViewData;
  isSelected: boolean;
  selectView: (view: ViewData) => void;
};

export function ScheduleViewOption({ view, isSelected, selectView }: ScheduleViewOptionProps) {
  const icon = view.linkKey ? CalendarAlt : ICONS.get(view.key);
  return (
    <Pressable
      {...choiceProps(isSelected)}
      onPress={() => selectView(view)}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <View style={styles.icon}>
        {icon && (
          <DozaraIcon
            fa5Style={IconStyle.Light}
            iconColor={IconColorType.PRIMARY}
            iconName={icon}
            iconSize="sm"
            iconType={IconType.FontAwesome5Pro}
          />
        )}
      </View>
      <DozaraText numberOfLines={2} style={styles.name}>
        {view.name}
      </DozaraText>
      {isSelected && (
        <DozaraIcon
          iconName="check"
          iconSize={5}
          iconType={IconType.Material}
          overrideColor={appTheme.colors.muted[500]}
        />
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: 50,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 4,
    borderBottomWidth: 1,
    borderBottomColor: appTheme.colors.muted[200],
  },
  pressed: { backgroundColor: appTheme.colors.muted[100] },
  icon: { width: 20, alignItems: 'center' },
  name: { flex: 1, fontSize: 16 },
});
