import {
  CheckBox,
  Colors,
  DozaraIcon,
  DozaraText,
  FilterIcon,
  getFontSizeForScreenSize,
  IconStyle,
  IconType,
  TouchButton,
} from 'app/kit';
import { StyleSheet, View } from 'react-native';
import { columnStyles } from './columns';
import { ColumnSortType, getSortIconName, getSortType, TrackerColumn } from './sorting';
import { isFilterApplied, type TrackerView } from './trackerView';

type TrackerHeaderProps = {
  view: TrackerView;
  onTickAll: () => void;
  onSort: (column: SortedColumn) => void;
  onFilter: () => void;
};

type SortedColumn = TrackerColumn.MessageSent | TrackerColumn.Staff;

/** The names of the columns: a press sorts or filters by them. */
export const TrackerHeader = ({ view, onTickAll, onSort, onFilter }: TrackerHeaderProps) => (
  <View style={[columnStyles.row, styles.header]}>
    <View style={[columnStyles.cell, columnStyles.tick]}>
      <CheckBox checked={view.isSelectedAll} label="Select all" onPress={onTickAll} />
    </View>
    <SortButton
      column={TrackerColumn.MessageSent}
      onSort={onSort}
      style={columnStyles.sent}
      title={'Message\nSent'}
      view={view}
    />
    <TouchButton
      accessibilityLabel={isFilterApplied(view) ? 'Status, filtered' : 'Status'}
      onPress={onFilter}
      style={[columnStyles.cell, columnStyles.status]}
    >
      <DozaraText style={styles.title}>Status</DozaraText>
      <FilterIcon fa5Style={isFilterApplied(view) ? IconStyle.Solid : IconStyle.Light} />
    </TouchButton>
    <SortButton
      column={TrackerColumn.Staff}
      onSort={onSort}
      style={columnStyles.staff}
      title="Staff"
      view={view}
    />
  </View>
);

type SortButtonProps = Pick<TrackerHeaderProps, 'view' | 'onSort'> & {
  column: SortedColumn;
  title: string;
  style: object;
};

function SortButton({ column, title, view, style, onSort }: SortButtonProps) {
  const sortType = getSortType(view, column);
  return (
    <TouchButton
      accessibilityLabel={`${title.replace('\n', ' ')}${SPOKEN[sortType]}`}
      onPress={() => onSort(column)}
      style={[columnStyles.cell, style]}
    >
      <DozaraText style={styles.title}>{title}</DozaraText>
      <DozaraIcon
        iconName={getSortIconName(sortType)}
        iconSize={5}
        iconType={IconType.FontAwesome5Pro}
        overrideColor={Colors.Black}
      />
    </TouchButton>
  );
}

const SPOKEN = {
  [ColumnSortType.None]: '',
  [ColumnSortType.Default]: '',
  [ColumnSortType.Ascending]: ', ascending',
  [ColumnSortType.Descending]: ', descending',
};

const styles = StyleSheet.create({
  header: { backgroundColor: Colors.GridOffWhite },
  title: { fontSize: getFontSizeForScreenSize(14), fontWeight: 'bold' },
});
