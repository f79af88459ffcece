import { FilterTags, filteredApproversText, type TagRecord } from 'app/kit';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GalleryItem, GallerySection } from './GallerySection';

const CATEGORIES = {
  Department: ['Intensive Care', 'Recovery', 'Emergency', 'Operating Rooms'],
  'Certified for': ['Pediatrics', 'Cardiac Surgery and Extracorporeal Circulation', 'Trauma'],
  Building: Array.from({ length: 40 }, (_, index) => `Floor ${index}`),
};
const COLORS = ['1D5A96', '2F7D32', 'A94442', 'FFCF3A'];

const tags: TagRecord[] = Object.entries(CATEGORIES)
  .flatMap(([Category, labels]) => labels.map((Label) => ({ Category, Label })))
  .map((tag, TagKey) => ({
    ...tag,
    TagKey,
    Style: {
      ColorBackgroundHex: COLORS[TagKey % 4],
      ColorForegroundHex: TagKey % 4 === 3 ? '000000' : 'FFFFFF',
    },
  }));
const approvers = tags.map(({ TagKey }) => ({ approverUserKey: TagKey }));

/** Each tag leaves one approver, and each change is looked up until the next one is made. */
export function Filters() {
  const [selection, setSelection] = useState<TagRecord[]>([]);
  return (
    <GallerySection title="Tag filter">
      <GalleryItem name="FilterTags">
        <View style={styles.page}>
          <FilterTags
            filteredText={filteredApproversText(
              approvers,
              selection.map(({ TagKey }) => TagKey),
              selection.length,
            )}
            instructionText="Select tags below to filter your available approvers"
            isLoading={selection.length % 2 === 1}
            onPressSelectTags={setSelection}
            selectedItems={selection}
            tags={tags}
          />
        </View>
      </GalleryItem>
    </GallerySection>
  );
}

const styles = StyleSheet.create({ page: { height: 568 } });
