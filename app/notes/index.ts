export { AddNoteRow } from './AddNoteRow';
export { formatNote } from './formatNote';
export { useNoteDraft } from './useNoteDraft';
export { saveNote, useNotePrompt } from './useNotePrompt';
export { wasNoteAdded, wasNoteWritten } from './wasNoteAdded';
