import { AppState } from 'react-native';
import { onHubEvent, tellHubEvent } from './hubEvents';

const block = (payload: unknown, event = 'MessageChanged', hub = 'messagingHub') => ({
  hub,
  event,
  payload,
});

test.each<[string, unknown, unknown[] | undefined]>([
  ['its arguments in their order', block(['north', 'thread-1']), ['north', 'thread-1']],
  ['numbers as texts', block([7, 12]), ['7', '12']],
  [
    'a block that push data carries as text',
    JSON.stringify(block('["north",12]')),
    ['north', '12'],
  ],
  ['nothing for what is no key', block([null, { key: 1 }]), [undefined, undefined]],
  ['no arguments where none came', block(undefined), []],
  ['no arguments where they are no list', block('{"a":'), []],
  ['no other event', block(['north'], 'ReadReceiptChanged'), undefined],
  ['no other hub', block(['north'], 'MessageChanged', 'uploadedAttachmentHub'), undefined],
  ['no text that says nothing', 'not JSON', undefined],
  ['no missing block', null, undefined],
])('a listener hears %s', (_, received, expected) => {
  const heard = jest.fn();
  const end = onHubEvent('messagingHub', 'MessageChanged', heard);
  tellHubEvent(received);
  end();
  tellHubEvent(received);
  expect(heard.mock.calls).toEqual(expected ? [expected] : []);
});

test('a listener that fails keeps the event from no other', () => {
  jest.spyOn(console, 'error').mockImplementation();
  const heard = jest.fn();
  const ends = [
    onHubEvent('messagingHub', 'MessageThreadChanged', () => {
      throw new Error('Broken');
    }),
    onHubEvent('messagingHub', 'MessageThreadChanged', heard),
  ];
  tellHubEvent(block(['north'], 'MessageThreadChanged'));
  for (const end of ends) end();
  expect(heard).toHaveBeenCalledWith('north');
});

test('nobody hears anything while the app is away', () => {
  const heard = jest.fn();
  const end = onHubEvent('messagingHub', 'MessageThreadChanged', heard);
  const state = jest.spyOn(AppState, 'currentState', 'get').mockReturnValue('background');
  tellHubEvent(block(['north'], 'MessageThreadChanged'));
  state.mockRestore();
  end();
  expect(heard).not.toHaveBeenCalled();
});

test('what comes fifty times in a second is heard at once and then once a second, the last included', () => {
  jest.useFakeTimers();
  const heard = jest.fn();
  const end = onHubEvent('messagingHub', 'MessageChanged', heard);
  const heardAfter = (ms: number) => {
    jest.advanceTimersByTime(ms);
    return heard.mock.calls.splice(0).map(([, thread]) => thread);
  };
  const tellOften = (...threads: number[]) => {
    for (let time = 0; time < 50; time += 1) {
      for (const thread of threads) tellHubEvent(block(['north', thread]));
    }
  };

  tellOften(1, 2);
  expect(heardAfter(0)).toEqual(['1', '2']);
  expect(heardAfter(1000)).toEqual(['1', '2']);
  tellOften(1);
  const state = jest.spyOn(AppState, 'currentState', 'get').mockReturnValue('background');
  expect(heardAfter(5000)).toEqual([]);
  state.mockRestore();
  expect(heardAfter(1000)).toEqual(['1']);
  expect(heardAfter(60_000)).toEqual([]);
  end();
  jest.useRealTimers();
});
