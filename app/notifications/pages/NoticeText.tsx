import { useAppSelector } from 'app/foundation/state';
import { appTheme, DozaraText } from 'app/kit';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { formatReceivedTime } from '../noticeDates';
import type { NotificationCenterItem } from '../types';

type NoticeTextProps = {
  notice: NotificationCenterItem;
  /** In place of the notice's own. */
  title?: string;
  hasShortTime?: boolean;
  children: ReactNode;
};

/** A sentence of what the service has told: the rest of it reads well without. */
export const words = (...parts: (string | null | undefined | false)[]) =>
  parts.filter(Boolean).join(' ');

/** What a notice says, and when it came. */
export function NoticeText({ notice, title, hasShortTime, children }: NoticeTextProps) {
  const company = useAppSelector(getSelectedCompanyOrThrow);
  return (
    <View style={styles.texts}>
      <DozaraText accessibilityRole="header" style={styles.title}>
        {title ?? notice.Title}
      </DozaraText>
      <DozaraText style={styles.received}>
        {formatReceivedTime(notice, company, hasShortTime)}
      </DozaraText>
      {children}
    </View>
  );
}

const { muted, darkText } = appTheme.colors;

const styles = StyleSheet.create({
  texts: { gap: 8, padding: 16 },
  title: { color: darkText, fontSize: 20, fontWeight: 'bold' },
  received: { color: muted[600], fontSize: 14 },
  sentence: { color: darkText, fontSize: 16, lineHeight: 24 },
});

/** Of each text of a notice: `<DozaraText {...sentence}>`. */
export const sentence = { selectable: true, style: styles.sentence };
