import {
  type ActionSheetOption,
  CheckBox,
  ColorScheme,
  DialogInput,
  DozaraActionSheet,
  DozaraButton,
  DozaraCheckBox,
  DozaraDialogPrompt,
  DozaraSwitch,
  EntryRow,
  ObjectDetailCheckboxRow,
  SettingsRow,
  SwitchSize,
  TextSearch,
} from 'app/kit';
import { useState } from 'react';
import { GalleryItem, GallerySection } from './GallerySection';

export function FormControls() {
  const [isOn, setIsOn] = useState(true);
  const toggle = () => setIsOn(!isOn);
  return (
    <GallerySection title="Form controls">
      <GalleryItem inRow name="DozaraCheckBox: usual, muted, disabled">
        <DozaraCheckBox isChecked={isOn} label="Nights" onPress={setIsOn} />
        <DozaraCheckBox
          colorScheme={ColorScheme.Muted}
          isChecked={isOn}
          label="Nights, muted"
          onPress={setIsOn}
        />
        <DozaraCheckBox isChecked isDisabled label="Always on" onPress={setIsOn} />
        <DozaraCheckBox isChecked={false} isDisabled label="Always off" onPress={setIsOn} />
      </GalleryItem>
      <GalleryItem inRow name="CheckBox: usual, disabled">
        <CheckBox checked={isOn} label="Weekends" onPress={setIsOn} />
        <CheckBox checked disabled label="Locked on" onPress={setIsOn} />
        <CheckBox checked={false} disabled label="Locked off" onPress={setIsOn} />
      </GalleryItem>
      <GalleryItem name="ObjectDetailCheckboxRow">
        <ObjectDetailCheckboxRow label="Strike" onClickEvent={toggle} value={isOn} />
        <ObjectDetailCheckboxRow
          disabled
          label="I took the whole of my unpaid meal break, and nobody called me back to the ward"
          onClickEvent={toggle}
          value
        />
      </GalleryItem>
      <GalleryItem inRow name="DozaraSwitch: small, medium, large, disabled">
        {Object.entries(SwitchSize).map(([name, size]) => (
          <DozaraSwitch isChecked={isOn} key={size} label={name} onToggle={toggle} size={size} />
        ))}
        <DozaraSwitch isChecked isDisabled label="Fixed on" onToggle={toggle} />
        <DozaraSwitch isChecked={false} isDisabled label="Fixed off" onToggle={toggle} />
      </GalleryItem>
      <GalleryItem name="EntryRow: empty, to be read only">
        <EntryRow label="From" onChangeText={() => {}} placeholder="Optional" />
        <EntryRow label="Recipient Number" value="555-0163" />
      </GalleryItem>
      <GalleryItem name="SettingsRow: to a page, to a sheet, disabled, with a switch">
        <SettingsRow iconName="id-card" onPress={toggle} opens="page" title="Contact" />
        <SettingsRow
          iconName="calendar-alt"
          onPress={toggle}
          opens="sheet"
          title="Layout"
          value="Calendar"
        />
        <SettingsRow
          iconName="calendar-alt"
          isDisabled
          onPress={toggle}
          opens="sheet"
          title="Display by"
          value="Default"
        />
        <SettingsRow iconName="fingerprint" subtitle="Face or finger" title="Unlock">
          <DozaraSwitch isChecked={isOn} label="Unlock" onToggle={toggle} />
        </SettingsRow>
      </GalleryItem>
      <GalleryItem name="DialogInput: text, password">
        <DialogInput placeholder="Room" />
        <DialogInput marginTop={10} placeholder="Password" type="password" />
      </GalleryItem>
      <GalleryItem inRow name="DozaraDialogPrompt, DozaraActionSheet">
        <PromptExample />
        <SheetExample />
      </GalleryItem>
      <GalleryItem name="TextSearch">
        <SearchExample />
      </GalleryItem>
    </GallerySection>
  );
}

function PromptExample() {
  const [isOpen, setIsOpen] = useState(false);
  const [name, setName] = useState('');
  const close = () => setIsOpen(false);
  return (
    <>
      <DozaraButton variant="outline" onPress={() => setIsOpen(true)} title="Ask for a name" />
      <DozaraDialogPrompt
        bodyMessage="Others see the list under this name."
        header="Save Filters"
        isSubmitDisabled={name !== ''}
        isVisible={isOpen}
        onPressCancel={close}
        onPressSubmit={close}
        submitLabel="Save"
      >
        <DialogInput autoFocus={isOpen} onChangeText={setName} placeholder="Name" value={name} />
      </DozaraDialogPrompt>
    </>
  );
}

const SORTED_BY: ActionSheetOption[] = [
  { label: 'Date', helperText: '(newest first)' },
  { label: 'Name' },
  { label: 'Status' },
];

function SheetExample() {
  const [isOpen, setIsOpen] = useState(false);
  const [choice, setChoice] = useState('Date');
  return (
    <>
      <DozaraButton
        variant="outline"
        onPress={() => setIsOpen(true)}
        title={`Sorted by ${choice}`}
      />
      <DozaraActionSheet
        isOpen={isOpen}
        onClose={() => setIsOpen(false)}
        onPressItem={({ label }) => setChoice(label)}
        options={SORTED_BY.map((option) => ({ ...option, isSelected: option.label === choice }))}
        showBackground
        title="Sort by"
      />
    </>
  );
}

function SearchExample() {
  const [searches, setSearches] = useState(0);
  const startAgain = () => setSearches(searches + 1);
  return (
    <TextSearch
      clearSearchText={startAgain}
      key={searches}
      onSearchTextChange={() => {}}
      toggleShowSearch={startAgain}
    />
  );
}
