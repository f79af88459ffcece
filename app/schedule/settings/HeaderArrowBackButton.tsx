/*
 * Draws a small arrow for the header that dispatches back() when pressed, so leaving goes through
 * the store's navigation like other moves.
 */
import { useThunkDispatch } from 'app/foundation/state';
import { FontAwesome5ProIconNames, HeaderMenuButton, IconType } from 'app/kit';
import { back } from 'app/session/navigation';

export function HeaderArrowBackButton() {
  const dispatch = useThunkDispatch();
  return (
    <HeaderMenuButton
      iconName={FontAwesome5ProIconNames.ArrowLeft}
      iconType={IconType.FontAwesome5Pro}
      onPress={() => dispatch(back())}
      size="sm"
      testProperty="Navigation:Back"
    />
  );
}
