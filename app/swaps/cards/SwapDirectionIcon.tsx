import { DozaraIcon, IconType } from 'app/kit';

type SwapDirectionIconProps = { isTwoWaySwap: boolean; color: string };

/** Given away, or for another in return. */
export const SwapDirectionIcon = ({ isTwoWaySwap, color }: SwapDirectionIconProps) => (
  <DozaraIcon
    iconName={isTwoWaySwap ? 'exchange' : 'long-arrow-right'}
    iconSize="16px"
    iconType={IconType.FontAwesome5Pro}
    overrideColor={color}
  />
);
