import {
  Colors,
  DozaraIcon,
  DozaraText,
  FontAwesome5ProIconNames,
  type IconName,
  IconType,
  Pressable,
  usePressWindow,
  useStylesForDropDown,
} from 'app/kit';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

type DropDownProps = {
  title: string;
  /** Leads to where it is chosen. */
  onPress: () => void;
  /** What is chosen, as chips. */
  itemsToRender: readonly ReactNode[];
  itemCount: number;
  clearOnPress: () => void;
};

/** A row that shows what was chosen: a touch leads on, its icon takes the choice back. */
export function DropDown({
  title,
  onPress,
  itemsToRender,
  itemCount,
  clearOnPress,
}: DropDownProps) {
  const dropDown = useStylesForDropDown();
  const open = usePressWindow(onPress);
  const hasItems = itemsToRender.length > 0;
  return (
    <View style={dropDown.dropDownContainer}>
      <Pressable
        accessibilityRole="button"
        onPress={() => open()}
        style={({ pressed }) => [styles.open, pressed && styles.pressed]}
        testID={`DropDown:${title}`}
      >
        <View style={styles.content}>
          <DozaraText style={dropDown.titleText}>
            {hasItems ? `${title} (${itemCount})` : title}
          </DozaraText>
          {hasItems && <View style={dropDown.itemsToRenderContainer}>{itemsToRender}</View>}
        </View>
        {!hasItems && <GreyIcon name={FontAwesome5ProIconNames.ArrowDown} />}
      </Pressable>
      {hasItems && (
        <Pressable
          accessibilityLabel={`Clear ${title}`}
          accessibilityRole="button"
          onPress={clearOnPress}
          style={styles.clear}
        >
          <GreyIcon name={FontAwesome5ProIconNames.CancelX} />
        </Pressable>
      )}
    </View>
  );
}

function GreyIcon({ name }: { name: IconName }) {
  const { iconContainer } = useStylesForDropDown();
  return (
    <View style={iconContainer}>
      <DozaraIcon
        iconName={name}
        iconSize="16px"
        iconType={IconType.FontAwesome5Pro}
        overrideColor={Colors.Grey}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  open: { flex: 1, alignSelf: 'stretch', flexDirection: 'row', alignItems: 'center' },
  pressed: { backgroundColor: Colors.BannerBackgroundLightBlue },
  content: { flex: 1, gap: 2, paddingLeft: 12, overflow: 'hidden' },
  clear: { alignSelf: 'stretch', justifyContent: 'center' },
});
