import { useThunkDispatch } from 'app/foundation/state';
import { DismissibleAlert, MIN_TOUCH_SIZE, ProgressBar, TouchButton } from 'app/kit';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import {
  AttachmentNameLabel,
  type AttachmentNameLabelProps,
  QuarantineLabel,
} from './AttachmentNameLabel';
import { hasValidExtension, VirusScanStatus, validFileExtensionsForMessages } from './state';
import { download } from './transfers';

interface AttachmentFileLabelProps extends Omit<AttachmentNameLabelProps, 'type'> {
  uploadAttachmentKey: string;
  companyKey: string;
}

/** A file that was sent with a message or a request: a press brings it to the phone. */
export function AttachmentFileLabel({ companyKey, ...attachment }: AttachmentFileLabelProps) {
  const { name, virusScanStatus, uploadAttachmentKey, isMessageAttachmentsEnabled } = attachment;
  const dispatch = useThunkDispatch();
  // A list may use the row for another file before this one is there.
  const [downloadedKey, setDownloadedKey] = useState<string>();
  const isDownloading = downloadedKey === uploadAttachmentKey;
  if (virusScanStatus === VirusScanStatus.Quarantine) return <QuarantineLabel />;

  const mayDownload = isMessageAttachmentsEnabled && virusScanStatus === VirusScanStatus.Promoted;
  const isBusy = isDownloading || virusScanStatus === VirusScanStatus.Pending;

  async function save() {
    if (!hasValidExtension(name, validFileExtensionsForMessages)) {
      return tell('File type is not supported');
    }
    setDownloadedKey(uploadAttachmentKey);
    try {
      const isSaved = await dispatch(download({ name, companyKey, uploadAttachmentKey }));
      if (isSaved) tell('File Saved');
    } catch {
      tell('Error while downloading file');
    }
    setDownloadedKey((key) => (key === uploadAttachmentKey ? undefined : key));
  }

  return (
    <TouchButton
      aria-busy={isBusy}
      enabled={mayDownload && !isDownloading}
      onPress={save}
      style={styles.row}
    >
      <AttachmentNameLabel {...attachment} />
      {isBusy && <ProgressBar />}
    </TouchButton>
  );
}

const tell = (text: string) => void DismissibleAlert.alert(null, text, { showCancel: false });

const styles = StyleSheet.create({
  row: { minHeight: MIN_TOUCH_SIZE, flexDirection: 'row', alignItems: 'center', gap: 12 },
});
