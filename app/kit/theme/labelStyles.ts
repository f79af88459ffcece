import { StyleSheet } from 'react-native';
import { Colors } from './colors';
import { getFontSizeForScreenSize } from './fontScaling';

export const labelStyles = StyleSheet.create({
  container: {
    borderRadius: 3,
    padding: 5,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
  },
  text: { color: Colors.Black, fontSize: getFontSizeForScreenSize(14) },
  struckText: { textDecorationLine: 'line-through' },
});
