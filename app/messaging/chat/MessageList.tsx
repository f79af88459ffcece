import type { FlashListRef, ListRenderItemInfo } from '@shopify/flash-list';
import { useAppSelector } from 'app/foundation/state';
import { type KeptPlace, LongList, useGuessedHeights } from 'app/kit';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { useIsLaidOut } from 'app/session/navigation';
import { type RefObject, useCallback, useEffect, useMemo, useRef } from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import type { ThreadName } from '../state';
import {
  type ChatEntry,
  type ChatRow,
  keyOfRow,
  type Marks,
  toChatRows,
} from './conversationRules';
import { guessRowHeight } from './guessRowHeight';
import { MessageRow } from './MessageRow';
import { useChatPlace } from './useChatPlace';

interface MessageListProps {
  name: ThreadName;
  entries: ChatEntry[];
  marks: Marks;
  /** By the key of a message: its text must not outlast the hiding of patient data. */
  place: KeptPlace<string>;
}

export function MessageList(props: MessageListProps) {
  return useIsLaidOut() && <Rows {...props} />;
}

function Rows({ name, entries, marks, place }: MessageListProps) {
  const list = useRef<FlashListRef<ChatRow>>(null);
  const rows = useRows(entries);
  const start = useChatPlace(list, place, rows);
  const company = useAppSelector(getSelectedCompanyOrThrow);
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
        {...start}
        data={rows}
        keyboardShouldPersistTaps="handled"
        keyExtractor={keyOfRow}
        maintainVisibleContentPosition={FROM_THE_END}
        overrideItemLayout={useGuessedHeights(list, guessHeight)}
        ref={list}
        renderItem={renderRow}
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

const FROM_THE_END = { startRenderingFromBottom: true, autoscrollToBottomThreshold: 0.2 };

type List = RefObject<FlashListRef<ChatRow> | null>;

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
