/*
 * Flattens the sections into one list of rows, because FlashList takes flat data and finds its
 * sticky headers by index. A row is a title, a view or a collection, and the property it carries
 * decides how it is drawn and what a press does. Views go to the opener, whose openingUrl comes
 * back to mark the row that is loading; collections go to the caller.
 */
import { FlashList, type ListRenderItemInfo } from '@shopify/flash-list';
import { appTheme, DozaraText, ProgressBar, STICKY_HEADERS } from 'app/kit';
import { useMemo } from 'react';
import { StyleSheet } from 'react-native';
import type { ViewData } from '../state';
import { ChevronIcon, LinkItemIcon } from './LinkItemIcon';
import { ListRow } from './ListRow';
import type { ScheduleSection } from './scheduleSections';
import { useScheduleOpener } from './useScheduleOpener';

type ScheduleSectionsProps = {
  sections: ScheduleSection[];
  /** Told once a schedule that was opened stands among those viewed last. */
  onViewed?: () => void;
  onPressCollection?: (section: ScheduleSection) => void;
};

/** Schedules to open, under the names of their sections. */
export function ScheduleSections(props: ScheduleSectionsProps) {
  const { sections, onViewed, onPressCollection } = props;
  const { open, openingUrl } = useScheduleOpener(onViewed);
  const rows = useMemo(() => sections.flatMap(toRows), [sections]);
  // Positions of the titles among the rows. Two titled sections with two views each give [0, 3].
  const titles = useMemo(() => rows.flatMap((row, index) => ('title' in row ? index : [])), [rows]);

  function renderRow({ item: row }: ListRenderItemInfo<Row>) {
    if ('title' in row) {
      return (
        <DozaraText accessibilityRole="header" numberOfLines={1} style={styles.title}>
          {row.title}
        </DozaraText>
      );
    }
    if ('collection' in row) {
      return (
        <ListRow onPress={() => onPressCollection?.(row.collection)} title={row.collection.title}>
          <ChevronIcon />
        </ListRow>
      );
    }
    const { name = '', publicUrl } = row.view;
    // The check for undefined matters: while nothing is opening, openingUrl is undefined too, and
    // each view without a publicUrl would show progress.
    const isOpening = publicUrl !== undefined && publicUrl === openingUrl;
    return (
      <ListRow onPress={() => open(row.view)} title={name}>
        {isOpening ? <ProgressBar /> : <LinkItemIcon item={row.view} />}
      </ListRow>
    );
  }

  // The rows stay the same array while a page opens, so extraData is what tells the list to draw
  // them again.
  return (
    <FlashList
      data={rows}
      extraData={openingUrl}
      getItemType={kindOf}
      keyExtractor={keyOf}
      renderItem={renderRow}
      stickyHeaderConfig={STICKY_HEADERS}
      stickyHeaderIndices={titles}
    />
  );
}

type Row = { key: string } & (
  | { title: string }
  | { view: ViewData }
  /** Has a page of its own. */
  | { collection: ScheduleSection }
);

/**
 * Used as a flatMap callback, so `place` is the index of the section. A view that stands in
 * sections 0 and 1 gets separate keys, such as '0 2' and '1 0'. A section without a title gives
 * its views alone.
 */
function toRows(section: ScheduleSection, place: number): Row[] {
  // Two collections may have one name, and share links.
  const key = String(place);
  if (section.linkList) return [{ key, collection: section }];
  const views = section.data.map((view, index) => ({ key: `${place} ${index}`, view }));
  return section.title ? [{ key, title: section.title }, ...views] : views;
}

const keyOf = (row: Row) => row.key;
const kindOf = (row: Row) => ('title' in row ? 'title' : 'row');

/**
 * The title needs a background of its own, since rows pass beneath it while it sticks.
 */
const styles = StyleSheet.create({
  title: {
    paddingHorizontal: 16,
    paddingVertical: 8,
    backgroundColor: appTheme.colors.coolGray[100],
    color: appTheme.colors.coolGray[600],
    fontSize: 14,
    fontWeight: 'bold',
  },
});
