import { createContext, type ReactNode, useContext } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { CHECK_BOX_KEYS } from '../forms/checks/checkBoxKeys';
import { DozaraIcon } from '../icons/DozaraIcon';
import { IconType } from '../icons/iconTypes';
import { Pressable } from '../taps/Pressable';
import { Colors } from '../theme/colors';
import { COVERED } from '../theme/covered';

type RowEditing = {
  /** From 0, rows like any others, to 1, with their selectors in place. */
  animated: Animated.Value;
  areSelectorsShown: boolean;
  selectedKeys: ReadonlySet<string>;
  select: (key: string, isSelected: boolean) => void;
};

/** Past the list to its rows: what a row shows is not drawn again when a row is selected. */
export const RowEditingContext = createContext<RowEditing | null>(null);

type EditableRowProps = {
  itemKey: string;
  /** Spoken while the row can be selected. */
  label: string;
  children: ReactNode;
};

const SELECTOR_WIDTH = 30;

export function EditableRow({ itemKey, label, children }: EditableRowProps) {
  const editing = useContext(RowEditingContext);
  if (!editing) return children;
  const { animated, areSelectorsShown, selectedKeys, select } = editing;
  const isSelected = selectedKeys.has(itemKey);
  const slide = (from: number, to: number) => [
    { translateX: animated.interpolate({ inputRange: [0, 1], outputRange: [from, to] }) },
  ];
  return (
    <View style={styles.row}>
      <Animated.View
        {...(areSelectorsShown && COVERED)}
        style={{ transform: slide(0, SELECTOR_WIDTH) }}
      >
        {children}
      </Animated.View>
      {areSelectorsShown && (
        <Pressable
          {...CHECK_BOX_KEYS}
          aria-checked={isSelected}
          aria-label={label}
          onPress={() => select(itemKey, !isSelected)}
          role="checkbox"
          style={StyleSheet.absoluteFill}
        >
          <Animated.View
            style={[styles.selector, { opacity: animated, transform: slide(-SELECTOR_WIDTH, 0) }]}
          >
            <DozaraIcon
              iconName={isSelected ? 'check-circle' : 'radio-button-unchecked'}
              iconSize="20px"
              iconType={IconType.Material}
              overrideColor={Colors.Blue}
            />
          </Animated.View>
        </Pressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { overflow: 'hidden', backgroundColor: Colors.White },
  selector: {
    width: SELECTOR_WIDTH,
    height: '100%',
    alignItems: 'flex-end',
    justifyContent: 'center',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.LightGrey,
  },
});
