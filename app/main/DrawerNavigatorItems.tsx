import type { DrawerContentComponentProps } from '@react-navigation/drawer';
import { PromiseStateType } from 'app/foundation/sharedTypes';
import { type RootState, useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { Badge, Colors, DozaraIcon, DozaraText, IconType, Pressable } from 'app/kit';
import { getBadgeInfoCount, getNavigationBadges } from 'app/session/badges';
import {
  getFetchMyCompaniesStatus,
  getSelectedCompany,
  hasSeveralCompanies,
} from 'app/session/companies';
import { getRouteNamesToShow, getRouteNamesWithCaret } from 'app/session/navItems';
import { navigate, type RouteName } from 'app/session/navigation';
import { getCurrentUser, getSelectedUserProfile } from 'app/session/users';
import { isEqual } from 'es-toolkit/predicate';
import { memo, type ReactNode } from 'react';
import { Platform, StyleSheet, View } from 'react-native';

/** These open outside the app: the drawer is closed by then. Browsers open windows only within the press. */
const EXTERNAL_LINKS: RouteName[] = Platform.OS === 'web' ? [] : ['FullSite', 'HelpCenter'];
const DRAWER_CLOSES_MS = 500;

export function DrawerNavigatorItems({
  state,
  navigation,
  descriptors,
}: DrawerContentComponentProps) {
  const dispatch = useThunkDispatch();
  const offered = useAppSelector(getRouteNamesToShow);
  const withCaret = useAppSelector(getRouteNamesWithCaret);
  const badges = useAppSelector(getNavigationBadges);
  const canSwitchCompany = useAppSelector(getCanSwitchCompany);
  const labelOverrides = useLabelOverrides();

  function open(name: RouteName) {
    navigation.closeDrawer();
    if (EXTERNAL_LINKS.includes(name)) setTimeout(() => dispatch(navigate(name)), DRAWER_CLOSES_MS);
    else dispatch(navigate(name));
  }

  return state.routes.map(({ key, name }, index) => {
    if (!offered?.includes(name)) return null;
    const { drawerLabel, drawerIcon } = descriptors[key]?.options ?? {};
    const isFocused = index === state.index;
    return (
      <DrawerItem
        badge={getBadgeInfoCount(badges, name)}
        hasCaret={withCaret.includes(name)}
        icon={drawerIcon?.({ focused: isFocused, color: Colors.White, size: ICON_BOX })}
        isDisabled={name === 'NewSelectCompany' && !canSwitchCompany}
        isFocused={isFocused}
        key={key}
        label={labelOverrides[name] ?? (typeof drawerLabel === 'string' ? drawerLabel : name)}
        onPress={() => open(name as RouteName)}
        testId={`Header:HamburgerMenu:${name}`}
      />
    );
  });
}

/** Who is alone in one company has nothing to choose; after a failed load nobody knows. */
function getCanSwitchCompany(state: RootState): boolean {
  return (
    getCurrentUser(state)?.IsDozaraAdmin === true ||
    getFetchMyCompaniesStatus(state) === PromiseStateType.Rejected ||
    hasSeveralCompanies(state)
  );
}

function useLabelOverrides(): Record<string, string> {
  const company = useAppSelector(getSelectedCompany);
  const profile = useAppSelector(getSelectedUserProfile);
  return {
    NewSelectCompany: company?.Abbreviation || company?.Name || 'Select Company',
    ProfileSwitching: profile?.Name || 'Select Profile',
  };
}

/** Browsers know no selected items of a menu, and phones no current ones. */
const IS_OPEN: object =
  Platform.OS === 'web' ? { 'aria-current': 'page' } : { 'aria-selected': true };

interface DrawerItemProps {
  label: string;
  icon: ReactNode;
  badge?: string;
  hasCaret: boolean;
  isFocused: boolean;
  isDisabled: boolean;
  onPress: () => void;
  testId: string;
}

/** On phones the menu stands ready, and hears of every page that opens or closes anywhere in the app. */
const DrawerItem = memo(function DrawerItem({
  label,
  icon,
  badge,
  hasCaret,
  isFocused,
  isDisabled,
  onPress,
  testId,
}: DrawerItemProps) {
  return (
    <Pressable
      accessibilityLabel={badge ? `${label}, ${badge} unread` : label}
      {...(isFocused && IS_OPEN)}
      disabled={isDisabled}
      onPress={onPress}
      role="menuitem"
      style={({ pressed }) => [styles.item, (isFocused || pressed) && styles.focusedItem]}
      testID={testId}
    >
      <View style={[styles.icon, !isFocused && styles.dimmed]}>{icon}</View>
      <DozaraText numberOfLines={2} style={styles.label}>
        {label}
      </DozaraText>
      {badge !== undefined && <Badge text={badge} />}
      {hasCaret && (
        <DozaraIcon
          iconName="chevron-right"
          iconSize="14px"
          iconType={IconType.FontAwesome5}
          overrideColor={Colors.White}
        />
      )}
    </Pressable>
  );
}, looksTheSame);

/** An item keeps its icon and where it leads, though both are made anew each time. */
function looksTheSame(
  { icon: _icon, onPress: _onPress, ...before }: DrawerItemProps,
  { icon: _newIcon, onPress: _newOnPress, ...after }: DrawerItemProps,
): boolean {
  return isEqual(before, after);
}

const ICON_BOX = 26;

const styles = StyleSheet.create({
  item: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 8,
    paddingHorizontal: 16,
  },
  focusedItem: { backgroundColor: Colors.DarkBlue },
  icon: { width: ICON_BOX, alignItems: 'center' },
  dimmed: { opacity: 0.62 },
  label: { flex: 1, color: Colors.White, fontSize: 15, fontWeight: 'bold' },
});
