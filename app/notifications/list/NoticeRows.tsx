import type { ListRenderItemInfo } from '@shopify/flash-list';
import { ArchivableList } from 'app/answers';
import { useAppSelector } from 'app/foundation/state';
import { CenteredSpinner, Colors, missingRows, NothingHere } from 'app/kit';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { useCallback, useState } from 'react';
import type { NotificationCenterItem } from '../types';
import { NoticeRow } from './NoticeRow';

interface NoticeRowsProps {
  notices: NotificationCenterItem[];
  /** So many more can't be shown. */
  missing: number;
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

export function NoticeRows({ notices, missing, isMoreComing, onPress, ...props }: NoticeRowsProps) {
  const { isInArchive, onMove } = props;
  const company = useAppSelector(getSelectedCompanyOrThrow);
  const [isSelecting, setIsSelecting] = useState(false);
  const renderItem = useCallback(
    ({ item }: ListRenderItemInfo<NotificationCenterItem>) => (
      <NoticeRow {...{ company, isInArchive, isSelecting, onPress, onMove }} notice={item} />
    ),
    [company, isInArchive, isSelecting, onPress, onMove],
  );

  const gap = missingRows(missing, 'notification');
  return (
    <ArchivableList
      {...props}
      getItemLabel={titleOf}
      header={gap}
      isSelecting={isSelecting}
      items={notices}
      keyOf={keyOf}
      onSelecting={setIsSelecting}
      renderItem={renderItem}
    >
      {isMoreComing ? (
        <CenteredSpinner backgroundColor={Colors.White} />
      ) : (
        (gap ?? (
          <NothingHere
            text={isInArchive ? 'You have no archived notifications' : 'You have no notifications'}
          />
        ))
      )}
    </ArchivableList>
  );
}

const keyOf = (notice: NotificationCenterItem) => notice.NotificationCenterItemKey;
const titleOf = (notice: NotificationCenterItem) => notice.Title;
