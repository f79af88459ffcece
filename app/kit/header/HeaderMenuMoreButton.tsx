import { RouteKey } from 'app/foundation/navEvents';
import { Children, type ReactNode, useContext } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { IconType } from '../icons/iconTypes';
import { Sheet } from '../modals/Sheet';
import { type ModalBodyProps, ModalManager } from '../modals/stack/ModalManager';
import { LIST_KEYS } from '../tabs/listKeys';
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
      position: 'bottom',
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
  return (
    <RouteKey.Provider value={routeKey}>
      <OpenMenu.Provider value={modalInstance}>
        <Sheet {...LIST_KEYS} name="More" role="menu">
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
        </Sheet>
      </OpenMenu.Provider>
    </RouteKey.Provider>
  );
}

const styles = StyleSheet.create({
  row: { height: 50, paddingHorizontal: 15, justifyContent: 'center' },
  cancelRow: { height: 60, borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: '#ddd' },
});
