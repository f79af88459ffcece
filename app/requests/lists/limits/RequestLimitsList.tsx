import { appTheme, Colors, DozaraText, lineBelow, NothingHere, PageScroll } from 'app/kit';
import { StyleSheet, View } from 'react-native';
import type { RequestLimit } from '../../state';

/** Where a limit sets no maximum. */
const NONE = 'n/a';

const COLUMNS = { Curr: 'Current', Max: 'Max', Rem: 'Remaining' } as const;
type Group = { title: string; field: 'RequestCount' | 'RequestTotal' };

const GROUPS: Group[] = [
  { title: 'Request', field: 'RequestCount' },
  { title: 'Total', field: 'RequestTotal' },
];

export function RequestLimitsList({ requestLimits }: { requestLimits: readonly RequestLimit[] }) {
  const groups = GROUPS.filter(({ field }) =>
    requestLimits.some((limit) => limit[`${field}Max`] !== NONE),
  );
  if (!groups.length) {
    return <NothingHere text="There are no request limits for this staff member" />;
  }

  const name = [styles.name, groups.length === 1 && styles.wideName];
  const cell = [styles.cell, { width: groups.length > 1 ? 40 : 80 }];
  return (
    <PageScroll contentContainerStyle={styles.table}>
      <View style={styles.header}>
        <View style={name} />
        {groups.map(({ title }) => (
          <DozaraText
            key={title}
            style={[styles.groupTitle, { width: groups.length > 1 ? 120 : 240 }]}
          >
            {title}
          </DozaraText>
        ))}
      </View>
      <View style={[styles.header, styles.lastHeader]}>
        <DozaraText style={[name, styles.bold]}>Name/Dates</DozaraText>
        {groups.flatMap(({ field }) =>
          Object.keys(COLUMNS).map((title) => (
            <DozaraText key={field + title} style={[cell, styles.columnTitle]}>
              {title}
            </DozaraText>
          )),
        )}
      </View>
      {requestLimits.map((limit) => (
        <View
          accessibilityLabel={describe(limit, groups)}
          accessible
          key={limit.RequestLimitKey}
          role="group"
          style={styles.row}
        >
          <View style={name}>
            <DozaraText>{limit.RequestLimitName}</DozaraText>
            <DozaraText style={styles.dates}>{shortenYears(limit.DateRange)}</DozaraText>
          </View>
          {groups.flatMap(({ field }) =>
            Object.values(COLUMNS).map((column) => (
              <DozaraText key={field + column} style={cell}>
                {limit[`${field}${column}`]}
              </DozaraText>
            )),
          )}
        </View>
      ))}
    </PageScroll>
  );
}

/** "1/1/2027" takes more room than there is. A year that comes first stays whole: "27-01-12" is no date. */
const shortenYears = (dates: string | null) => dates?.replace(/([/.-])20(\d\d)\b/g, '$1$2');

/** A voice that reads numbers alone tells nothing. */
function describe(limit: RequestLimit, groups: Group[]): string {
  const amounts = groups.map(
    ({ title, field }) =>
      `${title}: ${limit[`${field}Current`]} of ${limit[`${field}Max`]}, ${limit[`${field}Remaining`]} remaining`,
  );
  return [limit.RequestLimitName, limit.DateRange, ...amounts].filter(Boolean).join(', ');
}

const line = { ...lineBelow } as const;

const styles = StyleSheet.create({
  table: { paddingBottom: 88 },
  header: { flexDirection: 'row', alignItems: 'center', backgroundColor: Colors.GridOffWhite },
  lastHeader: line,
  row: { ...line, flexDirection: 'row', alignItems: 'center' },
  /** On the narrowest phones the numbers make room for it, in every row alike. */
  name: { flex: 1, minWidth: 98, paddingVertical: 8, paddingLeft: 10, paddingRight: 4 },
  /** The dates stay in one line. */
  wideName: { minWidth: 160 },
  bold: { fontWeight: 'bold' },
  dates: { color: appTheme.colors.coolGray[600], fontSize: 12, lineHeight: 17 },
  groupTitle: { flexShrink: 1, paddingTop: 8, fontWeight: 'bold', textAlign: 'center' },
  columnTitle: { minHeight: 0 },
  cell: { flexShrink: 1, minHeight: 50, fontSize: 13, lineHeight: 50, textAlign: 'center' },
});
