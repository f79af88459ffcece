import { DrawerActions } from '@react-navigation/native';
import { Keyboard, StyleSheet, View } from 'react-native';
import { DozaraIcon } from '../icons/DozaraIcon';
import type { IconName } from '../icons/glyphSource';
import { IconStyle, IconType } from '../icons/iconTypes';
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
  if (type === IconType.FontAwesome5) return renderBoxedIcon(type, name);
  if (!name) return null;
  switch (type) {
    case IconType.Entypo:
      return renderBoxedIcon(type, name);
    case IconType.FontAwesome5Pro:
      return <DozaraIcon fa5Style={IconStyle.Solid} iconName={name} iconType={type} />;
    case IconType.Material:
      return <DozaraIcon iconName={name} iconType={type} />;
    case IconType.MaterialCommunity:
      return <DozaraIcon iconName={name} iconSize="sm" iconType={type} />;
    case IconType.SvgCalendarSettings:
      return <SvgCalendarSettingsIcon />;
    default:
      return null;
  }
}

function renderBoxedIcon(type: IconType, name?: IconName) {
  return (
    <View style={styles.iconBox}>
      <DozaraIcon iconName={name} iconSize="22px" iconType={type} overrideColor={Colors.White} />
    </View>
  );
}

const styles = StyleSheet.create({
  header: { backgroundColor: Colors.Blue },
  headerTitle: { marginBottom: 5, color: Colors.White },
  iconBox: { width: 22, height: 22, alignItems: 'center', justifyContent: 'center' },
});
