import { RequestStatusType } from 'app/foundation/sharedTypes';
import { DozaraIcon, IconColorType, type IconName, IconStyle } from 'app/kit';
import { SvgPendingRejectedIcon } from 'app/schedule';
import { SvgReturnedIcon } from './SvgReturnedIcon';

const { SUCCESS, WARNING, DANGER, DARK } = IconColorType;
const PENDING = { name: 'exclamation-triangle', color: WARNING } as const;
const DENIED = { name: 'times-circle', color: DANGER } as const;

/** Each has a shape of its own: colours alone don't tell everybody. */
const ICONS: { [Status in RequestStatusType]?: { name: IconName; color: IconColorType } } = {
  [RequestStatusType.Approved]: { name: 'check-circle', color: SUCCESS },
  [RequestStatusType.PendingAdminApproval]: PENDING,
  [RequestStatusType.PendingStaffApproval]: PENDING,
  [RequestStatusType.DeniedByAdmin]: DENIED,
  [RequestStatusType.DeniedByStaff]: DENIED,
  [RequestStatusType.Canceled]: { name: 'minus-hexagon', color: DARK },
};

/** Nothing for a status that this version of the app doesn't know. */
export function StatusIcon({ status }: { status: RequestStatusType }) {
  if (status === RequestStatusType.PendingRejected) return <SvgPendingRejectedIcon />;
  if (status === RequestStatusType.Returned) return <SvgReturnedIcon />;
  const icon = ICONS[status];
  return icon ? (
    <DozaraIcon
      fa5Style={IconStyle.Solid}
      iconColor={icon.color}
      iconName={icon.name}
      iconSize="14px"
    />
  ) : null;
}
