import {
  appTheme,
  Colors,
  DozaraIcon,
  DozaraText,
  FontAwesome5ProIconNames,
  IconColorType,
  IconStyle,
  IconType,
  IoniconNames,
  MIN_TOUCH_SIZE,
  TouchButton,
} from 'app/kit';
import { StyleSheet, View } from 'react-native';

type DateTitleProps = { title: string; isOutlined: boolean; onPress: () => void };

export function DateTitle({ title, isOutlined, onPress }: DateTitleProps) {
  return (
    <TouchButton
      accessibilityLabel={`${title}, select date`}
      onPress={onPress}
      style={styles.touchArea}
    >
      <View style={[styles.title, isOutlined && styles.outlined]}>
        <DozaraText numberOfLines={2} style={[styles.text, isOutlined && styles.outlinedText]}>
          {title}
        </DozaraText>
        {!isOutlined && (
          <DozaraIcon
            iconColor={IconColorType.PRIMARY}
            iconName={IoniconNames.ChevronDown}
            iconSize="16px"
            iconType={IconType.Ionicon}
          />
        )}
      </View>
    </TouchButton>
  );
}

export function TodayButton({ onPress }: { onPress: () => void }) {
  return (
    <TouchButton onPress={onPress} style={[styles.touchArea, styles.today]}>
      <DozaraIcon
        fa5Style={IconStyle.Light}
        iconColor={IconColorType.PRIMARY}
        iconName={FontAwesome5ProIconNames.CalendarDay}
        iconSize="18px"
        iconType={IconType.FontAwesome5Pro}
      />
      <DozaraText style={styles.todayText}>Today</DozaraText>
    </TouchButton>
  );
}

const styles = StyleSheet.create({
  touchArea: {
    minWidth: MIN_TOUCH_SIZE,
    height: MIN_TOUCH_SIZE,
    flexShrink: 1,
    justifyContent: 'center',
  },
  title: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  outlined: {
    minHeight: 38,
    paddingHorizontal: 7,
    borderWidth: 1,
    borderColor: Colors.Blue,
    borderRadius: 8,
  },
  /** Two months take two lines where the screen is narrow. */
  text: {
    flexShrink: 1,
    color: appTheme.colors.letters.primary,
    fontSize: 17,
    fontWeight: '600',
    lineHeight: 20,
    textAlign: 'center',
  },
  outlinedText: { fontSize: 15, lineHeight: 17 },
  today: { flexShrink: 0, alignItems: 'center', gap: 2 },
  todayText: { color: appTheme.colors.letters.primary, fontSize: 11 },
});
