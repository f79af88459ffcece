import { CommonNotes } from 'app/kit';
import type { EditTimePunchEvent } from 'app/time/state';
import { useState } from 'react';
import { useIsNewerForm } from './useIsNewerForm';

type NoteField = 'note' | 'clockInNote' | 'clockOutNote';

type NoteRowsProps = {
  punch: EditTimePunchEvent;
  /** Those that this company has, and whether they have to be written. */
  notes: { field: NoteField; label: string; maxLength: number; isRequired: boolean }[];
  onChange: (change: Partial<EditTimePunchEvent>) => void;
};

/** What was typed belongs to the punch at once: nothing is lost by who presses "Submit" while they write. */
export function NoteRows({ punch, notes, onChange }: NoteRowsProps) {
  const [edited, setEdited] = useState<NoteField>();
  const isNewerForm = useIsNewerForm();
  return notes.map(({ field, label, maxLength, isRequired }) => (
    <CommonNotes
      isEditingNotes={edited === field}
      isPlaceHolderText={isNewerForm}
      key={field}
      label={label}
      maxLength={maxLength}
      notes={punch[field] ?? ''}
      onBlurNotes={() => setEdited((current) => (current === field ? undefined : current))}
      onNotesChange={(text) => onChange({ [field]: text })}
      onPressNotes={() => setEdited(field)}
      requestNoteRequiredType={isRequired ? 'Required' : 'Optional'}
    />
  ));
}
