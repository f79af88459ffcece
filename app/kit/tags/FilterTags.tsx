import { FlashList, type ListRenderItemInfo } from '@shopify/flash-list';
import { STICKY_HEADERS } from 'app/kit/lists/stickyHeaders';
import { TagLabel } from 'app/kit/schedule/TagLabel';
import { DozaraText } from 'app/kit/text/DozaraText';
import { useMemo } from 'react';
import { View } from 'react-native';
import { FilterRow } from './FilterRow';
import { FilterTagsHeader } from './FilterTagsHeader';
import { filterStyles } from './filterStyles';
import type { TagRecord } from './tagRecord';

type FilterTagsProps = {
  tags: readonly TagRecord[];
  selectedItems: readonly TagRecord[];
  /** Told the whole new selection; the page holds it. */
  onPressSelectTags: (selection: TagRecord[]) => void;
  isLoading: boolean;
  filteredText: string;
  instructionText: string;
};

/** The body of a page that picks tags, which stand below the names of their categories. */
export function FilterTags({
  tags,
  selectedItems,
  onPressSelectTags,
  isLoading,
  filteredText,
  instructionText,
}: FilterTagsProps) {
  const rows = useMemo(() => toRows(tags), [tags]);
  const headerIndices = useMemo(
    () => rows.flatMap((row, index) => (typeof row === 'string' ? index : [])),
    [rows],
  );
  const selectedKeys = new Set(selectedItems.map((tag) => tag.TagKey));

  function toggle(tag: TagRecord) {
    const isSelected = selectedKeys.has(tag.TagKey);
    onPressSelectTags(
      isSelected
        ? selectedItems.filter(({ TagKey }) => TagKey !== tag.TagKey)
        : [...selectedItems, tag],
    );
  }

  function renderRow({ item: row }: ListRenderItemInfo<Row>) {
    if (typeof row === 'string') return <SectionHeader title={row} />;
    return (
      <FilterRow
        isChecked={selectedKeys.has(row.TagKey)}
        label={`${row.Category}: ${row.Label}`}
        onPress={() => toggle(row)}
        testId={String(row.TagKey)}
      >
        <TagLabel tag={row} />
      </FilterRow>
    );
  }

  return (
    <View style={filterStyles.container}>
      <FilterTagsHeader
        filteredText={filteredText}
        hasSelectedTags={selectedItems.length > 0}
        instructionText={instructionText}
        isLoading={isLoading}
        onPressRemoveSelectedTags={() => onPressSelectTags([])}
      />
      <View style={filterStyles.listContainer}>
        <FlashList
          data={rows}
          getItemType={kindOf}
          keyExtractor={keyOf}
          renderItem={renderRow}
          stickyHeaderConfig={STICKY_HEADERS}
          stickyHeaderIndices={headerIndices}
        />
      </View>
    </View>
  );
}

function SectionHeader({ title }: { title: string }) {
  return (
    <View style={filterStyles.sectionContainer}>
      <DozaraText accessibilityRole="header" style={filterStyles.sectionText}>
        {title}
      </DozaraText>
    </View>
  );
}

/** The name of a category, or a tag of the last one named. */
type Row = string | TagRecord;

function toRows(tags: readonly TagRecord[]): Row[] {
  const sections = new Map<string, Row[]>();
  for (const tag of tags) {
    const section = sections.get(tag.Category);
    if (section) section.push(tag);
    else sections.set(tag.Category, [tag.Category, tag]);
  }
  return [...sections.values()].flat();
}

const kindOf = (row: Row) => typeof row;
const keyOf = (row: Row) => (typeof row === 'string' ? `Category ${row}` : String(row.TagKey));
