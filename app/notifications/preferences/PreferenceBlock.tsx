import { appTheme, DozaraSwitch, DozaraText, SAID_BY_CONTROL } from 'app/kit';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Channel, NotificationUserPreference } from './coupling';

type PreferenceBlockProps = {
  preference: NotificationUserPreference;
  isSaving: boolean;
  onFlip: (preference: NotificationUserPreference, channel: Channel) => void;
};

/** One kind of notices, and the ways by which it can come. */
export const PreferenceBlock = memo(function PreferenceBlock(props: PreferenceBlockProps) {
  const { preference, isSaving, onFlip } = props;
  const { DisplayName, IsNotificationCenterEnabled: isInApp } = preference;
  const isEmailFixed = preference.IsAlwaysSendEmailCompanySettingEnabled ?? false;

  const row = (text: string, channel: Channel, isFixed = false) => (
    <View style={styles.row}>
      <DozaraText {...SAID_BY_CONTROL} style={[styles.text, isFixed && styles.fixed]}>
        {text}
      </DozaraText>
      <DozaraSwitch
        isChecked={preference[channel]}
        isDisabled={isSaving || isFixed}
        label={`${DisplayName}: ${text}`}
        onToggle={() => onFlip(preference, channel)}
      />
    </View>
  );
  return (
    <View style={styles.block}>
      <DozaraText accessibilityRole="header" style={styles.title}>
        {DisplayName}
      </DozaraText>
      {row('Dozara Notification', 'IsNotificationCenterEnabled')}
      {row('Push Notification', 'IsPushNotificationEnabled', !isInApp)}
      {row('E-mail', 'IsEmailEnabled', isEmailFixed)}
    </View>
  );
});

const { coolGray, darkText, muted } = appTheme.colors;

const styles = StyleSheet.create({
  block: { borderBottomWidth: 1, borderBottomColor: coolGray[200] },
  title: {
    paddingHorizontal: 16,
    paddingTop: 12,
    color: darkText,
    fontSize: 16,
    fontWeight: 'bold',
  },
  row: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 16,
  },
  text: { color: darkText, fontSize: 16 },
  fixed: { color: muted[500] },
});
