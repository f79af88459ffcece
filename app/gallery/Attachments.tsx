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
import { configureStore } from 'app/root/store';
import { isUserAuthenticated } from 'app/session/auth';
import { getSelectedCompany, selectMyCompany } from 'app/session/companies';
import { fetchMyCompanies } from 'app/session/context';
import { useEffect, useState } from 'react';
import { Provider } from 'react-redux';
import { GalleryItem, GallerySection } from './GallerySection';

const { Pending, Promoted, Quarantine } = VirusScanStatus;
const STORED = { companyKey: '', isMessageAttachmentsEnabled: true, uploadAttachmentKey: 'none' };

export function Attachments() {
  const [{ store, persistor }] = useState(configureStore);

  useEffect(
    function enterFirstCompany() {
      persistor.restored.then(async () => {
        if (!isUserAuthenticated(store.getState())) return;
        const { value } = await store.dispatch(fetchMyCompanies());
        if (value?.[0]) store.dispatch(selectMyCompany(value[0]));
      });
    },
    [store, persistor],
  );

  return (
    <Provider store={store}>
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
    </Provider>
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
