import type { ReactNode } from 'react';
import { IconType } from './icons/iconTypes';
import { AccessibleTitle } from './text/AccessibleTitle';
import { Colors } from './theme/colors';

type ScreenContext = { navigation: { dispatch: (action: never) => void } };

/** The header and drawer entry of a screen; screens lay their own options over the result. */
export function NavigationOptions(
  drawerLabel?: string,
  _iconName?: string,
  _iconType: IconType = IconType.FontAwesome5,
  accessibleTitle = true,
) {
  return (_context: ScreenContext) => ({
    drawerLabel,
    drawerIcon: (): ReactNode => null,
    headerLeft: (): ReactNode => null,
    headerShadowVisible: false,
    headerStyle: { backgroundColor: Colors.Blue },
    headerTitleStyle: { marginBottom: 5, color: Colors.White },
    ...(accessibleTitle
      ? {
          headerTitle: () => (
            <AccessibleTitle
              testProperty={`Header:${drawerLabel ?? ''}`}
              title={drawerLabel ?? ''}
            />
          ),
        }
      : { title: drawerLabel }),
  });
}
