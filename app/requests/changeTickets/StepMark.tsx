import { appTheme, Colors, DozaraIcon, DozaraText, IconType, Pressable } from 'app/kit';
import { StyleSheet, View } from 'react-native';

type StepMarkProps = {
  name: string;
  place: 'passed' | 'current' | 'coming';
  isPublishing: boolean;
  isSelected: boolean;
  onPress: () => void;
};

/** Only what has something to tell can be pressed: a step that was passed, and the one that publishes. */
export function StepMark({ name, place, isPublishing, isSelected, onPress }: StepMarkProps) {
  const isCurrent = place === 'current';
  const color = isCurrent ? Colors.LightBlue : appTheme.colors.primary[600];
  const canTell = isPublishing || place === 'passed';
  return (
    <Pressable
      accessibilityLabel={`${name}, ${PLACES[place]}`}
      accessibilityRole={canTell ? 'button' : 'image'}
      aria-expanded={canTell ? isSelected : undefined}
      disabled={!canTell}
      onPress={onPress}
    >
      <View style={styles.arrow}>
        {isCurrent && (
          <DozaraIcon
            iconName="sort-down"
            iconSize="20px"
            iconType={IconType.FontAwesome5}
            overrideColor={Colors.LightBlue}
          />
        )}
      </View>
      <View style={isSelected && [styles.selected, isPublishing && styles.selectedBox]}>
        {isPublishing ? (
          <View style={[styles.publishing, { borderColor: color }]}>
            <DozaraText style={styles.letter}>P</DozaraText>
          </View>
        ) : (
          <DozaraIcon
            iconName={place === 'coming' ? 'check-circle-o' : 'check-circle'}
            iconSize="40px"
            iconType={IconType.FontAwesome5}
            overrideColor={color}
          />
        )}
      </View>
    </Pressable>
  );
}

const PLACES = { passed: 'passed', current: 'current step', coming: 'to come' };

export const SELECTION_COLOR = `${appTheme.colors.primary[600]}33`;

const MARK_SIZE = 40;
const ARROW_HEIGHT = 20;
/** From the top of a mark with its arrow to its middle. */
export const MARK_MIDDLE = ARROW_HEIGHT + MARK_SIZE / 2;

const styles = StyleSheet.create({
  arrow: { height: ARROW_HEIGHT, alignItems: 'center', justifyContent: 'flex-end' },
  selected: { paddingBottom: 3, borderBottomWidth: 5, borderBottomColor: SELECTION_COLOR },
  selectedBox: { paddingBottom: 7 },
  publishing: {
    width: MARK_SIZE - 6,
    height: MARK_SIZE - 6,
    alignItems: 'center',
    justifyContent: 'center',
    margin: 3,
    borderWidth: 2,
    backgroundColor: Colors.White,
  },
  letter: {
    color: appTheme.colors.letters.primary,
    fontSize: 20,
    fontWeight: 'bold',
    lineHeight: 26,
  },
});
