import { type RequestStatusType, RequestType } from 'app/foundation/sharedTypes';
import { DozaraIcon, IconColorType, IconType } from 'app/kit';
import { isPending } from '../../state';
import { StatusIcon } from '../../status/StatusIcon';
import { SvgReturnedIcon } from '../../status/SvgReturnedIcon';

type RequestStatusIconProps = {
  requestStatus: RequestStatusType;
  requestType: RequestType;
  isReturnedToSubmitter?: boolean;
};

/** What became of a request, in a list. */
export function RequestStatusIcon({
  requestStatus,
  requestType,
  isReturnedToSubmitter,
}: RequestStatusIconProps) {
  if (!isPending(requestStatus)) return <StatusIcon status={requestStatus} />;
  if (requestType === RequestType.Waitlist) {
    return (
      <DozaraIcon
        iconColor={IconColorType.BLACK}
        iconName="hourglass-half"
        iconSize="14px"
        iconType={IconType.FontAwesome5}
      />
    );
  }
  if (isReturnedToSubmitter) return <SvgReturnedIcon height={16} width={16} />;
  return <StatusIcon status={requestStatus} />;
}
