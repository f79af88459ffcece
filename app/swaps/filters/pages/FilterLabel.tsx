import { DozaraText, scheduleFormatters, TagLabel, useFilterRenderItemStyles } from 'app/kit';
import { projectStyle } from 'app/schedule/state';
import { Platform, StyleSheet, View } from 'react-native';
import type { FilterValue } from '../../state';

type FilterLabelProps = { item: FilterValue<string | number>; testProperty?: string };

/** A value to filter by, in its own colours. */
export function FilterLabel({ item, testProperty }: FilterLabelProps) {
  const { itemContainer, openContainerStyle, text, openText } = useFilterRenderItemStyles();
  const { ColorForegroundHex, ColorBackgroundHex } = projectStyle(item.style);
  const color = scheduleFormatters.formatColor(ColorForegroundHex);
  const backgroundColor = scheduleFormatters.formatColor(ColorBackgroundHex);
  return (
    <View
      style={[
        itemContainer,
        { backgroundColor },
        item.isOpenFilter && [openContainerStyle, { borderColor: color }],
      ]}
      testID={testProperty}
    >
      <DozaraText
        ellipsizeMode={CUT_END}
        numberOfLines={1}
        style={[text, color !== undefined && { color }, item.isOpenFilter && openText]}
      >
        {item.label}
      </DozaraText>
    </View>
  );
}

const CUT_END = Platform.select({ ios: 'clip', default: 'tail' } as const);

type FilterTagLabelProps = FilterLabelProps & { limitToOneLine?: boolean };

/** A tag that stands for several values. */
export function FilterTagLabel({ item, testProperty, limitToOneLine }: FilterTagLabelProps) {
  const { label, category, style } = item;
  return (
    <View style={styles.tag} testID={testProperty}>
      <TagLabel
        numberOfLines={limitToOneLine ? 1 : undefined}
        tag={{ Label: label, Category: category ?? undefined, Style: projectStyle(style) }}
      />
    </View>
  );
}

/** The tag's own room above it would put it below the values beside it. */
const styles = StyleSheet.create({ tag: { marginTop: -3 } });
