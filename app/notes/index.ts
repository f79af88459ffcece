export { AddNoteRow } from './AddNoteRow';
export { useNoteDraft } from './useNoteDraft';
export { type NotePrompt, saveNote, useNotePrompt } from './useNotePrompt';
export { wasNoteAdded } from './wasNoteAdded';
