import { FlashList, type FlashListRef, type ListRenderItemInfo } from '@shopify/flash-list';
import { useRowFrame } from 'app/kit';
import { useIsLaidOut } from 'app/session/navigation';
import { useCallback, useEffect, useRef } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import type { ThreadName } from '../state';
import type { MessageRow } from './conversationRules';
import { MessageRowView } from './MessageRowView';

interface MessageListProps {
  name: ThreadName;
  rows: MessageRow[];
}

export function MessageList(props: MessageListProps) {
  return useIsLaidOut() && <Rows {...props} />;
}

/** Opens at its end, and goes there with every new message. */
function Rows({ name, rows }: MessageListProps) {
  const list = useRef<FlashListRef<MessageRow>>(null);
  const lastKey = rows.at(-1)?.key;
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
    ({ item }: ListRenderItemInfo<MessageRow>) => <MessageRowView name={name} row={item} />,
    [name],
  );
  return (
    <FlashList
      CellRendererComponent={useRowFrame(rows.length)}
      contentContainerStyle={styles.content}
      data={rows}
      getItemType={typeOf}
      keyboardShouldPersistTaps="handled"
      keyExtractor={keyOf}
      maintainVisibleContentPosition={FROM_THE_END}
      ref={list}
      renderItem={renderRow}
    />
  );
}

const FROM_THE_END = { startRenderingFromBottom: true, autoscrollToBottomThreshold: 0.2 };
const keyOf = ({ key }: MessageRow) => key;
const typeOf = ({ isOwn }: MessageRow) => (isOwn ? 'own' : 'other');

const styles = StyleSheet.create({ content: { paddingBottom: 12 } });
