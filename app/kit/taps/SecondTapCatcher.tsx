import { useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import { secondTap } from './secondTap';

/** For browsers: a text entry that has just come keeps the keyboard when the second tap comes. */
const KEEPS_FOCUS = {
  onMouseDown: (event: { preventDefault: () => void }) => event.preventDefault(),
};

/** Lies over everything for the moment in which a sheet or dialog is still coming or leaving. */
export function SecondTapCatcher() {
  const isAwaited = useSyncExternalStore(secondTap.subscribe, secondTap.isAwaited);
  // Android leaves out views that draw nothing, unless told to keep them.
  return isAwaited && <View {...KEEPS_FOCUS} collapsable={false} style={StyleSheet.absoluteFill} />;
}
