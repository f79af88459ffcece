import { createContext, useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { DozaraIcon } from '../icons/DozaraIcon';
import type { IconName } from '../icons/glyphSource';
import { IconColorType, type IconSize, IconType } from '../icons/iconTypes';
import type { ModalInstance } from '../modals/stack/ModalManager';
import { Pressable } from '../taps/Pressable';
import { DozaraText } from '../text/DozaraText';
import { Colors } from '../theme/colors';
import { useRouteAction } from './useRouteAction';

/** The menu that an item stands in; choosing the item closes it. */
export const OpenMenu = createContext<ModalInstance | null>(null);

type HeaderMenuMoreButtonItemProps = {
  title: string;
  iconName?: IconName;
  iconType?: IconType;
  iconSize?: IconSize;
  /** The name of the action that the screen receives through `useNavEvents`. */
  triggerEventName?: string;
  onPress?: () => void;
};

export function HeaderMenuMoreButtonItem({
  title,
  iconName,
  iconType = IconType.FontAwesome5,
  iconSize = '18px',
  triggerEventName,
  onPress,
}: HeaderMenuMoreButtonItemProps) {
  const menu = useContext(OpenMenu);
  const sendAction = useRouteAction('HeaderMenuMoreButtonItem');

  function choose() {
    if (menu?.isSettled) return;
    if (triggerEventName) sendAction(triggerEventName);
    onPress?.();
    menu?.resolve();
  }

  return (
    <Pressable
      role="menuitem"
      onPress={choose}
      style={({ pressed }) => [styles.item, pressed && styles.pressed]}
    >
      <View style={styles.icon}>
        <DozaraIcon
          iconColor={IconColorType.DARK}
          iconName={iconName}
          iconSize={iconSize}
          iconType={iconType}
        />
      </View>
      <DozaraText numberOfLines={1} style={styles.title}>
        {title}
      </DozaraText>
    </Pressable>
  );
}

type ReadyMadeItemProps = Partial<HeaderMenuMoreButtonItemProps>;

export function HeaderMenuMoreButtonRefreshItem(props: ReadyMadeItemProps) {
  return (
    <HeaderMenuMoreButtonItem
      {...props}
      iconName="refresh"
      iconType={IconType.Material}
      title="Refresh"
      triggerEventName="REFRESH"
    />
  );
}

export function HeaderMenuMoreButtonSettingsItem(props: ReadyMadeItemProps) {
  return (
    <HeaderMenuMoreButtonItem
      {...props}
      iconName="settings-sharp"
      iconType={IconType.Ionicon}
      title="Settings"
      triggerEventName="SETTINGS"
    />
  );
}

const styles = StyleSheet.create({
  item: { flex: 1, flexDirection: 'row', alignItems: 'center', paddingRight: 15 },
  pressed: { opacity: 0.4 },
  icon: { width: 22, alignItems: 'center' },
  title: { flexShrink: 1, marginLeft: 20, color: Colors.Black, fontSize: 17 },
});
