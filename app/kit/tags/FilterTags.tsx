import type { ListRenderItemInfo } from '@shopify/flash-list';
import { type ReactNode, useMemo } from 'react';
import { type StyleProp, type TextStyle, View } from 'react-native';
import { LongList } from '../lists/LongList';
import { FilterRow } from './FilterRow';
import { FilterTagsHeader } from './FilterTagsHeader';
import { filterStyles } from './filterStyles';
import { SectionTitle } from './SectionTitle';
import { TagLabel } from './TagLabel';
import type { TagRecord } from './tagRecord';

type FilterTagsProps<Tag extends TagRecord> = {
  tags: readonly Tag[];
  selectedItems: readonly Tag[];
  /** Told the whole new selection; the page holds it. */
  onPressSelectTags: (selection: Tag[]) => void;
  isLoading: boolean;
  filteredText: string;
  instructionText: string;
  /** What is no tag, but can be picked beside them, doesn't look like one. */
  renderTag?: (tag: Tag) => ReactNode;
  categoryStyle?: StyleProp<TextStyle>;
};

/** The body of a page that picks tags, which stand below the names of their categories. */
export function FilterTags<Tag extends TagRecord>({
  tags,
  selectedItems,
  onPressSelectTags,
  isLoading,
  filteredText,
  instructionText,
  renderTag = (tag) => <TagLabel tag={tag} />,
  categoryStyle,
}: FilterTagsProps<Tag>) {
  const rows = useMemo(() => toRows(tags), [tags]);
  const headerIndices = useMemo(
    () => rows.flatMap((row, index) => (typeof row === 'string' ? index : [])),
    [rows],
  );
  const selectedKeys = new Set(selectedItems.map((tag) => tag.TagKey));

  function toggle(tag: Tag) {
    const isSelected = selectedKeys.has(tag.TagKey);
    onPressSelectTags(
      isSelected
        ? selectedItems.filter(({ TagKey }) => TagKey !== tag.TagKey)
        : [...selectedItems, tag],
    );
  }

  function renderRow({ item: row }: ListRenderItemInfo<Row<Tag>>) {
    if (typeof row === 'string') return <SectionTitle style={categoryStyle} title={row} />;
    return (
      <FilterRow
        isChecked={selectedKeys.has(row.TagKey)}
        label={[row.Category, row.Label].filter(Boolean).join(': ')}
        onPress={() => toggle(row)}
        testId={String(row.TagKey)}
      >
        {renderTag(row)}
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
        <LongList
          data={rows}
          getItemType={kindOf}
          keyExtractor={keyOf}
          renderItem={renderRow}
          stickyHeaderIndices={headerIndices}
        />
      </View>
    </View>
  );
}

/** The name of a category, or a tag of the last one named. */
type Row<Tag = TagRecord> = string | Tag;

function toRows<Tag extends TagRecord>(tags: readonly Tag[]): Row<Tag>[] {
  // Those without a category come first, below no title.
  const sections = new Map<string, Row<Tag>[]>([['', []]]);
  for (const tag of tags) {
    const category = tag.Category ?? '';
    const section = sections.get(category);
    if (section) section.push(tag);
    else sections.set(category, [category, tag]);
  }
  return [...sections.values()].flat();
}

const kindOf = (row: Row) => typeof row;
const keyOf = (row: Row) => (typeof row === 'string' ? `Category ${row}` : String(row.TagKey));
