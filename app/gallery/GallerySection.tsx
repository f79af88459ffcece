/*
 * Gives the gallery pages their common frame: a titled section that holds framed, named examples.
 * A page wraps its examples in one section and puts each state of a component in an item of its
 * own. The section carries its title both as visible header text and as the label of its region,
 * so a browser test or screen reader can find it by name.
 */
import { appTheme, Colors, DozaraText } from 'app/kit';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

export function GallerySection({ title, children }: { title: string; children: ReactNode }) {
  return (
    <View aria-label={title} role="region" style={styles.section}>
      <DozaraText accessibilityRole="header" style={styles.title}>
        {title}
      </DozaraText>
      {children}
    </View>
  );
}

/**
 * Both flags are optional and independent, so one item can be blue and a row at once.
 */
type GalleryItemProps = { name: string; onBlue?: boolean; inRow?: boolean; children: ReactNode };

/** One component in one state, under the name of that state. */
export function GalleryItem({ name, onBlue, inRow, children }: GalleryItemProps) {
  // Later styles win, so `onBlue` replaces the white of `stage`, while a flag that is off adds
  // nothing.
  return (
    <View style={styles.item}>
      <DozaraText style={styles.name}>{name}</DozaraText>
      <View style={[styles.stage, onBlue && styles.onBlue, inRow && styles.row]}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { marginBottom: 32 },
  title: { marginBottom: 12, fontSize: 20, fontWeight: '700', color: appTheme.colors.darkText },
  item: { marginBottom: 16 },
  name: { marginBottom: 6, fontSize: 13, color: appTheme.colors.coolGray[600] },
  stage: {
    padding: 12,
    borderRadius: 8,
    borderWidth: 1,
    borderColor: appTheme.colors.coolGray[200],
    backgroundColor: Colors.White,
  },
  onBlue: { backgroundColor: Colors.Blue },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 12 },
});
