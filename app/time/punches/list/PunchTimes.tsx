import { DozaraDate } from 'app/foundation/dates';
import { useAppSelector } from 'app/foundation/state';
import { appTheme, DozaraText, labelStyles } from 'app/kit';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { WallText } from '../../state';
import type { ManagedTimePunch } from '../managedPunches';

type PunchTimesProps = {
  punch: ManagedTimePunch;
  /** What stands above them says already which column is which. */
  isUntitled?: boolean;
  /** It was never clocked: its times are those of the assignment. */
  isMissing?: boolean;
};

/** When a punch began and ended, and how long it was. */
export function PunchTimes({ punch, isUntitled = false, isMissing = false }: PunchTimesProps) {
  const { IsStruck, IsTimeClockActualTimeDisplayEnabled: isActualShown } = punch;
  const look = { isUntitled, isMissing, isStruck: IsStruck };
  return (
    <View style={styles.columns}>
      <TimeColumn
        {...look}
        actual={isActualShown ? punch.ActualStartDateTimeLocal : undefined}
        time={punch.EffectiveStartDateTimeLocal}
        title="IN"
      />
      <TimeColumn
        {...look}
        actual={isActualShown ? punch.ActualEndDateTimeLocal : undefined}
        time={punch.EffectiveEndDateTimeLocal}
        title="OUT"
      />
      <ManageTimePunchDetailDuration isPending={isUntitled} punch={isMissing ? undefined : punch} />
    </View>
  );
}

type TimeColumnProps = {
  title: string;
  time?: WallText;
  actual?: WallText;
  isUntitled: boolean;
  isMissing: boolean;
  isStruck: boolean;
};

function TimeColumn({ title, time, actual, isUntitled, isMissing, isStruck }: TimeColumnProps) {
  const company = useAppSelector(getSelectedCompanyOrThrow);
  const date = time && new DozaraDate(time);
  const struck = isStruck && labelStyles.struckText;
  return (
    <Titled title={isUntitled ? '' : title}>
      {date && (
        <>
          <DozaraText style={struck}>{date.formatAsDateForCompany(company)}</DozaraText>
          <DozaraText style={[styles.value, struck]}>
            {isMissing ? NO_VALUE : date.formatAsTimeForCompany(company)}
          </DozaraText>
        </>
      )}
      {actual && actual !== time && (
        <DozaraText style={[styles.actual, struck]}>
          ({new DozaraDate(actual).formatAsTimeForCompany(company)})
        </DozaraText>
      )}
    </Titled>
  );
}

const NO_VALUE = '--';

/** Without a punch nobody knows. */
function ManageTimePunchDetailDuration({
  punch,
  isPending,
}: {
  punch?: ManagedTimePunch;
  isPending: boolean;
}) {
  const struck = punch?.IsStruck && labelStyles.struckText;
  const parts = [
    { unit: 'hrs', value: punch ? punch.DurationHours : NO_VALUE },
    { unit: 'min', value: punch ? punch.DurationMinutes : NO_VALUE },
  ];
  return (
    <Titled title={isPending ? '' : 'DURATION'}>
      <View style={styles.duration}>
        {parts
          .filter(({ value }) => value !== undefined && value !== '')
          .map(({ unit, value }) => (
            <View key={unit}>
              <DozaraText style={[styles.value, struck]}>{value}</DozaraText>
              <DozaraText style={[styles.unit, struck]}>{unit}</DozaraText>
            </View>
          ))}
      </View>
    </Titled>
  );
}

const Titled = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.column}>
    {title !== '' && <DozaraText style={styles.title}>{title}</DozaraText>}
    {children}
  </View>
);

const styles = StyleSheet.create({
  columns: { flexDirection: 'row', gap: 8, padding: 10 },
  column: { flex: 1 },
  title: { color: appTheme.colors.coolGray[600], fontSize: 12, fontWeight: 'bold' },
  value: { fontSize: 20, fontWeight: 'bold' },
  actual: { color: appTheme.colors.coolGray[600], fontStyle: 'italic' },
  duration: { flexDirection: 'row', gap: 12 },
  unit: { color: appTheme.colors.coolGray[600], fontSize: 12 },
});
