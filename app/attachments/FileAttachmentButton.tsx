import { nanoid } from '@reduxjs/toolkit';
import { Log } from 'app/foundation/log';
import { useAppSelector } from 'app/foundation/state';
import { useOneAtATime } from 'app/foundation/useOneAtATime';
import {
  DozaraIcon,
  FontAwesomeIconNames,
  hitSlop,
  IconButton,
  IconColorType,
  IconStyle,
  StandardActionButton,
} from 'app/kit';
import type { PickedFile } from 'app/platform/files/filePicker';
import { getSelectedCompanyKey } from 'app/session/companies';
import type { StyleProp, ViewStyle } from 'react-native';
import { alertUnableToUpload, chooseFile, discard, UPLOAD_FAILED } from './chooseFile';
import { type FileAttachment, FilePickerMode, type FileValidationOptions } from './state';
import { isTakenBack } from './takenBack';
import { upload } from './transfers';

interface FileAttachmentButtonProps {
  mode: FilePickerMode;
  /** Without it any size and name will do. */
  validationOptions?: FileValidationOptions;
  /** Told as the upload starts, and as it ends: `isAttached` says whether the file is there. */
  onSelectedFileStateChange?: (file: FileAttachment) => void;
  /** For a mode with several files, which doesn't exist yet: never called. */
  onSelectedFilesStateChange?: (files: FileAttachment[]) => void;
  /** An action button with a title in place of the icon. */
  renderButton?: boolean;
  label?: string;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  color?: IconColorType;
}

/** Has a file chosen and sends it at once; only shown within a company. */
export function FileAttachmentButton({
  mode,
  validationOptions,
  onSelectedFileStateChange,
  onSelectedFilesStateChange,
  renderButton = false,
  label = 'Attach Documents',
  disabled = false,
  style,
  color = disabled ? IconColorType.DISABLED : IconColorType.PRIMARY,
}: FileAttachmentButtonProps) {
  // As it is when the picker opens: a notification may lead into another company before a file is chosen.
  const companyKey = useAppSelector(getSelectedCompanyKey) ?? '';
  const { run } = useOneAtATime();

  async function attach() {
    if (mode !== FilePickerMode.Single) throw new Error('Unsupported FileAttachmentButton mode');
    // The phone fails a second picker.
    const file = await run(() => chooseFile(validationOptions));
    if (file) await send(file);
  }

  async function send(file: PickedFile) {
    const attachment = describe(file);
    report(attachment);
    let uploadedAttachmentKey: string | undefined;
    try {
      uploadedAttachmentKey = await upload(file, companyKey);
    } catch {
      if (!isTakenBack(attachment.id)) alertUnableToUpload(UPLOAD_FAILED);
    }
    await discard(file);
    report({ ...attachment, isUploading: false, uploadedAttachmentKey });
  }

  function report(attachment: FileAttachment) {
    onSelectedFileStateChange?.(attachment);
    if (onSelectedFilesStateChange) {
      Log.debug('onSelectedFilesStateChange is not supported with FilePickerMode.Single');
    }
  }

  if (renderButton) {
    return (
      <StandardActionButton
        disabled={disabled}
        isCentered
        leftIconName={FontAwesomeIconNames.Attachment}
        onPress={attach}
        testProperty="FileAttachmentButton:AttachmentButton"
        title={label}
        variant="formControl"
      />
    );
  }
  return (
    <IconButton disabled={disabled} hitSlop={hitSlop} name={label} onPress={attach} style={style}>
      <DozaraIcon
        fa5Style={IconStyle.Light}
        iconColor={color}
        iconName={FontAwesomeIconNames.Attachment}
      />
    </IconButton>
  );
}

const describe = ({ uri, name, type, size = 0 }: PickedFile): FileAttachment => ({
  id: nanoid(),
  name,
  filename: name,
  filepath: uri,
  filetype: type,
  filesize: size,
  isUploading: true,
});
