import { getNow } from 'app/foundation/dates';
import {
  clearDataInLocalStorage,
  LocalStorageSections,
  storeDataInLocalStorage,
} from 'app/foundation/localStorage';
import { Colors, choiceProps, DialogInput, DozaraText, Pressable } from 'app/kit';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DeveloperButton } from './DeveloperButton';
import type { DateSection } from './useStoredDates';

const CHOICES: [label: string, section: DateSection][] = [
  ['Last Crash Date', LocalStorageSections.LastCrash],
  ['Last Review Prompt', LocalStorageSections.LastReviewPromptAttempt],
  ['Seeded Eligibility', LocalStorageSections.SeededAppReviewElgibilityDate],
];

/** A sign and four digits: no date is further away than the calendar reaches. */
const LONGEST_OFFSET = 5;

interface StorageSectionManipulatorProps {
  onReadFromStorage: () => void;
}

export function StorageSectionManipulator({ onReadFromStorage }: StorageSectionManipulatorProps) {
  const [section, setSection] = useState<DateSection>(LocalStorageSections.LastCrash);
  const [offset, setOffset] = useState('');
  const target = offset ? getNow().addDays(Math.trunc(Number(offset)) || 0) : undefined;

  async function store() {
    if (!target) return;
    await storeDataInLocalStorage(section, target.toISOString());
    onReadFromStorage();
  }

  async function clear() {
    await clearDataInLocalStorage(section);
    onReadFromStorage();
  }

  return (
    <View style={styles.block}>
      <DozaraText role="heading" style={styles.title}>
        Set/Extend Storage Section
      </DozaraText>
      <View role="radiogroup">
        {CHOICES.map(([label, choice]) => (
          <Pressable
            {...choiceProps(choice === section)}
            aria-label={label}
            key={choice}
            onPress={() => setSection(choice)}
            style={styles.choice}
          >
            <View style={[styles.mark, choice === section && styles.chosen]} />
            <DozaraText style={styles.text}>{label}</DozaraText>
          </Pressable>
        ))}
      </View>
      <DozaraText style={styles.text}>Day 𝞓</DozaraText>
      <DialogInput
        maxLength={LONGEST_OFFSET}
        onChangeText={setOffset}
        placeholder="-28"
        value={offset}
      />
      {target && <DozaraText style={styles.text}>{target.formatAsMonthDayYear()}</DozaraText>}
      <View style={styles.buttons}>
        <DeveloperButton onPress={store} style={styles.button} title="Add" />
        <DeveloperButton onPress={clear} style={styles.button} title="Clear" />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  block: {
    gap: 8,
    padding: 12,
    borderWidth: 1,
    borderRadius: 6,
    borderColor: Colors.MediumLightGrey,
  },
  title: { fontSize: 16, fontWeight: '600' },
  choice: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 10 },
  mark: { width: 18, height: 18, borderWidth: 2, borderRadius: 9, borderColor: Colors.Blue },
  chosen: { borderWidth: 6 },
  text: { fontSize: 15 },
  buttons: { flexDirection: 'row', gap: 12 },
  button: { flex: 1 },
});
