import type { FlashListRef } from '@shopify/flash-list';
import { type KeptPlace, useKeptPlace } from 'app/kit';
import { useNavEvents } from 'app/session/navigation';
import { type RefObject, useEffect, useRef } from 'react';
import { Keyboard } from 'react-native';
import { type ChatRow, keyOfRow } from './conversationRules';

type List = RefObject<FlashListRef<ChatRow> | null>;

/**
 * A conversation opens at its end, and goes there with every new message. Whoever comes back to older ones from another
 * page goes on reading them, until they send something or scroll to the end.
 */
export function useChatPlace(list: List, place: KeptPlace<string>, rows: ChatRow[]) {
  const { start, notePlace } = useKeptPlace(list, place, {
    markOf: keyOfRow,
    findIndex: (key) => rows.findIndex((row) => keyOfRow(row) === key),
    beginsAnew: ({ isAtEnd }) => isAtEnd,
  });
  // Phones keep the list itself, but news from meanwhile would take it to the end there, too.
  useNavEvents({ onNavigationDidLeaveFocus: notePlace });

  const last = rows.at(-1);
  const lastKey = last && keyOfRow(last);
  // Whoever sends sees it at once; what others write slides in.
  const isSliding = !last?.message.outgoing;
  const shownLastKey = useRef(lastKey);
  useEffect(
    function showNewest() {
      if (shownLastKey.current === lastKey) return;
      shownLastKey.current = lastKey;
      const isReadingOlder = place.current && !place.current.isAtEnd;
      if (isReadingOlder && isSliding) return;
      place.current = undefined;
      // The list itself waits a moment, for rows that it has yet to measure.
      if (!isSliding) list.current?.getScrollResponder()?.scrollToEnd({ animated: false });
      list.current?.scrollToEnd({ animated: isSliding });
    },
    [list, place, lastKey, isSliding],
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
  return start;
}
