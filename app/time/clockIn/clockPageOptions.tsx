import { useThunkDispatch } from 'app/foundation/state';
import {
  FontAwesome5ProIconNames,
  HeaderMenuButton,
  HeaderMenuText,
  IconType,
  NavigationOptions,
} from 'app/kit';
import { back, type ScreenContext } from 'app/session/navigation';

/** The header of the time clock's pages. A page that has something to do first takes "Back" for itself. */
export function clockPageOptions(title = 'Time Clock') {
  return (context: ScreenContext) => ({
    ...NavigationOptions(title)(context),
    headerTitle: () => <HeaderMenuText title={title} />,
    headerLeft: () => <ArrowBack />,
  });
}

function ArrowBack() {
  const dispatch = useThunkDispatch();
  return (
    <HeaderMenuButton
      iconName={FontAwesome5ProIconNames.LongArrowLeft}
      iconType={IconType.FontAwesome5Pro}
      onPress={() => dispatch(back())}
      size="sm"
      testProperty="Navigation:Back"
    />
  );
}
