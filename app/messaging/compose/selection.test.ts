import { ContactType } from 'app/foundation/sharedTypes';
import type { MessageRecipient, NewMessageDraft } from '../state';
import { canSend, toNewMessage } from './messageRules';
import {
  findContacts,
  isClearAllForStatusBar,
  ofKeys,
  withAllToggled,
  withToggled,
} from './selection';

const contact = (name: string, contactType = ContactType.User): MessageRecipient => ({
  key: name.toLowerCase(),
  name,
  contactType,
});
const [ada, ben, cleo, dan] = ['Ada', 'Ben', 'Cleo', 'Dan'].map((name) => contact(name)) as [
  MessageRecipient,
  MessageRecipient,
  MessageRecipient,
  MessageRecipient,
];

test.each([
  { name: 'nobody is offered', offered: [], selected: [ada], isClear: false, next: [ada] },
  {
    name: 'some of them are selected',
    offered: [ada, ben, cleo],
    selected: [dan, ben],
    isClear: false,
    next: [ada, ben, cleo, dan],
  },
  {
    name: 'all of them are selected',
    offered: [ada, ben],
    selected: [ben, dan, ada],
    isClear: true,
    next: [dan],
  },
])('all are selected or cleared where $name', ({ offered, selected, isClear, next }) => {
  expect(isClearAllForStatusBar(offered, selected)).toBe(isClear);
  expect(withAllToggled(selected, offered)).toEqual(next);
});

test('a group and a tag with the same key are told apart', () => {
  const [group, tag] = [contact('11', ContactType.Group), contact('11', ContactType.Tag)];
  expect(withToggled([group], tag)).toEqual([group, tag]);
});

test('a search finds any part of a name, and blanks find everybody', () => {
  expect(findContacts([ada, ben, dan], ' A ')).toEqual([ada, dan]);
  expect(findContacts([ada, ben], '  ')).toEqual([ada, ben]);
});

const file = { id: '1', name: 'a.pdf', filename: 'a.pdf', filepath: '', filesize: 1 };

test.each<[string, Partial<NewMessageDraft>, boolean]>([
  ['a text', { content: 'Hi' }, true],
  ['blanks', { content: ' \n' }, false],
  ['a text to nobody', { content: 'Hi', recipients: [] }, false],
  ['a text on its way', { content: 'Hi', isSending: true }, false],
  ['a copy by e-mail in question', { content: 'Hi', emailCopy: 'asked' }, false],
  ['a file on its way', { content: 'Hi', file: { ...file, isUploading: true } }, false],
  ['a file', { file: { ...file, isUploading: false, uploadedAttachmentKey: 'k' } }, true],
])('%s can be sent or not', (_, change, expected) => {
  const draft = { recipients: [ada], content: '', ...change };
  expect(canSend(draft, draft.recipients)).toBe(expected);
});

test('people, groups and tags go by their own keys', () => {
  const tag = { ...contact('11', ContactType.Tag), tagKey: 11 };
  const draft: NewMessageDraft = { recipients: [], content: ' Hi ', emailCopy: 'accepted' };
  expect(toNewMessage(draft, [tag, ada, contact('All', ContactType.Group)])).toEqual({
    userKeys: ['ada'],
    groupKeys: ['all'],
    staffTagKeys: [11],
    content: 'Hi',
    sendAsEmail: true,
  });
});

test('a group with the key of a person doesn’t carry their tags', () => {
  const [namesake, night] = ['Ada', 'Night'].map((name) => contact(name, ContactType.Group));
  const contacts = [namesake, ada, ben, night] as MessageRecipient[];
  expect(ofKeys(contacts, ['ada', 'night'])).toEqual([ada, night]);
});
