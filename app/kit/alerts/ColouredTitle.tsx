import { StyleSheet, View } from 'react-native';
import { DozaraText } from '../text/DozaraText';
import { Colors } from '../theme/colors';
import { readableOn } from './commonAlertLook';

type ColouredTitleProps = { title: string; color?: string; isCentred?: boolean };

/** The head of every alert whose colour says how serious it is. */
export const ColouredTitle = ({ title, color, isCentred }: ColouredTitleProps) => (
  <View style={[styles.band, { backgroundColor: color }]}>
    <DozaraText style={[styles.title, isCentred && styles.centred, readableOn(color)]}>
      {title}
    </DozaraText>
  </View>
);

const styles = StyleSheet.create({
  band: { paddingHorizontal: 16, paddingVertical: 12 },
  title: { color: Colors.White, fontSize: 20, lineHeight: 26, fontWeight: 'bold' },
  centred: { textAlign: 'center' },
});
