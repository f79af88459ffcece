import { useThunkDispatch } from 'app/foundation/state';
import {
  appTheme,
  DozaraIcon,
  DozaraText,
  FontAwesome5ProIconNames,
  IconColorType,
  IconStyle,
  IconType,
  lineBelow,
  RowArrow,
  TouchButton,
} from 'app/kit';
import type { Company } from 'app/session/companies';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { SelfSchedulingPeriod } from '../state';
import { openSelfSchedulingPeriod } from './openPeriod';
import { formatPeriodDays, formatPeriodMoment } from './periodTexts';

type RowProps = {
  period: SelfSchedulingPeriod;
  selectedCompany: Company;
  isUpcoming?: boolean;
};

export const SelfSchedulingRow = memo(function SelfSchedulingRow({
  period,
  selectedCompany,
  isUpcoming = false,
}: RowProps) {
  const dispatch = useThunkDispatch();
  const { scheduleViewAbbreviation: name, releaseDateTime, lockDateTime } = period;
  const days = formatPeriodDays(period, selectedCompany);
  const moment = formatPeriodMoment(isUpcoming ? releaseDateTime : lockDateTime, selectedCompany);
  const muted = isUpcoming && styles.muted;
  const kind = isUpcoming ? 'UpcomingPeriod' : 'OpenPeriod';
  const withoutColon = (text: string) => text.replace(':', '');
  const testID = [
    `SelfScheduling:${kind}`,
    withoutColon(name),
    days,
    moment.day,
    withoutColon(moment.time),
  ].join(':');

  const content = (
    <>
      <DozaraIcon
        fa5Style={IconStyle.Light}
        iconColor={isUpcoming ? IconColorType.DISABLED : IconColorType.PRIMARY}
        iconName={FontAwesome5ProIconNames[isUpcoming ? 'CalendarTimes' : 'CalendarAlt']}
        iconSize="lg"
        iconType={IconType.FontAwesome5Pro}
      />
      <View style={styles.period}>
        <DozaraText numberOfLines={2} style={[styles.name, muted]}>
          {name}
        </DozaraText>
        <DozaraText style={[styles.days, muted]}>{days}</DozaraText>
      </View>
      <View>
        <DozaraText style={[styles.moment, isUpcoming && styles.later]}>{moment.day}</DozaraText>
        <DozaraText style={[styles.moment, isUpcoming && styles.later]}>{moment.time}</DozaraText>
      </View>
    </>
  );
  if (isUpcoming) {
    return (
      <View style={styles.row} testID={testID}>
        {content}
      </View>
    );
  }
  return (
    <TouchButton
      onPress={() => dispatch(openSelfSchedulingPeriod(period))}
      style={styles.row}
      testID={testID}
    >
      {content}
      <RowArrow />
    </TouchButton>
  );
});

const MUTED = appTheme.colors.muted[500];

const styles = StyleSheet.create({
  row: {
    minHeight: 64,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 10,
    ...lineBelow,
  },
  period: { flex: 1, gap: 2 },
  name: { color: appTheme.colors.letters.primary, fontSize: 16, fontWeight: '600' },
  days: { color: appTheme.colors.coolGray[600], fontSize: 14 },
  moment: { fontSize: 14, lineHeight: 19, textAlign: 'right' },
  muted: { color: MUTED },
  later: { color: MUTED, fontStyle: 'italic' },
});
