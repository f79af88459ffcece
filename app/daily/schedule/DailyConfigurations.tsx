import type { WithGaps } from 'app/foundation/records';
import { ButtonPrimary, Colors, DozaraText, missingRows, PageScroll } from 'app/kit';
import { StatusBar, StyleSheet } from 'react-native';
import type { DailyConfiguration } from '../types';

type DailyConfigurationsProps = {
  dailyConfigurations: WithGaps<DailyConfiguration>;
  selectedDailyConfiguration?: DailyConfiguration;
  onSelectedDailyConfigurationChange: (dailyConfigurationKey: string) => void;
};

/** A blue page on which a person chooses what kind of day to see. */
export const DailyConfigurations = ({
  dailyConfigurations: { items, missing },
  selectedDailyConfiguration,
  onSelectedDailyConfigurationChange: onChange,
}: DailyConfigurationsProps) => (
  <PageScroll contentContainerStyle={styles.content} style={styles.page}>
    <StatusBar barStyle="light-content" />
    <DozaraText accessibilityRole="header" style={styles.heading}>
      Select a Configuration
    </DozaraText>
    {missingRows(missing, 'configuration')}
    {items.map(({ DailyConfigurationKey: key, Name }) => {
      const isSelected = key === selectedDailyConfiguration?.DailyConfigurationKey;
      return (
        <ButtonPrimary
          color={isSelected ? undefined : Colors.DarkBlue}
          iconRight={isSelected ? 'check' : 'chevron-right'}
          key={key}
          onPress={() => onChange(key)}
          text={Name || 'Unnamed'}
        />
      );
    })}
  </PageScroll>
);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.Blue },
  content: {
    width: '100%',
    maxWidth: 600,
    alignSelf: 'center',
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 24,
  },
  heading: {
    marginBottom: 8,
    color: Colors.White,
    fontSize: 20,
    fontWeight: 'bold',
    textAlign: 'center',
  },
});
