import type { ListRenderItemInfo } from '@shopify/flash-list';
import { KeptSearchedList } from 'app/answers';
import { AboveKeyboard, Colors, NothingHere, SectionTitle } from 'app/kit';
import { type ReactNode, useDeferredValue, useMemo, useState } from 'react';
import { StyleSheet } from 'react-native';
import { idOfRecipient, type MessageRecipient } from '../state';
import { ContactRow } from './ContactRow';
import { findContacts, idsOf, withToggled } from './selection';

interface Search {
  text: string;
  onChangeText: (text: string) => void;
}

interface MultiSelectProps {
  /** The rows. Others may be selected as well, and stay so. */
  contacts: readonly MessageRecipient[];
  selected: readonly MessageRecipient[];
  onSelectionChange: (selected: readonly MessageRecipient[]) => void;
  renderInput: (search: Search) => ReactNode;
  renderStatusBar: (found: readonly MessageRecipient[]) => ReactNode;
  title?: string;
  /** Tells that some can't be shown. */
  gap?: ReactNode;
  isColored: boolean;
}

/** People, groups and tags to choose from, with a search that begins anew after each choice. */
export function MultiSelect({
  contacts,
  selected,
  onSelectionChange,
  renderInput,
  renderStatusBar,
  title,
  gap,
  isColored,
}: MultiSelectProps) {
  const [text, setText] = useState('');
  // Letters stand there at once, and thousands of rows follow.
  const wanted = useDeferredValue(text);
  const found = useMemo(() => findContacts(contacts, wanted), [contacts, wanted]);

  const list = useMemo(() => {
    const selectedIds = idsOf(selected);
    const renderContact = ({ item }: ListRenderItemInfo<MessageRecipient>) => (
      <ContactRow
        contact={item}
        isColored={isColored}
        isSelected={selectedIds.has(idOfRecipient(item))}
        onPress={() => {
          setText('');
          onSelectionChange(withToggled(selected, item));
        }}
      />
    );
    return (
      <KeptSearchedList
        contentContainerStyle={styles.list}
        data={found}
        extraData={selectedIds}
        keyExtractor={idOfRecipient}
        renderItem={renderContact}
        searchedFor={wanted}
      />
    );
  }, [found, wanted, selected, onSelectionChange, isColored]);

  return (
    <AboveKeyboard style={styles.page}>
      {renderInput({ text, onChangeText: setText })}
      {renderStatusBar(found)}
      {title && <SectionTitle title={title} />}
      {gap}
      {found.length === 0 && !gap && <NothingHere text="No Contacts" />}
      {found.length > 0 && list}
    </AboveKeyboard>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: Colors.White },
  list: { paddingBottom: 100 },
});
