import { useAppSelector } from 'app/foundation/state';
import { appTheme, Colors, DozaraText, PageScroll, SvgPendingIcon } from 'app/kit';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { wideTitleOptions } from 'app/session/navigation';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { SvgRedTriangleIcon } from '../month/SvgRedTriangleIcon';
import { selfSchedulingSelectors } from '../state';
import { formatPeriodMoment } from './periodTexts';

/** What the marks of a period mean, and how to use it. */
export function SelfSchedulingInfoPage() {
  const period = useAppSelector(selfSchedulingSelectors.getSelectedSelfSchedulingPeriod);
  if (!period) return null;
  return (
    <PageScroll style={styles.page}>
      <SelfSchedulingInfoBanner lockDate={period.lockDateTime} />
      <Section title="Legend">
        <View style={styles.legend}>
          <Mark
            icon={<SvgRedTriangleIcon height={16} width={16} />}
            text="All Shifts at Capacity"
          />
          <Mark icon={<SvgPendingIcon />} text="Pending Request" />
        </View>
      </Section>
      <Section title="Instructions">
        {INSTRUCTIONS.map((text, index) => (
          <Point key={text} mark={`${index + 1}.`} text={text} />
        ))}
      </Section>
      <Section title="Features">
        {FEATURES.map((text) => (
          <Point key={text} text={text} />
        ))}
      </Section>
      <Section title="Details">
        {DETAILS.map((text) => (
          <Point key={text} text={text} />
        ))}
        <Point
          text={
            <DozaraText>
              Pending requests <SvgPendingIcon style={styles.inText} /> are included in target
              calculations.
            </DozaraText>
          }
        />
      </Section>
    </PageScroll>
  );
}

SelfSchedulingInfoPage.navigationOptions = wideTitleOptions('Information', {
  testProperty: 'SelfSchedulingInfoPage:Back',
});

function SelfSchedulingInfoBanner({ lockDate }: { lockDate: string }) {
  const company = useAppSelector(getSelectedCompanyOrThrow);
  const { day, time } = formatPeriodMoment(lockDate, company);
  return (
    <View style={styles.banner}>
      <DozaraText style={styles.closing}>
        Self scheduling will close on{' '}
        <DozaraText style={styles.bold}>
          {day} at {time}
        </DozaraText>
      </DozaraText>
    </View>
  );
}

function Section({ title, children }: { title: string; children: ReactNode }) {
  return (
    <View style={styles.section}>
      <DozaraText accessibilityRole="header" style={[styles.text, styles.bold]}>
        {title}
      </DozaraText>
      {children}
    </View>
  );
}

function Mark({ icon, text }: { icon: ReactNode; text: string }) {
  return (
    <View style={styles.mark}>
      {icon}
      <DozaraText style={styles.text}>{text}</DozaraText>
    </View>
  );
}

const Point = ({ mark = '•', text }: { mark?: string; text: ReactNode }) => (
  <View style={styles.point}>
    <DozaraText style={[styles.text, styles.pointMark]}>{mark}</DozaraText>
    <DozaraText style={[styles.text, styles.pointText]}>{text}</DozaraText>
  </View>
);

const INSTRUCTIONS = [
  'Select a day on the calendar to access assignment options.',
  'Keep an eye on your progress for the scheduling period in the Targets tab.',
];
const FEATURES = [
  'Try “Quick Select” if you prefer to select the same assignment over multiple days.',
  'From the Select Assignment page, you can swipe left and right to browse each day’s assignment options.',
];
const DETAILS = [
  'All selections are made in real time with other providers.',
  'Targets show scheduling goals for all ranges which overlap the schedule period.',
];

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.White },
  banner: {
    alignItems: 'center',
    paddingHorizontal: 16,
    paddingVertical: 12,
    backgroundColor: appTheme.colors.warning[100],
  },
  closing: { color: appTheme.colors.darkText, fontSize: 14, textAlign: 'center' },
  bold: { fontWeight: '700' },
  section: { gap: 8, paddingHorizontal: 16, paddingTop: 20 },
  text: { fontSize: 14, lineHeight: 20 },
  legend: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-evenly', gap: 12 },
  mark: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  point: { flexDirection: 'row' },
  pointMark: { width: 20 },
  pointText: { flex: 1 },
  /** No higher than the letters beside it, or it pushes the lines apart. */
  inText: { width: 20, height: 14 },
});
