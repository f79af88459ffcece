import { appTheme, BasicButton, Colors, PhoneNumberLink } from 'app/kit';
import { StyleSheet, View } from 'react-native';
import { formatPhoneNumber } from './formatPhoneNumber';

type ScheduleEntryDetailPhoneNumberProps = {
  phoneNumber: string;
  onPressPhoneNumber: () => void;
  actionButtonProps?: { title: string; onPress: () => void };
};

export function ScheduleEntryDetailPhoneNumber({
  phoneNumber,
  onPressPhoneNumber,
  actionButtonProps,
}: ScheduleEntryDetailPhoneNumberProps) {
  return (
    <View style={styles.row}>
      <PhoneNumberLink number={formatPhoneNumber(phoneNumber)} onPress={onPressPhoneNumber} />
      {actionButtonProps && (
        <BasicButton
          {...actionButtonProps}
          backgroundColor={appTheme.colors.strong.success}
          style={styles.button}
          textColor={Colors.White}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  button: { width: 56 },
});
