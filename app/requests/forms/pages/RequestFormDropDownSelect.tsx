import { Answered } from 'app/answers';
import { countAll } from 'app/foundation/records';
import { Colors, LongList, missingRows, NothingHere } from 'app/kit';
import type { ScreenContext } from 'app/session/navigation';
import { StyleSheet, View } from 'react-native';
import { formScreenOptions } from '../formScreenOptions';
import { OptionRow } from './OptionRow';
import { useFieldOptions } from './useFieldOptions';
import { useFieldPage } from './useFieldPage';

/** One of the options that the company gives. */
export function RequestFormDropDownSelect({ route }: Pick<ScreenContext, 'route'>) {
  const { field, requestFormKey, finish } = useFieldPage(route);
  return (
    <View style={styles.page}>
      <Answered query={useFieldOptions(requestFormKey, field.key)}>
        {(options) =>
          countAll(options) === 0 ? (
            <NothingHere text="No Options" />
          ) : (
            <LongList
              ListHeaderComponent={missingRows(options.missing, 'option')}
              data={options.items}
              keyExtractor={({ key }) => key}
              renderItem={({ item: { key, value } }) => (
                <OptionRow
                  onPress={() => finish({ value, requestFormFieldValueKey: key })}
                  value={value}
                />
              )}
            />
          )
        }
      </Answered>
    </View>
  );
}

RequestFormDropDownSelect.navigationOptions = formScreenOptions('RequestFormDropDownSelect');

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.White },
});
