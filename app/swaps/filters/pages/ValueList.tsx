import type { ListRenderItemInfo } from '@shopify/flash-list';
import { FilterType } from 'app/foundation/sharedTypes';
import { DozaraText, FilterRow, SearchedList, useFilterValueRenderItemStyles } from 'app/kit';
import { useMemo } from 'react';
import { View } from 'react-native';
import type { FilterSelection } from '../../state';
import { type AnyFilterValue, isChosen } from '../chosenValues';
import { getTitleForFilterType } from '../filterTexts';
import { FilterLabel, FilterTagLabel } from './FilterLabel';

export interface ValueGroup {
  filterType: FilterType;
  filterValues: readonly AnyFilterValue[];
}

type ValueListProps = {
  groups: readonly ValueGroup[];
  searchText: string;
  selection: FilterSelection;
  onToggle: (type: FilterType, value: AnyFilterValue) => void;
  /** Of a section that has no title of its own. */
  title: string;
  /** How the test identifiers of the rows begin. */
  testPrefix: string;
};

/** Values to choose from, each kind below its name. */
export function ValueList({
  groups,
  searchText,
  selection,
  onToggle,
  title,
  testPrefix,
}: ValueListProps) {
  const rows = useMemo(() => toRows(groups, searchText, title), [groups, searchText, title]);
  const headerIndices = useMemo(
    () => rows.flatMap((row, index) => (typeof row === 'string' ? index : [])),
    [rows],
  );

  function renderRow({ item: row }: ListRenderItemInfo<Row>) {
    if (typeof row === 'string') return <SectionHeader title={row} />;
    const { section, type, value } = row;
    const Chip = TAGS.includes(type) ? FilterTagLabel : FilterLabel;
    return (
      <FilterRow
        isChecked={isChosen(selection, type, value)}
        label={value.category ? `${value.category}: ${value.label}` : value.label}
        onPress={() => onToggle(type, value)}
        testId={`${testPrefix}:${section.replace(' ', '')}:${value.label}`}
      >
        <Chip item={value} />
      </FilterRow>
    );
  }

  return (
    <SearchedList
      data={rows}
      extraData={selection}
      getItemType={kindOf}
      keyExtractor={keyOf}
      renderItem={renderRow}
      searchedFor={searchText}
      stickyHeaderIndices={headerIndices}
    />
  );
}

function SectionHeader({ title }: { title: string }) {
  const { sectionHeaderContainer, sectionHeaderText } = useFilterValueRenderItemStyles();
  return (
    <View style={sectionHeaderContainer}>
      <DozaraText accessibilityRole="header" style={sectionHeaderText}>
        {title.toUpperCase()}
      </DozaraText>
    </View>
  );
}

const TAGS: readonly FilterType[] = [FilterType.StaffTag, FilterType.TaskTag];

/** The name of a section, or a value of the last one named. */
type Row = string | { section: string; type: FilterType; value: AnyFilterValue };

function toRows(groups: readonly ValueGroup[], searchText: string, title: string): Row[] {
  const wanted = searchText.trim().toLowerCase();
  return groups.filter(isKnown).flatMap(({ filterType: type, filterValues }) => {
    const section = getTitleForFilterType(type) || title;
    const found = filterValues.filter(({ label }) => label?.toLowerCase().includes(wanted));
    return found.length > 0 ? [section, ...found.map((value) => ({ section, type, value }))] : [];
  });
}

/** The service may know more kinds than this app. */
const isKnown = ({ filterType }: ValueGroup) => filterType in FilterType;

const kindOf = (row: Row) => typeof row;
/** A value and a tag may have the same key. */
const keyOf = (row: Row) => (typeof row === 'string' ? row : `${row.type} ${row.value.key}`);
