import { CommonNotes, type CommonNotesProps } from 'app/kit/forms/CommonNotes';
import { KeyboardToolbar } from 'app/kit/forms/KeyboardToolbar';
import { ACCESSORY_KEYBOARD_ITEM_CLICK_EVENT } from 'app/kit/theme/uiConstants';
import { EventEmitter } from 'eventemitter3';
import { useId, useRef, useState } from 'react';
import { GalleryItem, GallerySection } from './GallerySection';

const ROWS: Partial<CommonNotesProps>[] = [
  { label: 'Request Notes', placeHolderText: 'Optional', rowLabelSubText: 'Only seen by approver' },
  { label: 'Assignment Notes', requestNoteRequiredType: 'Required', isPlaceHolderText: true },
  { label: 'Handover', requestNoteRequiredType: 'Optional', blurOnSubmit: false, maxLength: 1000 },
];

export function Notes() {
  const inputRefs: NonNullable<CommonNotesProps['refs']> = useRef([]);
  const [emitter] = useState(() => new EventEmitter());
  const inputViewID = useId();
  const [edited, setEdited] = useState(-1);
  const [texts, setTexts] = useState(['', 'I can swap back in May.', '']);
  return (
    <GallerySection title="Notes">
      <GalleryItem name="CommonNotes: optional, required, several lines">
        {ROWS.map((row, position) => (
          <CommonNotes
            emitter={emitter}
            inputAccessoryViewID={inputViewID}
            isEditingNotes={edited === position}
            itemNumber={position}
            key={row.label}
            label=""
            maxLength={200}
            notes={texts[position]}
            onBlurNotes={() => setEdited(-1)}
            onNotesChange={(text) => setTexts(texts.with(position, text))}
            onPressNotes={() => setEdited(position)}
            refs={inputRefs}
            {...row}
          />
        ))}
        <KeyboardToolbar
          emitter={emitter}
          emitterEvent={ACCESSORY_KEYBOARD_ITEM_CLICK_EVENT}
          inputRefs={inputRefs}
          inputViewID={inputViewID}
        />
      </GalleryItem>
    </GallerySection>
  );
}
