import { Log } from 'app/foundation/log';
import { countAll, type WithGaps } from 'app/foundation/records';
import {
  Colors,
  NothingHere,
  SearchHeader,
  type SearchHeaderProps,
  SectionTitle,
  UnreadableRow,
} from 'app/kit';
import { useCloseScreen } from 'app/session/navigation';
import { type ReactNode, useId, useMemo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Answered } from '../Answered';
import { KeptSearchedList } from '../KeptSearchedList';
import type { Query } from '../QueryFailure';
import { type Choice, ChoiceRow, searchChoices } from './ChoiceRow';
import { isTitle, kindOf, withSections } from './choiceSections';

export type ChoicePageProps<Item> = {
  /** What there is to choose from. */
  query: Query<WithGaps<Item>>;
  describe: (item: Item) => Choice;
  /** What a row shows, where that is more than a name on its colour. */
  renderContent?: (item: Item) => ReactNode;
  emptyText: string;
  /** Without it the list is too short to be searched. */
  getCountText?: (count: number) => string;
  /** Whether the person can type at once. */
  isAutoFocus?: boolean;
  /** Stands above the list, whatever is found. */
  title?: string;
  selectedKey?: string;
  /** The page closes by itself, unless the choice leads on to another one. */
  onSelect: (item: Item) => void;
  leadsOn?: boolean;
  /** The way to the page that filters the list, where there is something to filter by. */
  filter?: Pick<
    SearchHeaderProps,
    'isFiltered' | 'appliedTagsCount' | 'appliedTagsLabel' | 'onPressFilter'
  >;
};

/** A page on which a person chooses one of many. */
export function ChoicePage<Item>({ query, ...listProps }: ChoicePageProps<Item>) {
  const close = useCloseScreen();

  return (
    <View style={styles.page}>
      <Answered query={query}>
        {(offer) =>
          countAll(offer) > 0 || listProps.filter?.isFiltered ? (
            <Choices {...listProps} close={close} offer={offer} />
          ) : (
            <NothingHere text={listProps.emptyText} />
          )
        }
      </Answered>
    </View>
  );
}

type ChoicesProps<Item> = Omit<ChoicePageProps<Item>, 'query'> & {
  offer: WithGaps<Item>;
  close: () => void;
};

function Choices<Item>({
  offer,
  describe,
  renderContent,
  emptyText,
  getCountText,
  isAutoFocus = false,
  title,
  selectedKey,
  onSelect,
  leadsOn = false,
  filter,
  close,
}: ChoicesProps<Item>) {
  const inputAccessoryViewID = useId();
  const [searchText, setSearchText] = useState('');
  const choices = useMemo(
    () => offer.items.flatMap((item) => describeSafely(item, describe) ?? []),
    [offer.items, describe],
  );
  const found = useMemo(() => searchChoices(choices, searchText), [choices, searchText]);
  const rows = useMemo(() => withSections(found), [found]);
  /** Somebody may stand in two sections. */
  const foundCount = new Set(found.map(({ key }) => key)).size;
  const isChosen = useRef(false);

  function choose(item: Item) {
    if (leadsOn) {
      onSelect(item);
      return;
    }
    // The page takes a moment to close, and a hasty finger hits the row beside.
    if (isChosen.current) return;
    isChosen.current = true;
    onSelect(item);
    close();
  }

  return (
    <>
      {getCountText && (
        <SearchHeader
          {...filter}
          getSearchCountText={() => getCountText(foundCount)}
          hasTags={filter !== undefined}
          inputAccessoryViewID={inputAccessoryViewID}
          isAutoFocus={isAutoFocus}
          onSearchTextChange={setSearchText}
        />
      )}
      {title && <SectionTitle title={title} />}
      {choices.length < countAll(offer) && <UnreadableRow />}
      {countAll(offer) > 0 ? (
        <KeptSearchedList
          data={rows}
          getItemType={kindOf}
          keyExtractor={(row) => (isTitle(row) ? row : `${row.section} ${row.key}`)}
          renderItem={({ item: row }) =>
            isTitle(row) ? (
              <SectionTitle title={row} />
            ) : (
              <ChoiceRow
                choice={row}
                isSelected={row.key === selectedKey}
                onPress={() => choose(row.item)}
              >
                {renderContent?.(row.item)}
              </ChoiceRow>
            )
          }
          searchedFor={searchText}
          stickyHeaderIndices={rows.flatMap((row, position) => (isTitle(row) ? [position] : []))}
        />
      ) : (
        <NothingHere text={emptyText} />
      )}
    </>
  );
}

/** Nothing for what is damaged: nobody could tell what they choose. */
function describeSafely<Item>(item: Item, describe: (item: Item) => Choice) {
  try {
    const choice = describe(item);
    return choice.key && (choice.name || choice.abbreviation) ? { ...choice, item } : undefined;
  } catch (error) {
    Log.warnOnce(error, { logTag: 'ChoicePage' });
    return undefined;
  }
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.White },
});
