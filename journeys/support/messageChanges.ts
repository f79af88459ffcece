import type { Service } from '../../service/server.ts';
import type { App } from './app.ts';
import { type Change, giveShift, openShift } from './changes.ts';
import { expect } from './journey.ts';
import { MAYA, NORTHFIELD } from './names.ts';
import { button, buttonWith, seen } from './visible.ts';
import { openFromMenu } from './ways.ts';
import { field, writeNewMessage, writeReply } from './writeMessage.ts';

const BEDS = { to: [MAYA], subject: 'Beds', content: 'Is bed 4 free?' };
const askForBeds = (service: Service['steer']) =>
  void service.addMessage('Ada Abbott', NORTHFIELD, BEDS);

const send = (app: App) => button(app, 'Send').click();

export const MESSAGE_CHANGES: Change[] = [
  {
    name: 'a reply',
    path: 'messaging/*',
    count: ({ messages }) => messages.length,
    prepare: askForBeds,
    async open(app) {
      await seen(app, 'Tab:Messages').click();
      await writeReply(app, 'Beds', 'From 7');
    },
    press: send,
    done: 'From 7',
    refused: 'Not Sent',
    tab: 'Messages',
    beginning: 'Header:Messages',
    isQuiet: true,
  },
  {
    name: 'a new message',
    path: 'messaging/*',
    count: ({ messages }) => messages.length,
    async open(app) {
      await seen(app, 'Tab:Messages').click();
      await writeNewMessage(app, 'Ada Abbott', 'From 7');
    },
    press: send,
    done: 'From 7',
    refused: 'Not Sent',
    tab: 'Messages',
    beginning: 'Header:Messages',
    isQuiet: true,
  },
  {
    name: 'a file',
    path: 'messaging/*',
    count: ({ messages }) => messages.filter(({ file }) => file).length,
    prepare: askForBeds,
    async open(app) {
      await seen(app, 'Tab:Messages').click();
      await buttonWith(app, 'Beds').click();
      const choosing = app.page.waitForEvent('filechooser');
      await button(app, 'Attach Documents').click();
      const list = { name: 'list.pdf', mimeType: 'application/pdf', buffer: Buffer.from('Beds') };
      await (await choosing).setFiles(list);
      await expect(button(app, 'Send')).toBeEnabled();
    },
    press: send,
    done: 'list.pdf',
    refused: 'Not Sent',
    tab: 'Messages',
    beginning: 'Header:Messages',
    isQuiet: true,
  },
  {
    name: 'a conversation that is archived',
    path: 'messaging/*',
    count: ({ archived }) => archived.length,
    prepare: askForBeds,
    async open(app) {
      await seen(app, 'Tab:Messages').click();
      await buttonWith(app, 'Beds').click();
      await seen(app, 'Messages:Details').click();
    },
    press: (app) => app.text('Archive').click(),
    done: 'Archived',
    refused: 'Not Archived',
    tab: 'Messages',
    beginning: 'Header:Messages',
    isQuiet: true,
  },
  {
    name: 'a page',
    path: 'sendPage/send',
    count: ({ pages }) => pages.length,
    prepare: giveShift('ED D'),
    async open(app, day) {
      await openShift(app, 'Page', day);
      await field(app, 'Call Back Number').fill('5550199');
    },
    press: send,
    done: 'Page has successfully been sent',
    refused: 'An error has occurred while sending the page',
    record: 'Emergency Day on June 11, 2026',
    hasOthers: true,
    tab: 'Home',
    beginning: 'Header:Assignment Detail',
  },
  {
    name: 'another phone number',
    path: 'userSettings/ContactInformation/UpdateContactInformation',
    count: ({ contacts }) => contacts.filter((one) => one?.mobilePhone.value === '555-0199').length,
    async open(app) {
      await openFromMenu(app, 'UserSettings');
      await app.text(/^Contact Information$/).click();
      await app.page.getByLabel('Mobile #', { exact: true }).fill('555-0199');
    },
    press: (app) => button(app, 'Update').click(),
    done: 'Contact Information Updated',
    refused: 'Contact Information Not Saved',
    tab: 'Home',
    beginning: 'Header:User Settings',
  },
];
