import { useThunkDispatch } from 'app/foundation/state';
import { Colors, DozaraIcon, DozaraText, IconType, TouchButton } from 'app/kit';
import { StyleSheet, View } from 'react-native';
import { askToSignOut } from '../askToSignOut';

/** Another account may have something to pick: the way back leads to the sign-in. */
export function NothingToPick({ message }: { message: string }) {
  const dispatch = useThunkDispatch();
  return (
    <>
      <TouchButton
        accessibilityLabel="Sign Out"
        onPress={() => dispatch(askToSignOut())}
        style={styles.back}
        testID="backButton"
      >
        <DozaraIcon
          iconName="arrow-left-circle"
          iconSize="30px"
          iconType={IconType.SimpleLine}
          overrideColor={Colors.White}
        />
      </TouchButton>
      <View style={styles.middle}>
        <DozaraText role="heading" style={styles.message}>
          {message}
        </DozaraText>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  back: { alignSelf: 'flex-start', padding: 16 },
  middle: { flex: 1, justifyContent: 'center', padding: 24 },
  message: { color: Colors.White, fontSize: 18, lineHeight: 25, textAlign: 'center' },
});
