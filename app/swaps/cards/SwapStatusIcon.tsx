import { SwapDisplayStatusType } from 'app/foundation/sharedTypes';
import { DozaraIcon, IconColorType, IconType, SvgPendingIcon } from 'app/kit';

const { Approved, StaffRejected, AdminRejected } = SwapDisplayStatusType;

/** What became of a swap that was sent. */
export function SwapStatusIcon({
  swapDisplayStatus,
}: {
  swapDisplayStatus: SwapDisplayStatusType;
}) {
  switch (swapDisplayStatus) {
    case Approved:
      return <DozaraIcon {...ICON} iconColor={IconColorType.SUCCESS} iconName="check-circle" />;
    case StaffRejected:
    case AdminRejected:
      return <DozaraIcon {...ICON} iconColor={IconColorType.DANGER} iconName="times-circle" />;
    default:
      return <SvgPendingIcon height={16} width={16} />;
  }
}

const ICON = { iconSize: '16px', iconType: IconType.FontAwesome5 } as const;
