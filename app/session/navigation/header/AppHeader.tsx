import {
  getDefaultHeaderHeight,
  type HeaderOptions,
  HeaderShownContext,
  HeaderTitle,
} from '@react-navigation/elements';
import { RouteKey } from 'app/foundation/navEvents';
import { useAppSelector } from 'app/foundation/state';
import { Bar, Colors, IS_TITLE_CENTERED, LineBelowTitle, useSafeInsets } from 'app/kit';
import { getCompanyInQuestion } from 'app/session/companies';
import type { NavState } from 'app/session/place';
import { memo, type ReactNode, useContext } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

interface AppHeaderProps {
  options: Pick<
    HeaderOptions,
    'headerLeft' | 'headerRight' | 'headerTitle' | 'headerTitleStyle'
  > & {
    title?: string;
    /** "Back" is no more than an arrow. */
    isTitleWide?: boolean;
  };
  route: { key: string };
}

/**
 * The one header of the app. Its buttons talk to the screen that it stands above.
 *
 * The library's own has twice as many elements, most of them animated, and is drawn again when its title has
 * been measured, and whenever its page is hidden.
 */
export function AppHeader({ options, route }: AppHeaderProps) {
  const { headerTitle, headerTitleStyle, title = '' } = options;
  const insets = useSafeInsets();
  const statusBar = useContext(HeaderShownContext) ? 0 : insets.top;
  const window = useWindowDimensions();
  const leftButton = options.headerLeft?.({ tintColor: Colors.White });
  const rightButton = options.headerRight?.({ tintColor: Colors.White, canGoBack: false });
  const text = { children: title, tintColor: Colors.White, style: headerTitleStyle };
  const isWide = options.isTitleWide && !rightButton;
  const sides = Math.max(insets.left, insets.right);
  const height = getDefaultHeaderHeight(window, false, statusBar);
  const company = useAppSelector(getCompanyInQuestion);
  const room = (leftButton ? 52 : 16) + (rightButton ? 52 : 16) + sides;

  return (
    <RouteKey.Provider value={route.key}>
      <Bar
        style={[
          styles.header,
          IS_TITLE_CENTERED && window.width >= WIDE && styles.wide,
          { height, paddingTop: statusBar },
        ]}
      >
        <View style={[styles.buttons, halfStyle(leftButton, isWide), { marginStart: insets.left }]}>
          {leftButton}
        </View>
        <View
          style={[
            styles.title,
            IS_TITLE_CENTERED && styles.centered,
            !IS_TITLE_CENTERED && (leftButton ? styles.besideButton : styles.alone),
            { maxWidth: window.width - room },
          ]}
        >
          <LineBelowTitle.Provider value={height - statusBar < TWO_LINES ? undefined : company}>
            {typeof headerTitle === 'function' ? headerTitle(text) : <HeaderTitle {...text} />}
          </LineBelowTitle.Provider>
        </View>
        <View
          style={[
            styles.buttons,
            styles.atEnd,
            halfStyle(rightButton, isWide),
            { marginEnd: insets.right },
          ]}
        >
          {rightButton}
        </View>
      </Bar>
    </RouteKey.Provider>
  );
}

interface StackHeaderProps extends AppHeaderProps {
  navigation: { getState: () => NavState };
}

/** For a stack, which asks for the headers of all its pages whenever any of them opens or closes. */
export function drawStackHeader({ navigation, ...header }: StackHeaderProps) {
  const { index, routes } = navigation.getState();
  return <StackHeader {...header} isOnTop={routes[index]?.key === header.route.key} />;
}

/** That of a page which is being covered, or is so already, waits until the page is on top again. */
const StackHeader = memo(
  ({ isOnTop: _, ...header }: AppHeaderProps & { isOnTop: boolean }) => <AppHeader {...header} />,
  (_before, after) => !after.isOnTop,
);

/** As wide as each other, they keep a title in the middle. An empty one gives way before the title is cut. */
const halfStyle = (button: ReactNode, isTitleWide = false) =>
  IS_TITLE_CENTERED && [styles.half, isTitleWide && styles.shortHalf, !button && styles.emptyHalf];

/** In points: an iPhone on its side has less. */
const TWO_LINES = 40;

/** In points: large iPhones and iPads, whose headers begin further inside. */
const WIDE = 414;

const styles = StyleSheet.create({
  header: { flexDirection: 'row', backgroundColor: Colors.Blue },
  wide: { paddingHorizontal: 5 },
  buttons: { flexShrink: 0, flexDirection: 'row', alignItems: 'center' },
  atEnd: { flexGrow: 1, justifyContent: 'flex-end' },
  /** Room for "Back", or for two icons. */
  half: { flexGrow: 1, flexBasis: 80 },
  shortHalf: { flexBasis: 48 },
  emptyHalf: { flexShrink: 1000 },
  title: { flexShrink: 1, justifyContent: 'center' },
  besideButton: { marginStart: 4 },
  alone: { marginHorizontal: 16 },
  centered: { marginHorizontal: 12 },
});
