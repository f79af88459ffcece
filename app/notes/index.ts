export { AddNoteRow } from './AddNoteRow';
export { type NotePrompt, saveNote, useNotePrompt } from './useNotePrompt';
