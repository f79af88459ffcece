import type { DozaraDate } from 'app/foundation/dates';
import { useAppSelector } from 'app/foundation/state';
import { appTheme, Colors, DozaraText, lineBelow } from 'app/kit';
import { ViewTypeSelector, type ViewTypeSelectorProps } from 'app/schedule';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { StyleSheet, View } from 'react-native';

type RealTimeHeaderProps = {
  currentDay: DozaraDate;
  /** When the service last answered: what is shown may have changed since. */
  loadedAt?: DozaraDate;
  viewTypeSelectOptions?: ViewTypeSelectorProps;
};

export function RealTimeHeader(props: RealTimeHeaderProps) {
  const { currentDay, loadedAt, viewTypeSelectOptions } = props;
  const company = useAppSelector(getSelectedCompanyOrThrow);
  return (
    <View style={styles.header}>
      <View style={styles.texts}>
        <DozaraText accessibilityRole="header" style={styles.day}>
          {currentDay.formatAsLongDate()}
        </DozaraText>
        {loadedAt && (
          <DozaraText style={styles.time}>
            {`as of ${loadedAt.formatAsTimeForCompany(company)}`}
          </DozaraText>
        )}
      </View>
      {viewTypeSelectOptions && <ViewTypeSelector {...viewTypeSelectOptions} />}
    </View>
  );
}

const styles = StyleSheet.create({
  header: {
    height: 65,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 12,
    ...lineBelow,
    backgroundColor: Colors.White,
  },
  texts: { flex: 1, gap: 2 },
  day: { color: Colors.Black, fontSize: 16, fontWeight: 'bold' },
  time: { color: appTheme.colors.coolGray[600], fontSize: 14 },
});
