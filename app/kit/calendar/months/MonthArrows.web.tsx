import { StyleSheet } from 'react-native';
import { DozaraIcon } from '../../icons/DozaraIcon';
import { EntypoIconNames } from '../../icons/iconNames';
import { IconColorType, IconType } from '../../icons/iconTypes';
import { Pressable } from '../../taps/Pressable';

type MonthArrowsProps = { onChangeMonth: (direction: 1 | -1) => void };

/** A mouse can't swipe: they stand at both ends of the row that they are put into. */
export function MonthArrows({ onChangeMonth }: MonthArrowsProps) {
  return (
    <>
      <Pressable
        accessibilityLabel="Previous month"
        accessibilityRole="button"
        onPress={() => onChangeMonth(-1)}
        style={[styles.arrow, styles.previous]}
      >
        <Chevron name={EntypoIconNames.ChevronLeft} />
      </Pressable>
      <Pressable
        accessibilityLabel="Next month"
        accessibilityRole="button"
        onPress={() => onChangeMonth(1)}
        style={[styles.arrow, styles.next]}
      >
        <Chevron name={EntypoIconNames.ChevronRight} />
      </Pressable>
    </>
  );
}

function Chevron({ name }: { name: 'chevron-left' | 'chevron-right' }) {
  return (
    <DozaraIcon
      iconColor={IconColorType.PRIMARY}
      iconName={name}
      iconSize="11px"
      iconType={IconType.Entypo}
    />
  );
}

const styles = StyleSheet.create({
  arrow: { position: 'absolute', top: 0, bottom: 0, justifyContent: 'center' },
  previous: { left: 0, paddingRight: 20 },
  next: { right: 0, paddingLeft: 20 },
});
