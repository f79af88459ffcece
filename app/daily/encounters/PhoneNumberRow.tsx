import { DetailsListPhoneNumber } from 'app/kit';
import { StyleSheet, View } from 'react-native';
import { DetailRow } from './DetailRow';

type PhoneNumberRowProps = {
  label: string;
  number: string;
  canText?: boolean;
  isWarning?: boolean;
};

export const PhoneNumberRow = ({
  label,
  number,
  canText = false,
  isWarning,
}: PhoneNumberRowProps) => (
  <DetailRow isWarning={isWarning} label={label}>
    <View style={styles.number}>
      {number ? <DetailsListPhoneNumber disableText={!canText} phoneNumber={number} /> : null}
    </View>
  </DetailRow>
);

const styles = StyleSheet.create({ number: { flexShrink: 1 } });
