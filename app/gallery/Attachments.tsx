import { AttachmentFileLabel, ComposeFileLabel, FileAttachmentButton } from 'app/attachments';
import {
  type FileAttachment,
  FilePickerMode,
  FileValidationOptionSets,
  isAttached,
  VirusScanStatus,
} from 'app/attachments/state';
import { useAppSelector } from 'app/foundation/state';
import { DozaraText } from 'app/kit';
import { getSelectedCompany } from 'app/session/companies';
import { useState } from 'react';
import { GalleryItem, GallerySection } from './GallerySection';

const { Pending, Promoted, Quarantine } = VirusScanStatus;
const STORED = { companyKey: '', isMessageAttachmentsEnabled: true, uploadAttachmentKey: 'none' };

export function Attachments() {
  return (
    <GallerySection title="Attachments">
      <GalleryItem name="ComposeFileLabel: uploading, attached, in quarantine">
        <ComposeFileLabel isUploading name="Rota March.xlsx" />
        <ComposeFileLabel isUploading={false} name="Certificate.pdf" onPressRemove={() => {}} />
        <ComposeFileLabel isUploading={false} name="" virusScanStatus={Quarantine} />
      </GalleryItem>
      <GalleryItem name="AttachmentFileLabel: being scanned, free of viruses, switched off">
        <AttachmentFileLabel {...STORED} name="Rota.xlsx" virusScanStatus={Pending} />
        <AttachmentFileLabel {...STORED} name="Theatre 3.jpg" virusScanStatus={Promoted} />
        <AttachmentFileLabel
          {...STORED}
          isMessageAttachmentsEnabled={false}
          name="Certificate.pdf"
          virusScanStatus={Promoted}
        />
      </GalleryItem>
      <GalleryItem name="FileAttachmentButton, with what was attached">
        <AttachAndFetch />
      </GalleryItem>
    </GallerySection>
  );
}

/** Sends real files to the service and brings them back. */
function AttachAndFetch() {
  const company = useAppSelector(getSelectedCompany);
  const [file, setFile] = useState<FileAttachment>();
  if (!company) return <DozaraText>Log in to the app first: files go to your company.</DozaraText>;

  const button = {
    mode: FilePickerMode.Single,
    onSelectedFileStateChange: (next: FileAttachment) =>
      setFile(isAttached(next) ? next : undefined),
    validationOptions: FileValidationOptionSets.Default,
  };
  return (
    <>
      <FileAttachmentButton {...button} disabled={Boolean(file)} />
      <FileAttachmentButton {...button} renderButton />
      {file && (
        <ComposeFileLabel
          isUploading={file.isUploading}
          name={file.name}
          onPressRemove={() => setFile(undefined)}
          type={file.filetype}
        />
      )}
      {file?.uploadedAttachmentKey && (
        <AttachmentFileLabel
          companyKey={company.CompanyKey}
          isMessageAttachmentsEnabled
          name={file.name}
          uploadAttachmentKey={file.uploadedAttachmentKey}
          virusScanStatus={Promoted}
        />
      )}
    </>
  );
}
