export { AddNoteRow } from './AddNoteRow';
export { useNoteDraft } from './useNoteDraft';
export { saveNote, useNotePrompt } from './useNotePrompt';
export { wasNoteAdded } from './wasNoteAdded';
