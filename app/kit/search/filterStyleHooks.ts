import { Platform, StyleSheet } from 'react-native';
import { Colors } from '../theme/colors';
import { getFontSizeForScreenSize } from '../theme/fontScaling';
import { readableWidth } from '../theme/readableWidth';
import { appTheme } from '../theme/theme';

const { blue, coolGray, gray, light, muted } = appTheme.colors;

/** The row of `SearchBar`, for pages that draw their own. */
export const useSearchBarStyles = () => searchBarStyles;
/** A page with a search row above sections of values to choose from. */
export const useFilterValueRenderItemStyles = () => filterValueStyles;
/** One of these values: a check box and a chip. */
export const useFilterRenderItemStyles = () => filterItemStyles;
/** A row that shows what was chosen, and opens the page to choose on. */
export const useStylesForDropDown = () => dropDownStyles;

const searchBarStyles = StyleSheet.create({
  /** As wide as the list below it. */
  inputContentContainer: {
    ...readableWidth,
    minHeight: 50,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    backgroundColor: appTheme.colors.white,
  },
  searchLabelContainer: {
    height: 50,
    justifyContent: 'center',
    paddingLeft: 14,
    paddingRight: 10,
  },
  searchIconStyle: { opacity: 0.5 },
  /** Safari zooms the page into a field with smaller letters. */
  textInput: {
    flex: 1,
    minWidth: 70,
    height: 50,
    padding: 0,
    color: Colors.Black,
    fontSize: 16,
    // Without a style of its own, the browser draws its usual ring whatever the width.
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  placeholderTextInput: { fontStyle: 'italic' },
  filterCountTextContainer: { justifyContent: 'center', paddingLeft: 8, paddingRight: 14 },
  filterCountText: { color: light[500], fontSize: 14, fontStyle: 'italic' },
});

const filterValueStyles = {
  ...searchBarStyles,
  ...StyleSheet.create({
    rootContainer: { flex: 1, backgroundColor: Colors.White },
    filterCountText: { color: light[500], fontSize: 14 },
    sectionHeaderContainer: {
      height: 29,
      justifyContent: 'center',
      paddingHorizontal: 12,
      backgroundColor: light[100],
    },
    sectionHeaderText: { color: muted[600], fontSize: 14 },
  }),
};

const filterItemStyles = StyleSheet.create({
  filterRenderItemContainer: {
    height: 48,
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: 1,
    borderBottomColor: muted[200],
  },
  checkboxContainer: { marginHorizontal: 12 },
  filterTextBase: { fontSize: 14 },
  itemContainer: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    padding: 5,
    borderRadius: 3,
  },
  openContainerStyle: { borderWidth: 2, borderStyle: 'dashed' },
  text: { color: Colors.Black, fontSize: getFontSizeForScreenSize(14) },
  openText: { textTransform: 'uppercase' },
  singleRowStyle: { flexWrap: 'nowrap' },
  icon: { marginRight: 2 },
  tagContainer: { flexDirection: 'row', alignItems: 'center', padding: 5, borderRadius: 6 },
});

const dropDownStyles = StyleSheet.create({
  dropDownContainer: {
    height: Platform.select({ android: 62, default: 60 }),
    flexDirection: 'row',
    alignItems: 'center',
    marginBottom: 8,
    borderWidth: 1,
    borderColor: gray[300],
  },
  dropDownTextContainer: { flexShrink: 1, width: '90%', paddingLeft: 12, overflow: 'hidden' },
  emptyDropDownTextContainer: { flexShrink: 1, width: '90%', paddingLeft: 12 },
  itemsToRenderContainer: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  titleText: { color: coolGray[600] },
  numberOfExcess: { color: blue[600] },
  iconContainer: { width: 48, alignItems: 'center', justifyContent: 'center' },
});
