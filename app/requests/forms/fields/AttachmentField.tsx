import { ComposeFileLabel, FileAttachmentButton } from 'app/attachments';
import { FilePickerMode, FileValidationOptionSets, VirusScanStatus } from 'app/attachments/state';
import { StyleSheet, View } from 'react-native';
import type { CustomFormField, FormAttachment } from '../../state';
import { describeField, FormFieldRow } from './FormFieldRow';

type AttachmentFieldProps = {
  field: CustomFormField;
  /** Told as an upload starts, and as it ends. */
  onFile: (file: FormAttachment) => void;
  onRemove: (id: string) => void;
};

export function AttachmentField({ field, onFile, onRemove }: AttachmentFieldProps) {
  return (
    <FormFieldRow {...describeField(field)}>
      <View style={styles.button}>
        <FileAttachmentButton
          mode={FilePickerMode.Single}
          onSelectedFileStateChange={({ id, filename, isUploading, uploadedAttachmentKey }) =>
            onFile({ id, filename, isUploading, uploadedAttachmentKey })
          }
          renderButton
          validationOptions={FileValidationOptionSets.Default}
        />
      </View>
      {field.attachments?.map(({ id, filename, isUploading }) => (
        <View key={id} style={styles.file}>
          <ComposeFileLabel
            id={id}
            isUploading={isUploading}
            name={filename}
            onPressRemove={() => onRemove(id)}
            // The scan for viruses goes on for a while, and nobody waits for it here.
            virusScanStatus={isUploading ? undefined : VirusScanStatus.Promoted}
          />
        </View>
      ))}
    </FormFieldRow>
  );
}

const styles = StyleSheet.create({
  /** In line with the texts, in spite of the room around a button. */
  button: { marginLeft: -5 },
  file: { alignSelf: 'stretch' },
});
