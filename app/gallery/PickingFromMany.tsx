/*
 * Lets one search, filter and pick from 5,000 made-up people, to show the list parts of the kit
 * working together at size. Search text and tags narrow the list through `findPeople`, while the
 * picks are kept apart as a set of keys. A person therefore stays picked even when a search or
 * filter hides the row. The page switches between the list and the tag filter, and both draw on
 * the same result.
 */
import type { ListRenderItemInfo } from '@shopify/flash-list';
import {
  BasicButton,
  DozaraText,
  FilterRow,
  FilterTags,
  SearchedList,
  SearchHeader,
  type TagRecord,
} from 'app/kit';
import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GalleryItem, GallerySection } from './GallerySection';

type Person = { key: string; name: string; tagKey: number };

const units: TagRecord[] = ['Emergency', 'Intensive Care', 'Recovery'].map((Label, TagKey) => ({
  TagKey,
  Label,
  Category: 'Unit',
  Style: { ColorBackgroundHex: '1D5A96', ColorForegroundHex: 'FFFFFF' },
}));
const FIRST_NAMES = ['Ada', 'Ben', 'Cleo', 'Dan', 'Eve', 'Finn', 'Gia'];
/**
 * The index makes each name and key unique and deals out the units in turn: index 8 becomes "Ben
 * 8" with tag key 2, Recovery.
 */
const people = Array.from({ length: 5000 }, (_, index) => ({
  key: String(index),
  name: `${FIRST_NAMES[index % FIRST_NAMES.length]} ${index}`,
  tagKey: index % units.length,
}));

/** How a page lets one search, filter and pick from a long list. */
export function PickingFromMany() {
  const [text, setText] = useState('');
  const [tags, setTags] = useState<TagRecord[]>([]);
  const [isFiltering, setIsFiltering] = useState(false);
  const [picked, setPicked] = useState<ReadonlySet<string>>(new Set());
  // Picking a row changes neither text nor tags, so the 5,000 people are not filtered again and
  // the list keeps the same array.
  const found = useMemo(() => findPeople(text, tags), [text, tags]);

  const renderPerson = ({ item: { key, name } }: ListRenderItemInfo<Person>) => (
    <FilterRow
      isChecked={picked.has(key)}
      label={name}
      onPress={() => setPicked(withToggled(picked, key))}
    >
      <DozaraText>{name}</DozaraText>
    </FilterRow>
  );

  // The header is hidden with a style rather than removed, so it stays mounted and keeps what was
  // typed while tags are chosen. The list receives `picked` as `extraData` because its `data` does
  // not change when a row is toggled.
  return (
    <GallerySection title="Picking from many">
      <GalleryItem name="SearchHeader, FilterTags and FilterRow with 5,000 people">
        <View style={styles.page}>
          <View style={isFiltering && styles.hidden}>
            <SearchHeader
              appliedTagsCount={tags.length}
              appliedTagsLabel={tags.length === 1 ? 'Unit' : 'Units'}
              getSearchCountText={() => `${picked.size} Selected`}
              hasTags
              isAutoFocus={false}
              onPressFilter={() => setIsFiltering(true)}
              onSearchTextChange={setText}
            />
          </View>
          {isFiltering ? (
            <>
              <FilterTags
                filteredText={`${found.length} People`}
                instructionText="Select tags below to filter the people"
                isLoading={false}
                onPressSelectTags={setTags}
                selectedItems={tags}
                tags={units}
              />
              <BasicButton onPress={() => setIsFiltering(false)} title="Apply" />
            </>
          ) : (
            <SearchedList
              data={found}
              extraData={picked}
              keyExtractor={keyOf}
              renderItem={renderPerson}
              searchedFor={text}
            />
          )}
        </View>
      </GalleryItem>
    </GallerySection>
  );
}

/**
 * Both conditions must hold. "ada" alone finds 715 people, and with the Emergency tag 239. Blank
 * text matches everyone, and several tags widen the result, since one matching unit is enough.
 */
function findPeople(text: string, tags: readonly TagRecord[]) {
  const wanted = text.trim().toLowerCase();
  const tagKeys = new Set(tags.map((tag) => tag.TagKey));
  return people.filter(
    ({ name, tagKey }) =>
      name.toLowerCase().includes(wanted) && (tagKeys.size === 0 || tagKeys.has(tagKey)),
  );
}

/**
 * Returns a new set and leaves the old one untouched; React would skip the update if it got the
 * same set back.
 */
function withToggled(keys: ReadonlySet<string>, key: string) {
  const toggled = new Set(keys);
  // `delete` returns false when the key was absent, which is the case where it has to be added.
  if (!toggled.delete(key)) toggled.add(key);
  return toggled;
}

const keyOf = (person: Person) => person.key;

const styles = StyleSheet.create({ page: { height: 500 }, hidden: { display: 'none' } });
