import { StyleSheet, useWindowDimensions } from 'react-native';

const MIN_WIDTH = 300;
/** On a tablet, longer lines than these are hard to read. */
const MAX_WIDTH = 480;
const SIDE_GAP = 16;

/** As wide as its content within limits; a small phone has less room than the usual minimum. */
export function useMaterialWidth() {
  const room = useWindowDimensions().width - 2 * SIDE_GAP;
  return { minWidth: Math.min(MIN_WIDTH, room), maxWidth: Math.min(MAX_WIDTH, room) };
}

/** The square, raised cards of Android. */
export const materialStyles = StyleSheet.create({
  card: { elevation: 24, boxShadow: '0 12px 32px rgba(0, 0, 0, 0.28)' },
  buttons: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'flex-end',
    gap: 8,
    padding: 8,
  },
  button: { minWidth: 64 },
  label: { fontSize: 14, fontWeight: '500' },
});
