import type { FlashListRef, ListRenderItemInfo } from '@shopify/flash-list';
import { KeptList } from 'app/answers';
import type { CompanyDateConventions } from 'app/foundation/dates';
import { useAppSelector } from 'app/foundation/state';
import { ColumnHelper, isSmallWidthScreen, missingRows, NothingHere } from 'app/kit';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { useNavEvents } from 'app/session/navigation';
import { useMemo, useRef, useState } from 'react';
import { Platform, StyleSheet } from 'react-native';
import type { ChangeLogRequest } from '../state';
import { itemIsChangeLog, type ListedRequest } from './listedRequest';
import { ChangeLogRequestListItem } from './rows/ChangeLogRequestListItem';
import { RequestRow } from './rows/RequestRow';

type RequestListProps = {
  items: readonly (ListedRequest | ChangeLogRequest)[];
  /** So many more can't be shown. */
  missing?: number;
  placeholderText: string;
  /** The list's part of the rows' test identifiers. */
  testIdProp: 'ActionNeeded' | 'History' | 'Summary';
  onRefresh?: () => void;
  /** These two stay the same, or every row is drawn anew. */
  onSelectRequest: (request: ListedRequest) => void;
  onSelectChangeLog?: (changeLog: ChangeLogRequest) => void;
};

export function RequestList({
  items,
  missing = 0,
  placeholderText,
  onRefresh,
  ...rowProps
}: RequestListProps) {
  const list = useRef<FlashListRef<ListedRequest | ChangeLogRequest>>(null);
  const look = useRowLook(rowProps);
  useNavEvents({
    onNavigationToCurrentTab: () => list.current?.scrollToOffset({ offset: 0, animated: true }),
  });

  const gap = missingRows(missing, 'request');
  if (!items.length) {
    return gap ?? <NothingHere text={placeholderText} />;
  }
  return (
    <KeptList
      contentContainerStyle={styles.rows}
      data={items}
      extraData={look}
      getItemType={kindOf}
      keyExtractor={keyOf}
      ListHeaderComponent={gap}
      // Browsers can't pull.
      onRefresh={Platform.OS === 'web' ? undefined : onRefresh}
      ref={list}
      refreshing={false}
      renderItem={renderRow}
    />
  );
}

type RowLook = ReturnType<typeof useRowLook>;

function useRowLook({
  testIdProp,
  onSelectRequest,
  onSelectChangeLog,
}: Pick<RequestListProps, 'testIdProp' | 'onSelectRequest' | 'onSelectChangeLog'>) {
  const company: CompanyDateConventions = useAppSelector(getSelectedCompanyOrThrow);
  const [dateColumn] = useState(
    () => new ColumnHelper({ initialWidth: isSmallWidthScreen() ? 75 : 90 }),
  );
  return useMemo(
    () => ({ company, dateColumn, testIdProp, onSelectRequest, onSelectChangeLog }),
    [company, dateColumn, testIdProp, onSelectRequest, onSelectChangeLog],
  );
}

function renderRow({ item, extraData }: ListRenderItemInfo<ListedRequest | ChangeLogRequest>) {
  const { onSelectChangeLog, ...look } = extraData as RowLook;
  return itemIsChangeLog(item) ? (
    <ChangeLogRequestListItem
      changeLog={item}
      onSelectChangeLog={onSelectChangeLog}
      selectedCompany={look.company}
    />
  ) : (
    <RequestRow {...look} request={item} />
  );
}

/** Requests and tickets are numbered apart. */
const keyOf = (item: ListedRequest | ChangeLogRequest) =>
  itemIsChangeLog(item) ? `ticket ${item.ChangeLogTicketKey}` : item.RequestKey;
const kindOf = (item: ListedRequest | ChangeLogRequest) =>
  itemIsChangeLog(item) ? 'ticket' : 'request';

const styles = StyleSheet.create({
  /** The last row can be seen whole beside the button above it. */
  rows: { paddingBottom: 88 },
});
