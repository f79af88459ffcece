import { RequestBundleEvent } from 'app/foundation/sharedTypes';
import {
  DozaraActionSheet,
  DozaraIcon,
  IconColorType,
  IconStyle,
  IconType,
  MIN_TOUCH_SIZE,
} from 'app/kit';
import { SvgPendingRejectedIcon } from 'app/schedule';
import { useSheetOpen } from 'app/session/auth';
import type { ReactElement } from 'react';
import { Pressable, StyleSheet } from 'react-native';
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
      <Pressable
        accessibilityLabel="Approver Actions"
        accessibilityRole="button"
        disabled={isDisabled}
        onPress={() => setIsOpen(true)}
        style={({ pressed }) => [styles.dots, (pressed || isDisabled) && styles.faded]}
      >
        <DozaraIcon
          iconColor={IconColorType.PRIMARY}
          iconName="dots-vertical"
          iconSize={8}
          iconType={IconType.MaterialCommunity}
        />
      </Pressable>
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
  dots: {
    width: MIN_TOUCH_SIZE,
    minHeight: MIN_TOUCH_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
  },
  faded: { opacity: 0.4 },
});
