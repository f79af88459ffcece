import { StyleSheet } from 'react-native';

/** The round, slightly transparent cards of iOS, whose buttons share one row. */
export const iosLook = StyleSheet.create({
  card: {
    width: '90%',
    maxWidth: 300,
    borderRadius: 10,
    backgroundColor: 'rgba(255, 255, 255, 0.95)',
  },
  buttons: { flexDirection: 'row', borderTopWidth: StyleSheet.hairlineWidth },
  button: { flex: 1 },
});
