import { RequestBundleEvent } from 'app/foundation/sharedTypes';
import {
  DozaraActionSheet,
  DozaraIcon,
  IconButton,
  IconColorType,
  IconStyle,
  IconType,
} from 'app/kit';
import { SvgPendingRejectedIcon } from 'app/schedule';
import { useSheetOpen } from 'app/session/auth';
import type { ReactElement } from 'react';
import { StyleSheet } from 'react-native';
import { SvgReturnedIcon } from '../../status/SvgReturnedIcon';
import type { OfferedAct } from './bundleActs';
import { SvgApproveAndNotifyIcon } from './SvgApproveAndNotifyIcon';

type RequestApproverActionSheetProps = {
  options: readonly OfferedAct[];
  isDisabled: boolean;
  onPress: (option: OfferedAct) => void;
};

/** What approvers do more rarely, behind three dots. */
export function RequestApproverActionSheet({
  options,
  isDisabled,
  onPress,
}: RequestApproverActionSheetProps) {
  const [isOpen, setIsOpen] = useSheetOpen();
  return (
    <>
      <IconButton
        disabled={isDisabled}
        name="Approver Actions"
        onPress={() => setIsOpen(true)}
        style={isDisabled && styles.faded}
      >
        <DozaraIcon
          iconColor={IconColorType.PRIMARY}
          iconName="dots-vertical"
          iconSize={8}
          iconType={IconType.MaterialCommunity}
        />
      </IconButton>
      <DozaraActionSheet
        isOpen={isOpen}
        onClose={() => setIsOpen(false)}
        onPressItem={({ option }) => onPress(option)}
        options={options.map((option) => ({
          option,
          label: option.act.title,
          icon: ICONS[option.act.event],
        }))}
        title="Approver Actions"
      />
    </>
  );
}

const SIZE = { width: 24, height: 24 };

const ICONS: { [Event in RequestBundleEvent]?: ReactElement } = {
  [RequestBundleEvent.PendingRejectionUndone]: (
    <DozaraIcon
      fa5Style={IconStyle.Solid}
      iconColor={IconColorType.WARNING}
      iconName="exclamation-triangle"
      iconSize="sm"
    />
  ),
  [RequestBundleEvent.PendingRejected]: <SvgPendingRejectedIcon {...SIZE} />,
  [RequestBundleEvent.ReturnedToSubmitter]: <SvgReturnedIcon {...SIZE} />,
  [RequestBundleEvent.ApprovedByAdmin]: <SvgApproveAndNotifyIcon {...SIZE} color="#5CB874" />,
};

const styles = StyleSheet.create({
  faded: { opacity: 0.4 },
});
