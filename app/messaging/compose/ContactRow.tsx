import { Colors, DozaraText, FilterRow, scheduleFormatters } from 'app/kit';
import { StyleSheet } from 'react-native';
import type { MessageRecipient } from '../state';

interface ContactRowProps {
  contact: MessageRecipient;
  isSelected: boolean;
  /** Whether the name stands on the colour of the contact. */
  isColored: boolean;
  onPress: () => void;
}

export function ContactRow({ contact, isSelected, isColored, onPress }: ContactRowProps) {
  const { name, backgroundColor, foregroundTextColor } = contact;
  const { formatColor } = scheduleFormatters;
  const colors = isColored && {
    color: formatColor(foregroundTextColor) ?? Colors.Black,
    backgroundColor: formatColor(backgroundColor),
  };
  return (
    <FilterRow isChecked={isSelected} label={name} onPress={onPress}>
      <DozaraText numberOfLines={1} style={[styles.name, colors]}>
        {name}
      </DozaraText>
    </FilterRow>
  );
}

const styles = StyleSheet.create({
  name: { padding: 5, borderRadius: 3, overflow: 'hidden', color: Colors.DarkGrey, fontSize: 16 },
});
