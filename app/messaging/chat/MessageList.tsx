import { FlashList, type FlashListRef, type ListRenderItemInfo } from '@shopify/flash-list';
import { useRowFrame } from 'app/kit';
import { useIsLaidOut } from 'app/session/navigation';
import { useCallback, useEffect, useRef } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import type { ThreadName } from '../state';
import { type ChatEntry, keyOfEntry, type Marks } from './conversationRules';
import { MessageRow } from './MessageRow';

interface MessageListProps {
  name: ThreadName;
  entries: ChatEntry[];
  marks: Marks;
}

export function MessageList(props: MessageListProps) {
  return useIsLaidOut() && <Rows {...props} />;
}

/** Opens at its end, and goes there with every new message. */
function Rows({ name, entries, marks }: MessageListProps) {
  const list = useRef<FlashListRef<ChatEntry>>(null);
  const last = entries.at(-1);
  const lastKey = last && keyOfEntry(last);
  const shownLastKey = useRef(lastKey);

  useEffect(
    function showNewest() {
      if (shownLastKey.current === lastKey) return;
      shownLastKey.current = lastKey;
      list.current?.scrollToEnd({ animated: true });
    },
    [lastKey],
  );
  useEffect(function stayAboveKeyboard() {
    const toEnd = () => list.current?.scrollToEnd({ animated: true });
    const listeners = [
      Keyboard.addListener('keyboardDidShow', toEnd),
      Keyboard.addListener('keyboardDidHide', toEnd),
    ];
    return () => {
      for (const listener of listeners) listener.remove();
    };
  }, []);

  const renderRow = useCallback(
    ({ item, index }: ListRenderItemInfo<ChatEntry>) => (
      <MessageRow marks={marks} message={item} name={name} previous={entries[index - 1]} />
    ),
    [name, entries, marks],
  );
  return (
    <FlashList
      CellRendererComponent={useRowFrame(entries.length)}
      contentContainerStyle={styles.content}
      data={entries}
      keyboardShouldPersistTaps="handled"
      keyExtractor={keyOfEntry}
      maintainVisibleContentPosition={FROM_THE_END}
      ref={list}
      renderItem={renderRow}
    />
  );
}

const FROM_THE_END = { startRenderingFromBottom: true, autoscrollToBottomThreshold: 0.2 };

const styles = StyleSheet.create({ content: { paddingBottom: 12 } });
