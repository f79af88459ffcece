import type { Endpoints } from '../calls/endpoint.ts';
import { styleAt } from '../hospital/colours.ts';
import { inMessaging } from './messaging.ts';

/** Whom one can write to. */
export const messageContacts: Endpoints = {
  'GET messaging/*/contacts': inMessaging(({ book, own }) => ({
    Users: book.people
      .filter((one) => one !== own)
      .map(({ userKey, name }, index) => ({ Key: userKey, Name: name, ...coloursAt(index) })),
    Groups: book.groups.map(({ key, name }, index) => ({
      ...{ Key: key, Name: name },
      ...coloursAt(index),
    })),
    Tags: book.tags.map(({ tagKey, name }, index) => ({
      ...{ TagKey: tagKey, Name: name },
      ...coloursAt(index),
    })),
  })),
  'GET messaging/*/contacts/contactTags': inMessaging(({ book }) =>
    book.tags.map(({ tagKey, name, category }, index) => {
      const { ForegroundTextColor, BackgroundColor } = coloursAt(index);
      return {
        TagKey: tagKey,
        Label: name,
        Category: category,
        Style: { ColorForegroundHex: ForegroundTextColor, ColorBackgroundHex: BackgroundColor },
      };
    }),
  ),
  'POST messaging/*/contacts/contactsForSelectedTags': inMessaging(({ book, own, body }) => {
    const keys = body<number[]>('TagKeys');
    const people = book.tags
      .filter(({ tagKey }) => keys.includes(tagKey))
      .flatMap(({ members }) => members);
    return [...new Set(people)]
      .filter((one) => one !== own)
      .map(({ userKey, name }) => ({ Key: userKey, Name: name }));
  }),
};

/** Without the "#" that they have elsewhere. */
function coloursAt(index: number) {
  const { foreground, background } = styleAt(index);
  return { ForegroundTextColor: foreground.slice(1), BackgroundColor: background.slice(1) };
}
