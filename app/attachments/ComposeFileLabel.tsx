import {
  DozaraIcon,
  FontAwesomeIconNames,
  IconColorType,
  IconStyle,
  MIN_TOUCH_SIZE,
  ProgressBar,
  TouchButton,
} from 'app/kit';
import { StyleSheet, View } from 'react-native';
import {
  AttachmentNameLabel,
  type AttachmentNameLabelProps,
  QuarantineLabel,
} from './AttachmentNameLabel';
import { VirusScanStatus } from './state';

interface ComposeFileLabelProps extends AttachmentNameLabelProps {
  isUploading: boolean;
  onPressRemove?: () => void;
}

/** The file that goes with what is being written. */
export function ComposeFileLabel({
  isUploading,
  onPressRemove,
  ...attachment
}: ComposeFileLabelProps) {
  const { name, virusScanStatus } = attachment;
  if (virusScanStatus === VirusScanStatus.Quarantine) return <QuarantineLabel />;
  return (
    <View style={styles.row}>
      <AttachmentNameLabel {...attachment} />
      {renderState()}
    </View>
  );

  function renderState() {
    if (isUploading || virusScanStatus === VirusScanStatus.Pending) return <ProgressBar />;
    if (!onPressRemove) return null;
    return (
      <TouchButton
        accessibilityLabel={`Remove ${name}`}
        onPress={onPressRemove}
        style={styles.remove}
      >
        <DozaraIcon
          fa5Style={IconStyle.Light}
          iconColor={IconColorType.DANGER}
          iconName={FontAwesomeIconNames.Delete}
        />
      </TouchButton>
    );
  }
}

const styles = StyleSheet.create({
  row: {
    minHeight: MIN_TOUCH_SIZE,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
  },
  remove: {
    minWidth: MIN_TOUCH_SIZE,
    minHeight: MIN_TOUCH_SIZE,
    alignItems: 'flex-end',
    justifyContent: 'center',
  },
});
