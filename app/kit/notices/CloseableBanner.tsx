import { StyleSheet, View } from 'react-native';
import { DozaraIcon } from '../icons/DozaraIcon';
import { iconColorForType } from '../icons/iconColors';
import { FontAwesome5ProIconNames } from '../icons/iconNames';
import { IconColorType, IconType } from '../icons/iconTypes';
import { Pressable } from '../taps/Pressable';
import { DozaraText } from '../text/DozaraText';
import { appTheme } from '../theme/theme';

type CloseableBannerProps = {
  shouldDisplay: boolean;
  text: string;
  /** The owner ends what the banner tells of, and so the banner. */
  onDismiss: () => void;
  /** Where the text leads; leave it out where it leads nowhere. */
  onPress?: () => void;
  bannerColor?: IconColorType;
  iconColor?: IconColorType;
  isTextBold?: boolean;
  /** Of the close icon. */
  testId?: string;
};

export function CloseableBanner({
  shouldDisplay,
  text,
  onDismiss,
  onPress,
  bannerColor = IconColorType.WARNING,
  iconColor = IconColorType.BLACK,
  isTextBold = true,
  testId,
}: CloseableBannerProps) {
  if (!shouldDisplay) return null;
  return (
    <View
      style={[styles.banner, { backgroundColor: iconColorForType(appTheme.colors, bannerColor) }]}
    >
      <Pressable
        accessibilityRole={onPress ? 'button' : undefined}
        accessible={!!onPress}
        disabled={!onPress}
        onPress={onPress}
        style={styles.textArea}
      >
        <View style={styles.counterweight} />
        <DozaraText
          ellipsizeMode="clip"
          numberOfLines={1}
          style={[styles.text, isTextBold && styles.boldText]}
        >
          {text}
        </DozaraText>
      </Pressable>
      <Pressable
        accessibilityLabel="Close"
        accessibilityRole="button"
        onPress={onDismiss}
        style={styles.close}
        testID={testId}
      >
        <DozaraIcon
          iconColor={iconColor}
          iconName={FontAwesome5ProIconNames.CancelX}
          iconSize={5}
          iconType={IconType.FontAwesome5Pro}
        />
      </Pressable>
    </View>
  );
}

const CLOSE_WIDTH = 50;
const SIDE_SPACE = 10;

const styles = StyleSheet.create({
  banner: { width: '100%', height: 40, flexDirection: 'row' },
  textArea: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: SIDE_SPACE,
    overflow: 'hidden',
  },
  /** Keeps a short text in the middle of the banner, and gives way to a long one. */
  counterweight: { width: CLOSE_WIDTH - SIDE_SPACE, flexShrink: 1000 },
  text: { flexGrow: 1, flexShrink: 1, color: appTheme.colors.darkText, textAlign: 'center' },
  boldText: { fontSize: 16, fontWeight: '700', lineHeight: 20 },
  close: {
    width: CLOSE_WIDTH,
    justifyContent: 'center',
    paddingLeft: SIDE_SPACE,
    paddingRight: 20,
  },
});
