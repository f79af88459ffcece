import { ContactType } from 'app/foundation/sharedTypes';
import { idOfRecipient, type MessageRecipient } from '../state';

type Contacts = readonly MessageRecipient[];

export const idsOf = (contacts: Contacts) => new Set(contacts.map(idOfRecipient));

function without(contacts: Contacts, left: Contacts): Contacts {
  const ids = idsOf(left);
  return contacts.filter((one) => !ids.has(idOfRecipient(one)));
}

/** Whoever is chosen last stands last. */
export const withToggled = (selected: Contacts, contact: MessageRecipient): Contacts =>
  idsOf(selected).has(idOfRecipient(contact))
    ? without(selected, [contact])
    : [...selected, contact];

/** Whether all who are offered are selected: then they can only be cleared. */
export const isClearAllForStatusBar = (available: Contacts, selected: Contacts): boolean =>
  available.length > 0 && without(available, selected).length === 0;

/** Selects those who are offered, or clears them. Nobody else is touched. */
export const withAllToggled = (selected: Contacts, available: Contacts): Contacts => [
  ...(isClearAllForStatusBar(available, selected) ? [] : available),
  ...without(selected, available),
];

/** By any part of the name. Blanks alone find everybody. */
export function findContacts(contacts: Contacts, text: string): Contacts {
  const wanted = text.trim().toLowerCase();
  return wanted ? contacts.filter(({ name }) => name.toLowerCase().includes(wanted)) : contacts;
}

export const isPerson = ({ contactType }: MessageRecipient) => contactType === ContactType.User;

/** A group may have the same key as a person: then the person is meant. */
export function ofKeys(contacts: readonly MessageRecipient[], keys: readonly string[]) {
  const wanted = new Set(keys);
  const people = new Set(contacts.filter(isPerson).map(({ key }) => key));
  return contacts.filter((one) => wanted.has(one.key) && (isPerson(one) || !people.has(one.key)));
}
