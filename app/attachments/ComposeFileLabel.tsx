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
import { takeBack } from './takenBack';

interface ComposeFileLabelProps extends AttachmentNameLabelProps {
  /** Of the upload. */
  id?: string;
  isUploading: boolean;
  onPressRemove?: () => void;
}

/** The file that goes with what is being written. */
export function ComposeFileLabel({
  id,
  isUploading,
  onPressRemove,
  ...attachment
}: ComposeFileLabelProps) {
  const { name, virusScanStatus } = attachment;
  if (virusScanStatus === VirusScanStatus.Quarantine) return <QuarantineLabel />;

  function remove() {
    if (id && isUploading) takeBack(id);
    onPressRemove?.();
  }

  return (
    <View style={styles.row}>
      <AttachmentNameLabel {...attachment} />
      {(isUploading || virusScanStatus === VirusScanStatus.Pending) && (
        <ProgressBar style={styles.progress} />
      )}
      {onPressRemove && (
        <TouchButton accessibilityLabel={`Remove ${name}`} onPress={remove} style={styles.remove}>
          <DozaraIcon
            fa5Style={IconStyle.Light}
            iconColor={IconColorType.DANGER}
            iconName={FontAwesomeIconNames.Delete}
          />
        </TouchButton>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: MIN_TOUCH_SIZE,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
  },
  progress: { marginLeft: 'auto' },
  remove: {
    minWidth: MIN_TOUCH_SIZE,
    minHeight: MIN_TOUCH_SIZE,
    alignItems: 'flex-end',
    justifyContent: 'center',
  },
});
