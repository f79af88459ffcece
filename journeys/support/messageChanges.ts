import type { Service } from '../../service/server.ts';
import type { App } from './app.ts';
import { type Change, giveShift, openShift } from './changes.ts';
import { MAYA, NORTHFIELD } from './names.ts';
import { button, seen } from './visible.ts';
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
  },
  {
    name: 'a new message',
    path: 'messaging/*',
    async open(app) {
      await seen(app, 'Tab:Messages').click();
      await writeNewMessage(app, 'Ada Abbott', 'From 7');
    },
    press: send,
    done: 'From 7',
    refused: 'Not Sent',
    tab: 'Messages',
    beginning: 'Header:Messages',
  },
  {
    name: 'a page',
    path: 'sendPage/send',
    prepare: giveShift('ED D'),
    async open(app) {
      await openShift(app, 'Page');
      await field(app, 'Call Back Number').fill('5550199');
    },
    press: send,
    done: 'Page has successfully been sent',
    refused: 'An error has occurred while sending the page',
    tab: 'Home',
    beginning: 'Header:Assignment Detail',
  },
  {
    name: 'another phone number',
    path: 'userSettings/ContactInformation/UpdateContactInformation',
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
