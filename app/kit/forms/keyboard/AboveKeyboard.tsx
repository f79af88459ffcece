import { type ComponentRef, useEffect, useRef, useState } from 'react';
import { Keyboard, Platform, StyleSheet, View, type ViewProps } from 'react-native';

const IS_IOS = Platform.OS === 'ios';

/** Ends where the keyboard begins, wherever on the screen it stands: for pages with a bar at their end. */
export function AboveKeyboard({ style, ...props }: ViewProps) {
  const area = useRef<ComponentRef<typeof View>>(null);
  const [covered, setCovered] = useState(0);

  useEffect(function followKeyboard() {
    const shown = Keyboard.addListener(
      IS_IOS ? 'keyboardWillShow' : 'keyboardDidShow',
      function makeRoom(event) {
        area.current?.measureInWindow((_x, y, _width, height) => {
          if (IS_IOS) Keyboard.scheduleLayoutAnimation(event);
          setCovered(Math.max(0, y + height - event.endCoordinates.screenY));
        });
      },
    );
    const hidden = Keyboard.addListener(
      IS_IOS ? 'keyboardWillHide' : 'keyboardDidHide',
      function takeRoomBack(event) {
        if (IS_IOS) Keyboard.scheduleLayoutAnimation(event);
        setCovered(0);
      },
    );
    return () => {
      shown.remove();
      hidden.remove();
    };
  }, []);

  return <View {...props} ref={area} style={[styles.area, style, { paddingBottom: covered }]} />;
}

const styles = StyleSheet.create({ area: { flex: 1 } });
