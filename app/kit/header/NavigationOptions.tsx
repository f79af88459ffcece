import { DrawerActions } from '@react-navigation/native';
import { Keyboard, StyleSheet, View } from 'react-native';
import { DozaraIcon } from '../icons/DozaraIcon';
import type { IconName } from '../icons/glyphSource';
import { type IconSize, IconStyle, IconType } from '../icons/iconTypes';
import { SvgCalendarSettingsIcon } from '../icons/SvgCalendarSettingsIcon';
import { Colors } from '../theme/colors';
import { DozaraToast } from '../toasts/DozaraToast';
import { AccessibleTitle } from './AccessibleTitle';
import { HeaderMenuButton } from './HeaderMenuButton';

type ScreenContext = {
  navigation: { dispatch: (action: ReturnType<typeof DrawerActions.openDrawer>) => void };
};

/**
 * The header and the drawer entry of a screen. Screens lay their own options over the result. The
 * height of the header, and the room that a notch takes, are left to the header itself.
 */
export function NavigationOptions(
  drawerLabel?: string,
  iconName?: IconName | 'calendar-settings',
  iconType: IconType = IconType.FontAwesome5,
  accessibleTitle = true,
) {
  return ({ navigation }: ScreenContext) => ({
    drawerLabel,
    drawerIcon: () => renderDrawerIcon(iconType, iconName as IconName),
    headerLeft: () => (
      <HeaderMenuButton
        accessibilityLabel="Menu"
        iconName="menu"
        iconType={IconType.Entypo}
        onPress={function openDrawer() {
          Keyboard.dismiss();
          DozaraToast.closeRead();
          navigation.dispatch(DrawerActions.openDrawer());
        }}
        testProperty="Header:HamburgerMenu"
      />
    ),
    headerShadowVisible: false,
    headerStyle: { ...styles.header },
    headerTitleStyle: { ...styles.headerTitle },
    ...(accessibleTitle ? { headerTitle: () => renderTitle(drawerLabel) } : { title: drawerLabel }),
  });
}

function renderTitle(label = '') {
  return <AccessibleTitle testProperty={`Header:${label}`} title={label} />;
}

function renderDrawerIcon(type: IconType, name?: IconName) {
  if (!name && type !== IconType.FontAwesome5) return null;
  if (type === IconType.SvgCalendarSettings) return <SvgCalendarSettingsIcon />;
  const size = DRAWER_ICON_SIZES[type];
  if (!size) return null;
  return (
    <View style={styles.iconBox}>
      <DozaraIcon
        fa5Style={IconStyle.Solid}
        iconName={name}
        iconSize={size}
        iconType={type}
        overrideColor={Colors.White}
      />
    </View>
  );
}

/** As large as they have to be to look alike: these families leave more or less room around their drawings. */
const DRAWER_ICON_SIZES: { [type in IconType]?: IconSize } = {
  [IconType.FontAwesome5]: '22px',
  [IconType.FontAwesome5Pro]: '22px',
  [IconType.Entypo]: '22px',
  [IconType.Material]: '28px',
  [IconType.MaterialCommunity]: '26px',
};

const styles = StyleSheet.create({
  header: { backgroundColor: Colors.Blue },
  headerTitle: { marginBottom: 5, color: Colors.White },
  iconBox: { width: 22, height: 22, alignItems: 'center', justifyContent: 'center' },
});
