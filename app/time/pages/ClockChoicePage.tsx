import { ChoicePage, type ChoicePageProps } from 'app/answers';
import { useThunkDispatch } from 'app/foundation/state';
import { BarButton, ButtonBar } from 'app/kit';
import { back } from 'app/session/place';
import { StyleSheet, View } from 'react-native';
import { getSearchCountText } from './timeClockHelpers';

type ClockChoicePageProps<Item> = Omit<ChoicePageProps<Item>, 'getCountText'> & {
  /** What is chosen, such as "Task". */
  noun: string;
};

/** Chooses one of many for a punch, or leaves it as it was. */
export function ClockChoicePage<Item>({ noun, ...listProps }: ClockChoicePageProps<Item>) {
  const dispatch = useThunkDispatch();
  return (
    <View style={styles.page}>
      <ChoicePage {...listProps} getCountText={(count) => getSearchCountText(noun, count)} />
      <ButtonBar>
        <BarButton onPress={() => dispatch(back())} title="Cancel" variant="outline" />
      </ButtonBar>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
