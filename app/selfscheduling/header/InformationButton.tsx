import { useThunkDispatch } from 'app/foundation/state';
import { FontAwesome5ProIconNames, HeaderMenuButton, IconType } from 'app/kit';
import { navigate } from 'app/session/navigation';

/** In the header of a period's pages: what their marks mean. */
export function InformationButton() {
  const dispatch = useThunkDispatch();
  return (
    <HeaderMenuButton
      accessibilityLabel="Information"
      iconName={FontAwesome5ProIconNames.CircleInfo}
      iconType={IconType.FontAwesome5Pro}
      onPress={() => dispatch(navigate('SelfSchedulingInfoPage'))}
      size="22px"
      testProperty="SelfSchedulingPage:Info"
    />
  );
}
