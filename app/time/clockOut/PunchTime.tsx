import { DateFormatPatterns } from 'app/foundation/dates';
import { useAppSelector } from 'app/foundation/state';
import { DozaraText } from 'app/kit';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { StyleSheet } from 'react-native';
import { readPunchTime } from '../state';

/** Day and time by the company's clock, such as "TUE Mar 10 7:05p". */
export function PunchTime({ time }: { time?: string | null }) {
  const company = useAppSelector(getSelectedCompanyOrThrow);
  if (!time) return <DozaraText style={styles.time}>--</DozaraText>;

  const moment = readPunchTime(time, company);
  const timeOfDay = moment.formatAsTimeForCompany(company).replace(/ ([ap])m$/i, shortHalf);
  return (
    <DozaraText style={styles.time}>
      <DozaraText style={styles.weekday}>
        {moment.format(DateFormatPatterns.shortDayOfWeek).toUpperCase()}
      </DozaraText>
      {` ${moment.formatAsShortMonthAndDayForCompany(company)} ${timeOfDay}`}
    </DozaraText>
  );
}

const shortHalf = (_half: string, letter: string) => letter.toLowerCase();

const styles = StyleSheet.create({
  time: { flex: 1, textAlign: 'center' },
  weekday: { fontWeight: '600' },
});
