export { AttachmentFileLabel } from './AttachmentFileLabel';
export { AttachmentNameLabel } from './AttachmentNameLabel';
export { ComposeFileLabel } from './ComposeFileLabel';
export { FileAttachmentButton } from './FileAttachmentButton';
