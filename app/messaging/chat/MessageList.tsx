import { FlashList, type FlashListRef, type ListRenderItemInfo } from '@shopify/flash-list';
import { useAppSelector } from 'app/foundation/state';
import { FIRST_ROWS_AT_ONCE, useRowFrame } from 'app/kit';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { useIsLaidOut } from 'app/session/navigation';
import { type RefObject, useCallback, useEffect, useRef } from 'react';
import { Keyboard, type LayoutChangeEvent, StyleSheet, View } from 'react-native';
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
  useEndInView(list, last && keyOfEntry(last));
  const company = useAppSelector(getSelectedCompanyOrThrow);
  const renderRow = useCallback(
    ({ item, index }: ListRenderItemInfo<ChatEntry>) => (
      <MessageRow
        company={company}
        isLast={index === entries.length - 1}
        marks={marks}
        message={item}
        name={name}
        previous={entries[index - 1]}
      />
    ),
    [company, name, entries, marks],
  );
  return (
    <View onLayout={useLowerEdgeInPlace(list)} style={styles.area}>
      <FlashList
        CellRendererComponent={useRowFrame(entries.length)}
        data={entries}
        keyboardShouldPersistTaps="handled"
        keyExtractor={keyOfEntry}
        maintainVisibleContentPosition={FROM_THE_END}
        overrideProps={FIRST_ROWS_AT_ONCE}
        ref={list}
        renderItem={renderRow}
      />
    </View>
  );
}

const FROM_THE_END = { startRenderingFromBottom: true, autoscrollToBottomThreshold: 0.2 };

type List = RefObject<FlashListRef<ChatEntry> | null>;

function useEndInView(list: List, lastKey: string | undefined) {
  const shownLastKey = useRef(lastKey);
  useEffect(
    function showNewest() {
      if (shownLastKey.current === lastKey) return;
      shownLastKey.current = lastKey;
      list.current?.scrollToEnd({ animated: true });
    },
    [list, lastKey],
  );
  useEffect(
    function showEndAboveKeyboard() {
      const toEnd = () => void list.current?.scrollToEnd({ animated: false });
      const listeners = [
        Keyboard.addListener('keyboardDidShow', toEnd),
        Keyboard.addListener('keyboardDidHide', toEnd),
      ];
      return () => {
        for (const listener of listeners) listener.remove();
      };
    },
    [list],
  );
}

/** The keyboard, or a text that gets longer, pushes up what one reads, and hides none of it. */
function useLowerEdgeInPlace(list: List) {
  const height = useRef(0);
  return useCallback(
    ({ nativeEvent }: LayoutChangeEvent) => {
      const lost = height.current - nativeEvent.layout.height;
      height.current = nativeEvent.layout.height;
      const offset = list.current?.getAbsoluteLastScrollOffset();
      if (lost <= 0 || offset === undefined) return;
      list.current?.scrollToOffset({ offset: offset + lost, animated: false });
    },
    [list],
  );
}

const styles = StyleSheet.create({ area: { flex: 1 } });
