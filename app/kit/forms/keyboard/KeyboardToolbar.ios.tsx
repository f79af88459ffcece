import { isEqual } from 'es-toolkit/predicate';
import { useEffect, useEffectEvent, useState } from 'react';
import { InputAccessoryView, Keyboard, StyleSheet, View } from 'react-native';
import { IconButton } from '../../buttons/IconButton';
import { DozaraIcon } from '../../icons/DozaraIcon';
import { FontAwesome5ProIconNames } from '../../icons/iconNames';
import { IconColorType, IconType } from '../../icons/iconTypes';
import { Pressable } from '../../taps/Pressable';
import { DozaraText } from '../../text/DozaraText';
import { Colors } from '../../theme/colors';
import { MIN_TOUCH_SIZE } from '../../theme/uiConstants';
import type { KeyboardToolbarProps } from './keyboardToolbarProps';

/** A keyboard of another kind needs the first to be gone, or it takes over its height. */
const CHANGE_OF_KEYBOARD_MS = 600;

/** Above the keyboard: the way to the inputs before and after, and "Done". */
export function KeyboardToolbar({
  inputViewID,
  inputRefs,
  numericInputIndexes,
  indexSelected,
  emitter,
  emitterEvent,
}: KeyboardToolbarProps) {
  const [current, setCurrent] = useState(0);
  const [arrows, setArrows] = useState({ areShown: false, canGoUp: false, canGoDown: false });

  function findNeighbours(index: number) {
    const inputs = inputRefs?.current ?? [];
    const found = {
      areShown: inputs.length > 1,
      canGoUp: !!inputs[index - 1],
      canGoDown: !!inputs[index + 1],
    };
    setArrows((known) => (isEqual(known, found) ? known : found));
  }

  // Inputs are there only after the form is drawn, and may come and go with each drawing.
  useEffect(() => findNeighbours(current));

  function focus(index: number) {
    const input = inputRefs?.current[index];
    if (!input) return;
    setCurrent(index);
    findNeighbours(index);
    input.focus();
  }
  const follow = useEffectEvent(focus);

  useEffect(
    function followTouchedInput() {
      if (!emitter || !emitterEvent) return undefined;
      const listener = (index: number) => follow(index);
      emitter.on(emitterEvent, listener);
      return () => {
        emitter.off(emitterEvent, listener);
      };
    },
    [emitter, emitterEvent],
  );

  function move(step: 1 | -1) {
    const inputs = inputRefs?.current ?? [];
    const next = current + step;
    const isNumeric = (index: number) => numericInputIndexes?.has(index);
    const finish = () => {
      focus(next);
      indexSelected?.(next);
    };
    if (step > 0 && inputs[current] && inputs[next] && isNumeric(current) !== isNumeric(next)) {
      Keyboard.dismiss();
      setTimeout(finish, CHANGE_OF_KEYBOARD_MS);
    } else {
      finish();
    }
  }

  return (
    <InputAccessoryView nativeID={inputViewID}>
      <View style={styles.bar}>
        {arrows.areShown && (
          <View style={styles.arrows}>
            <Arrow isUp isEnabled={arrows.canGoUp} onPress={() => move(-1)} />
            <Arrow isEnabled={arrows.canGoDown} onPress={() => move(1)} />
          </View>
        )}
        <Pressable accessibilityRole="button" onPress={Keyboard.dismiss} style={styles.done}>
          <DozaraText style={styles.doneText}>Done</DozaraText>
        </Pressable>
      </View>
    </InputAccessoryView>
  );
}

type ArrowProps = { isUp?: boolean; isEnabled: boolean; onPress: () => void };

function Arrow({ isUp = false, isEnabled, onPress }: ArrowProps) {
  const { ArrowUp, ArrowDown } = FontAwesome5ProIconNames;
  return (
    <IconButton
      disabled={!isEnabled}
      name={isUp ? 'Previous field' : 'Next field'}
      onPress={onPress}
    >
      <DozaraIcon
        iconColor={isEnabled ? IconColorType.DARK : IconColorType.DISABLED}
        iconName={isUp ? ArrowUp : ArrowDown}
        iconSize={5}
        iconType={IconType.FontAwesome5Pro}
      />
    </IconButton>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 8,
    backgroundColor: '#d8d8dc',
  },
  arrows: { flexDirection: 'row' },
  done: {
    width: 50,
    minHeight: MIN_TOUCH_SIZE,
    marginLeft: 'auto',
    alignItems: 'flex-end',
    justifyContent: 'center',
  },
  doneText: { color: Colors.DarkGrey, fontSize: 16, fontWeight: '600' },
});
