import { Answered, useKeptFresh, useUndoable } from 'app/answers';
import { ASKED_ON_OPENING } from 'app/foundation/emptySplitApi';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { Colors, ModalContainer, type ModalContainerHandle, Refreshing } from 'app/kit';
import { refreshBadgeCounts } from 'app/session/badges';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import type { ScreenContext } from 'app/session/navigation';
import { useCallback, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useNotificationsFetchNotificationsQuery } from '../api';
import { useOpenNotice } from '../opening/useOpenNotice';
import { ArchivedFilter } from '../types';
import { archiveNotificationCenterItems } from './archiveNotices';
import { NoticeRows } from './NoticeRows';
import { useHeardNews } from './useHeardNews';

/** Who looks at one notice and comes back has the list as it was asked for after that. */
const FRESH_MS = 5000;

type NotificationsListProps = Pick<ScreenContext, 'route'> & { archivedOnly?: boolean };

/** The notices of the selected company: those that were archived, or the others. */
export function NotificationsList({ route, archivedOnly = false }: NotificationsListProps) {
  const dispatch = useThunkDispatch();
  const { CompanyKey: companyKey } = useAppSelector(getSelectedCompanyOrThrow);
  const { open, isOpening } = useOpenNotice(route);
  const container = useRef<ModalContainerHandle>(null);
  const { heldKeys, take } = useUndoable<number>({
    describe: (count) => `${count} ${archivedOnly ? 'Unarchived' : 'Archived'}`,
    send(keys) {
      const [notice, ...others] =
        query.data?.items.filter((one) => keys.includes(one.NotificationCenterItemKey)) ?? [];
      const name = others.length ? undefined : notice?.Title;
      return dispatch(archiveNotificationCenterItems(companyKey, keys, !archivedOnly, name));
    },
    container,
  });

  const [pageNumber, setPageNumber] = useState(1);
  const archivedFilter = archivedOnly ? ArchivedFilter.Archived : ArchivedFilter.NotArchived;
  const query = useNotificationsFetchNotificationsQuery(
    { companyKey, archivedFilter, pageNumber },
    ASKED_ON_OPENING,
  );
  const countToo = useCallback(() => void dispatch(refreshBadgeCounts()), [dispatch]);
  useEffect(countToo, [countToo]);
  function refetch() {
    // The list on the other tab does so once it's seen.
    query.refetch();
    countToo();
  }
  const isBehind = useHeardNews(companyKey, query.data) > (query.fulfilledTimeStamp ?? 0);
  useKeptFresh({ ...query, refetch }, isBehind ? 0 : FRESH_MS);

  return (
    <View style={styles.page}>
      <ModalContainer ref={container}>
        {/* The pages before stay while the next one is on its way. */}
        <Answered query={{ ...query, currentData: query.data }}>
          {({ items, missing, count }) => {
            const isMoreThere = items.length + missing < count;
            return (
              <NoticeRows
                heldKeys={heldKeys}
                isInArchive={archivedOnly}
                isMoreComing={query.isFetching && isMoreThere}
                missing={missing}
                notices={items}
                onEndReached={() => {
                  if (!query.isFetching && isMoreThere) setPageNumber(pageNumber + 1);
                }}
                onMove={take}
                onPress={open}
              />
            );
          }}
        </Answered>
      </ModalContainer>
      {isOpening && <Refreshing />}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.White } });
