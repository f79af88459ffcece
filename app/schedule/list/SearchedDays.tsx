import type { CompanyDateConventions, DozaraDate } from 'app/foundation/dates';
import { appTheme, BasicButton, CenteredSpinner, Colors, DozaraText } from 'app/kit';
import { StyleSheet, View } from 'react-native';

type SearchedDaysProps = {
  startDay: DozaraDate;
  endDay: DozaraDate;
  company: CompanyDateConventions;
  isLoadingMore: boolean;
  onSearchFurther: () => void;
};

/** Ends a search: only loaded days can be searched, and a match may lie behind them. */
export function SearchedDays(props: SearchedDaysProps) {
  const { company } = props;
  const [first, last] = [props.startDay, props.endDay].map((day) =>
    day.formatAsLongMonthDayAndYearForCompany(company),
  );
  return (
    <View style={styles.end}>
      <DozaraText style={styles.text}>{`Searched from ${first} to ${last}.`}</DozaraText>
      <View style={styles.next}>
        {props.isLoadingMore ? (
          <CenteredSpinner />
        ) : (
          <BasicButton
            backgroundColor={Colors.Blue}
            onPress={props.onSearchFurther}
            style={styles.button}
            textColor={Colors.White}
            title="Search Further"
          />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  end: { alignItems: 'center', gap: 12, padding: 20 },
  text: { color: appTheme.colors.coolGray[500], fontSize: 14, textAlign: 'center' },
  /** Keeps its place while the next days come. */
  next: { height: 48, justifyContent: 'center' },
  button: { minWidth: 160 },
});
