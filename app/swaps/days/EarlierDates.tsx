import {
  appTheme,
  Colors,
  DozaraIcon,
  DozaraText,
  IconType,
  Pressable,
  ProgressBar,
} from 'app/kit';
import { StyleSheet } from 'react-native';

type EarlierDatesProps = { isLoading: boolean; onPress: () => void };

/** Above a list that goes on by itself only towards its end. */
export function EarlierDates({ isLoading, onPress }: EarlierDatesProps) {
  return (
    <Pressable
      accessibilityRole="button"
      aria-busy={isLoading}
      disabled={isLoading}
      onPress={onPress}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      {isLoading ? (
        <ProgressBar color={Colors.Blue} />
      ) : (
        <DozaraIcon
          iconName="refresh"
          iconSize="20px"
          iconType={IconType.Material}
          overrideColor={Colors.Blue}
        />
      )}
      <DozaraText style={styles.text}>
        {isLoading ? 'Loading Dates' : 'Load Earlier Dates'}
      </DozaraText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    height: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    borderTopWidth: 1,
    borderTopColor: appTheme.colors.coolGray[200],
  },
  pressed: { backgroundColor: Colors.BannerBackgroundLightBlue },
  text: { color: appTheme.colors.letters.primary, fontSize: 16 },
});
