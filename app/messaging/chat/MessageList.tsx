import type { FlashListRef, ListRenderItemInfo } from '@shopify/flash-list';
import { useAppSelector } from 'app/foundation/state';
import { CalmScrollView, LongList, useGuessedHeights } from 'app/kit';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { useIsLaidOut } from 'app/session/navigation';
import { type RefObject, useCallback, useEffect, useMemo, useRef } from 'react';
import { Keyboard, type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import type { ThreadName } from '../state';
import {
  type ChatEntry,
  type ChatRow,
  keyOfEntry,
  type Marks,
  toChatRows,
} from './conversationRules';
import { guessRowHeight } from './guessRowHeight';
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
  const list = useRef<FlashListRef<ChatRow>>(null);
  const last = entries.at(-1);
  useEndInView(list, last);
  const company = useAppSelector(getSelectedCompanyOrThrow);
  const rows = useRows(entries);
  const renderRow = useCallback(
    ({ item: row }: ListRenderItemInfo<ChatRow>) => (
      <MessageRow {...row} company={company} marks={marks} name={name} />
    ),
    [company, name, marks],
  );
  const { userKey } = marks;
  const guessHeight = useCallback(
    (row: ChatRow, width: number) => guessRowHeight(row, userKey, width),
    [userKey],
  );
  return (
    <View onLayout={useLowerEdgeInPlace(list)} style={styles.area}>
      <LongList
        data={rows}
        keyboardShouldPersistTaps="handled"
        keyExtractor={keyOfRow}
        maintainVisibleContentPosition={FROM_THE_END}
        overrideItemLayout={useGuessedHeights(list, guessHeight)}
        ref={list}
        renderItem={renderRow}
        renderScrollComponent={CalmScrollView}
      />
    </View>
  );
}

function useRows(entries: ChatEntry[]): ChatRow[] {
  const shown = useRef<ChatRow[]>([]);
  const rows = useMemo(() => toChatRows(entries, shown.current), [entries]);
  useEffect(() => {
    shown.current = rows;
  });
  return rows;
}

const keyOfRow = ({ message }: ChatRow) => keyOfEntry(message);

const FROM_THE_END = { startRenderingFromBottom: true, autoscrollToBottomThreshold: 0.2 };

type List = RefObject<FlashListRef<ChatRow> | null>;

function useEndInView(list: List, last: ChatEntry | undefined) {
  const lastKey = last && keyOfEntry(last);
  // Whoever sends sees it at once; what others write slides in.
  const isSliding = !last?.unsent;
  const shownLastKey = useRef(lastKey);
  useEffect(
    function showNewest() {
      if (shownLastKey.current === lastKey) return;
      shownLastKey.current = lastKey;
      // The list itself waits a moment, for rows that it has yet to measure.
      if (!isSliding) list.current?.getScrollResponder()?.scrollToEnd({ animated: false });
      list.current?.scrollToEnd({ animated: isSliding });
    },
    [list, lastKey, isSliding],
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
