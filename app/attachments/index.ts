export { AttachmentFileLabel } from './AttachmentFileLabel';
export { AttachmentNameLabel, QuarantineLabel } from './AttachmentNameLabel';
export { ComposeFileLabel } from './ComposeFileLabel';
export { FileAttachmentButton } from './FileAttachmentButton';
export * from './state';
