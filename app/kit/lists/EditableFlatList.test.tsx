import { Pressable } from '../taps/Pressable';
import '@shopify/flash-list/jestSetup';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { standing } from '../toasts/standing';
import { EditableFlatList } from './EditableFlatList';

type Notice = { key: string; isRead?: boolean };

const onActionPressed = jest.fn();
const onPressRow = jest.fn();
const notices = (...keys: string[]) => keys.map((key): Notice => ({ key }));

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
});
afterEach(() => jest.useRealTimers());

function openList(data: Notice[], editing: boolean) {
  const draw = (newData: Notice[] | undefined, isEditing: boolean) => (
    <EditableFlatList
      actionButtonProps={{ title: 'Archive Selected', textColor: '', backgroundColor: '' }}
      editing={isEditing}
      flatListProps={{ data: newData, keyExtractor: (item) => item.key, renderItem }}
      getItemLabel={(item) => item.key}
      onActionPressed={onActionPressed}
      onCancelEditing={() => {}}
    />
  );
  const { rerender } = render(draw(data, editing));
  const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));
  wait(1000);
  return {
    change: (newData: Notice[] | undefined, isEditing: boolean) =>
      rerender(draw(newData, isEditing)),
    wait,
  };
}

const renderItem = ({ item }: { item: Notice }) => (
  <Pressable onPress={onPressRow} role="button">
    <Text>{item.key}</Text>
  </Pressable>
);

const pick = (name: string) => fireEvent.click(screen.getByRole('checkbox', { name }));
const ticked = () =>
  screen.queryAllByRole('checkbox', { checked: true }).map((box) => box.ariaLabel);
const archive = () => fireEvent.click(screen.getByRole('button', { name: 'Archive Selected' }));

test('after a reload the same items are picked, as they are now, without those that are gone', () => {
  const { change } = openList(notices('a', 'b', 'c'), true);
  for (const name of ['c', 'b', 'a']) pick(name);
  const reloaded = [{ key: 'new' }, { key: 'a', isRead: true }, { key: 'c', isRead: true }];
  change(undefined, true);
  change(reloaded, true);
  expect(ticked()).toEqual(['a', 'c']);

  change([{ key: 'b' }, ...reloaded], true);
  expect(ticked()).toEqual(['a', 'c']);
  archive();
  expect(ticked()).toEqual([]);
  archive();
  expect(onActionPressed.mock.calls).toEqual([[[reloaded[2], reloaded[1]]], [[]]]);
});

test.each<[string, boolean, [boolean, number][], boolean]>([
  ['begins', false, [[true, 0]], true],
  ['ends', true, [[false, 400]], false],
  [
    'ends while it begins',
    false,
    [
      [true, 100],
      [false, 400],
    ],
    false,
  ],
  [
    'begins while it ends',
    true,
    [
      [false, 100],
      [true, 400],
    ],
    true,
  ],
])('when the editing %s, the rows follow', (_what, isEditingAtFirst, changes, isEditable) => {
  const data = notices('a', 'b');
  const { change, wait } = openList(data, isEditingAtFirst);
  if (isEditingAtFirst) pick('a');
  for (const [isEditing, ms] of changes) {
    change(data, isEditing);
    wait(ms);
  }
  expect(ticked()).toEqual([]);
  expect(screen.queryAllByRole('checkbox')).toHaveLength(isEditable ? 2 : 0);
  expect(screen.queryAllByRole('button', { name: 'a' })).toHaveLength(isEditable ? 0 : 1);
  expect(screen.queryAllByRole('button', { name: 'Cancel' })).toHaveLength(isEditable ? 1 : 0);
});

test('a message keeps clear of the buttons, and has its own place once they begin to leave', () => {
  const place = new DOMRect(0, 690, 390, 130);
  const measure = jest.spyOn(HTMLElement.prototype, 'getBoundingClientRect').mockReturnValue(place);
  const { change } = openList(notices('a'), true);
  expect(standing.bars()).toHaveLength(1);
  change(notices('a'), false);
  expect(standing.bars()).toHaveLength(0);
  measure.mockRestore();
});
