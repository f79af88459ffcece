import { Colors, DozaraIcon, DozaraText, IconType, InformationBar } from 'app/kit';
import { StyleSheet, View } from 'react-native';

export function EmptyCart() {
  return (
    <>
      <InformationBar text="You've removed all swaps from your cart" />
      <View style={styles.page}>
        <DozaraText style={styles.text}>Your Swapping Cart</DozaraText>
        <DozaraIcon
          iconName="shopping-cart"
          iconSize="80px"
          iconType={IconType.FontAwesome5}
          overrideColor={Colors.Grey}
        />
        <DozaraText style={styles.text}>Is Empty</DozaraText>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 12 },
  text: { fontSize: 18 },
});
