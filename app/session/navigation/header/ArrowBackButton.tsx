import { useThunkDispatch } from 'app/foundation/state';
import { FontAwesome5ProIconNames, HeaderMenuButton, IconType } from 'app/kit';
import { back } from 'app/session/place';
import type { ComponentProps } from 'react';

type ArrowBackButtonProps = Pick<ComponentProps<typeof HeaderMenuButton>, 'size' | 'testProperty'>;

/** `BackButton` with a long arrow and no word. */
export function ArrowBackButton({
  size = '22px',
  testProperty = 'Navigation:Back',
}: ArrowBackButtonProps) {
  const dispatch = useThunkDispatch();
  return (
    <HeaderMenuButton
      accessibilityLabel="Back"
      iconName={FontAwesome5ProIconNames.LongArrowLeft}
      iconType={IconType.FontAwesome5Pro}
      onPress={() => dispatch(back())}
      size={size}
      testProperty={testProperty}
    />
  );
}
