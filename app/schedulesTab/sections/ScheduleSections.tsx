import type { ListRenderItemInfo } from '@shopify/flash-list';
import { KeptList } from 'app/answers';
import { appTheme, DozaraText, missingRows, ProgressBar, TouchButton } from 'app/kit';
import type { ViewData } from 'app/schedule/state';
import { useMemo } from 'react';
import { StyleSheet } from 'react-native';
import { ChevronIcon, LinkItemIcon } from '../LinkItemIcon';
import { ListRow } from '../ListRow';
import type { OpenSchedule } from '../opening/openSchedule';
import { useScheduleOpener } from '../opening/useScheduleOpener';
import type { ScheduleSection } from './buildSections';

type ScheduleSectionsProps = {
  sections: ScheduleSection[];
  opening: OpenSchedule;
  /** From a page of the web, which lay over this list. */
  onReturn?: () => void;
  onPressCollection?: (section: ScheduleSection) => void;
};

/** Schedules to open, under the names of their sections. */
export function ScheduleSections(props: ScheduleSectionsProps) {
  const { sections, opening, onReturn, onPressCollection } = props;
  const { open, openingUrl } = useScheduleOpener(opening, onReturn);
  const rows = useMemo(() => sections.flatMap(toRows), [sections]);
  const titles = useMemo(() => rows.flatMap((row, index) => ('title' in row ? index : [])), [rows]);

  function renderRow({ item: row }: ListRenderItemInfo<Row>) {
    if ('title' in row) return <SectionTitle title={row.title} />;
    if ('missing' in row) return missingRows(row.missing, 'schedule') ?? null;
    if ('collection' in row) {
      return (
        <TouchButton
          onPress={() => onPressCollection?.(row.collection)}
          style={[styles.section, styles.collection]}
        >
          <SectionTitle title={row.collection.title} />
          <ChevronIcon />
        </TouchButton>
      );
    }
    const { name = '', publicUrl } = row.view;
    const isOpening = publicUrl !== undefined && publicUrl === openingUrl;
    return (
      <ListRow onPress={() => open(row.view)} title={name}>
        {isOpening ? <ProgressBar /> : <LinkItemIcon item={row.view} />}
      </ListRow>
    );
  }

  return (
    <KeptList
      data={rows}
      extraData={openingUrl}
      getItemType={kindOf}
      keyExtractor={keyOf}
      renderItem={renderRow}
      stickyHeaderIndices={titles}
    />
  );
}

type Row = { key: string } & (
  | { title: string }
  | { view: ViewData }
  | { missing: number }
  /** Has a page of its own. */
  | { collection: ScheduleSection }
);

function toRows(section: ScheduleSection): Row[] {
  const { key, title, data, missing, linkList } = section;
  if (linkList) return [{ key, collection: section }];
  return [
    ...(title ? [{ key, title }] : []),
    ...data.map((view, index) => ({ key: `${key} ${index}`, view })),
    ...(missing ? [{ key: `${key} missing`, missing }] : []),
  ];
}

const keyOf = (row: Row) => row.key;
const kindOf = (row: Row) => ('title' in row ? 'title' : 'row');

function SectionTitle({ title }: { title: string }) {
  return (
    <DozaraText accessibilityRole="header" numberOfLines={1} style={[styles.section, styles.title]}>
      {title}
    </DozaraText>
  );
}

const styles = StyleSheet.create({
  section: { backgroundColor: appTheme.colors.coolGray[100] },
  collection: {
    minHeight: 60,
    flexDirection: 'row',
    alignItems: 'center',
    paddingRight: 16,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: appTheme.colors.muted[300],
  },
  title: {
    flexGrow: 1,
    flexShrink: 1,
    paddingHorizontal: 16,
    paddingVertical: 8,
    color: appTheme.colors.coolGray[600],
    fontSize: 14,
    fontWeight: 'bold',
  },
});
