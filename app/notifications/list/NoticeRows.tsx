import type { ListRenderItemInfo } from '@shopify/flash-list';
import { useAppSelector } from 'app/foundation/state';
import { useToday } from 'app/foundation/today';
import {
  CenteredSpinner,
  Colors,
  EditableFlatList,
  type EditableFlatListHandle,
  NothingHere,
} from 'app/kit';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { EnhancedNavAction, useNavEvents } from 'app/session/navigation';
import { useCallback, useMemo, useRef, useState } from 'react';
import type { NotificationCenterItem } from '../types';
import { NoticeRow } from './NoticeRow';
import { NoticeAction } from './noticeOptions';

interface NoticeRowsProps {
  notices: NotificationCenterItem[];
  /** On their way to the other list. */
  heldKeys: ReadonlySet<number>;
  isInArchive: boolean;
  /** Of older ones. */
  isMoreComing: boolean;
  /** These two stay the same, or every row is drawn anew. */
  onPress: (key: number) => void;
  onMove: (keys: number[]) => void;
  onEndReached: () => void;
}

export function NoticeRows(props: NoticeRowsProps) {
  const { notices, heldKeys, isInArchive, isMoreComing, onPress, onMove, onEndReached } = props;
  const company = useAppSelector(getSelectedCompanyOrThrow);
  const today = useToday(company.IanaTimeZone);
  const list = useRef<EditableFlatListHandle>(null);
  const [isSelecting, setIsSelecting] = useState(false);
  const shown = useMemo(
    () => notices.filter((notice) => !heldKeys.has(notice.NotificationCenterItemKey)),
    [notices, heldKeys],
  );
  useNavEvents({
    onNavigationToCurrentTab: () => list.current?.scrollToTop(),
    onNavigationButtonAction(name) {
      if (name === NoticeAction.Select) setIsSelecting(shown.length > 0);
      if (name === EnhancedNavAction.Refresh) setIsSelecting(false);
    },
  });
  const renderItem = useCallback(
    ({ item }: ListRenderItemInfo<NotificationCenterItem>) => (
      <NoticeRow {...{ company, isInArchive, isSelecting, onPress, onMove }} notice={item} />
    ),
    [company, isInArchive, isSelecting, onPress, onMove],
  );

  if (!shown.length) {
    return isMoreComing ? (
      <CenteredSpinner backgroundColor={Colors.White} />
    ) : (
      <NothingHere
        text={isInArchive ? 'You have no archived notifications' : 'You have no notifications'}
      />
    );
  }
  return (
    <EditableFlatList
      actionButtonProps={{
        title: isInArchive ? 'Unarchive Selected' : 'Archive Selected',
        textColor: Colors.White,
        backgroundColor: Colors.Red,
      }}
      editing={isSelecting}
      flatListProps={{
        data: shown,
        extraData: today,
        keyExtractor: keyOf,
        onEndReached,
        renderItem,
      }}
      getItemLabel={titleOf}
      onActionPressed={(selected) => {
        setIsSelecting(false);
        onMove(selected.map((notice) => notice.NotificationCenterItemKey));
      }}
      onCancelEditing={() => setIsSelecting(false)}
      ref={list}
    />
  );
}

const keyOf = (notice: NotificationCenterItem) => String(notice.NotificationCenterItemKey);
const titleOf = (notice: NotificationCenterItem) => notice.Title;
