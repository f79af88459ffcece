import { Colors, DozaraIcon, DozaraText, IconType, NamedPicture } from 'app/kit';
import { StyleSheet, View } from 'react-native';
import { DeveloperButton } from './DeveloperButton';

interface StatusRowProps {
  title: string;
  isWorking: boolean;
  onPress: () => void;
}

/** Whether something works, and a button that tells more about it. */
export function StatusRow({ title, isWorking, onPress }: StatusRowProps) {
  return (
    <View style={styles.row}>
      <DeveloperButton onPress={onPress} style={styles.button} title={title} />
      <NamedPicture name={isWorking ? 'Working' : 'Not working'}>
        <DozaraIcon
          iconName={isWorking ? 'handshake' : 'handshake-slash'}
          iconSize="16px"
          iconType={IconType.FontAwesome5Pro}
          overrideColor={isWorking ? Colors.Green : Colors.Red}
        />
      </NamedPicture>
    </View>
  );
}

interface FactProps {
  label: string;
  value: string;
}

export function Fact({ label, value }: FactProps) {
  return (
    <DozaraText style={styles.fact}>
      <DozaraText style={styles.label}>{label}</DozaraText> {value}
    </DozaraText>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  button: { flex: 1 },
  fact: { fontSize: 15, lineHeight: 22 },
  label: { fontWeight: 'bold' },
});
