import { appTheme, DozaraIcon, DozaraText, IconColorType, IconStyle } from 'app/kit';
import { type DimensionValue, StyleSheet, View } from 'react-native';
import { getFileTypeIconByType, getMimeTypeFromFileName, VirusScanStatus } from './state';

const NO_DOWNLOAD = 'Attachment cannot be downloaded';

/** In place of a file in which a virus was found. */
export function QuarantineLabel() {
  return <DozaraText>{NO_DOWNLOAD}</DozaraText>;
}

export interface AttachmentNameLabelProps {
  name: string;
  /** The name's own unless given. */
  type?: string;
  virusScanStatus?: VirusScanStatus;
  uploadAttachmentKey?: string;
  isMessageAttachmentsEnabled?: boolean;
  labelTextStyle?: { maxWidth?: DimensionValue };
  /** For a ground on which links are hard to read. */
  linkColor?: string;
  /** Said before the name, where that isn't seen. */
  writer?: string;
}

/** Dimmed until the file has been found free of viruses. */
export function AttachmentNameLabel({
  name,
  type = getMimeTypeFromFileName(name),
  virusScanStatus,
  uploadAttachmentKey,
  isMessageAttachmentsEnabled = false,
  labelTextStyle,
  linkColor = appTheme.colors.letters.primary,
  writer,
}: AttachmentNameLabelProps) {
  const isClean = virusScanStatus === VirusScanStatus.Promoted;
  const text = isMessageAttachmentsEnabled || !uploadAttachmentKey ? name : NO_DOWNLOAD;
  return (
    <View style={styles.label}>
      <DozaraIcon
        fa5Style={IconStyle.Light}
        iconColor={isClean ? IconColorType.PRIMARY : IconColorType.DISABLED}
        iconName={getFileTypeIconByType(type)}
      />
      <DozaraText
        accessibilityLabel={writer && `${writer}: ${text}`}
        style={[
          styles.name,
          isClean ? { color: linkColor } : styles.dimmed,
          { maxWidth: labelTextStyle?.maxWidth },
        ]}
      >
        {text}
      </DozaraText>
    </View>
  );
}

const styles = StyleSheet.create({
  label: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 8 },
  /** Text in the browser is never narrower than its longest word, unless told to break that. */
  name: { flexShrink: 1, minWidth: 0 },
  dimmed: { opacity: 0.6 },
});
