import { RouteKey } from 'app/foundation/navEvents';
import { Children, type ReactNode, useContext } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { IconType } from '../icons/iconTypes';
import { type ModalBodyProps, ModalManager } from '../modals/stack/ModalManager';
import { useSafeInsets } from '../modals/useSafeInsets';
import { LIST_KEYS } from '../tabs/listKeys';
import { appTheme } from '../theme/theme';
import { HeaderMenuButton, type HeaderMenuButtonProps } from './HeaderMenuButton';
import { HeaderMenuMoreButtonItem, OpenMenu } from './HeaderMenuMoreButtonItem';

type HeaderMenuMoreButtonProps = HeaderMenuButtonProps & {
  /** The items of the menu; empty ones get no row. */
  children?: ReactNode;
};

export function HeaderMenuMoreButton({ children, ...props }: HeaderMenuMoreButtonProps) {
  const routeKey = useContext(RouteKey);

  function openMenu() {
    const instance = ModalManager.buildInstance();
    ModalManager.present(instance, {
      BodyComponent: MoreButtonsList,
      bodyProps: { routeKey, children },
      onBackButtonPress: instance.dismiss,
      onBackdropPress: instance.dismiss,
    });
  }

  return (
    <HeaderMenuButton
      accessibilityLabel="More"
      iconName={Platform.OS === 'ios' ? 'dots-horizontal' : 'dots-vertical'}
      iconType={IconType.MaterialCommunity}
      onPress={openMenu}
      testProperty="Header:More"
      {...props}
    />
  );
}

type MoreButtonsListProps = ModalBodyProps & {
  /** The menu is drawn over the whole app, outside the screen whose actions it sends. */
  routeKey: string;
  children: ReactNode;
};

function MoreButtonsList({ modalInstance, routeKey, children }: MoreButtonsListProps) {
  const insets = useSafeInsets();
  return (
    <RouteKey.Provider value={routeKey}>
      <OpenMenu.Provider value={modalInstance}>
        <View {...LIST_KEYS} role="menu" style={[styles.panel, { paddingBottom: insets.bottom }]}>
          {Children.toArray(children).map((child, index) => (
            <View key={index} style={styles.row}>
              {child}
            </View>
          ))}
          <View style={[styles.row, styles.cancelRow]}>
            <HeaderMenuMoreButtonItem
              iconName="close"
              iconType={IconType.Material}
              onPress={modalInstance.dismiss}
              title="Cancel"
            />
          </View>
        </View>
      </OpenMenu.Provider>
    </RouteKey.Provider>
  );
}

const styles = StyleSheet.create({
  panel: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    backgroundColor: appTheme.colors.white,
  },
  row: { height: 50, paddingHorizontal: 15, justifyContent: 'center' },
  cancelRow: { height: 60, borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: '#ddd' },
});
