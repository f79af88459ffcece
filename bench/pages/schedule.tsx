import { FlashList } from '@shopify/flash-list';
import { ModalContainer } from 'app/kit';
import { configureStore } from 'app/root/store';
import { ScheduleViewCoordinator } from 'app/schedule';
import { ScheduleViewTypes, toggleScheduleSearchVisible } from 'app/schedule/state';
import { type Company, selectMyCompany } from 'app/session/companies';
import { registerRootComponent } from 'expo';
import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Provider } from 'react-redux';

/** "?5000" shows the schedule of the answer with so many shifts; "?texts" what the list costs at least. */
const [kind] = globalThis.location.search.slice(1).split('&');

registerRootComponent(kind === 'texts' ? Texts : Schedule);

function Texts() {
  const [items, setItems] = useState<{ key: string }[]>([]);
  useEffect(() => {
    fetch('/5000.json').then(async (response) => setItems((await response.json()).items));
  }, []);
  return (
    <View style={styles.page}>
      <FlashList data={items} keyExtractor={keyOf} renderItem={renderText} />
    </View>
  );
}

const keyOf = ({ key }: { key: string }) => key;
const renderText = ({ item }: { item: { key: string } }) => (
  <Text style={styles.row}>{item.key}</Text>
);

function Schedule() {
  const [store] = useState(createSignedInStore);
  return (
    <Provider store={store}>
      <ModalContainer isGlobal>
        <View style={styles.page}>
          <ScheduleViewCoordinator
            isHideUserPreferenceToast
            onPressScheduleEntry={() => {}}
            scheduleFetchKey="schedules-1"
            viewType={ScheduleViewTypes.ByTask}
          />
        </View>
      </ModalContainer>
    </Provider>
  );
}

function createSignedInStore() {
  const load = globalThis.fetch;
  globalThis.fetch = () => load(`/${kind}.json`);
  const { store } = configureStore();
  const company = { CompanyKey: 'north', TimeFormat: 'h:mm a' } as Company;
  store.dispatch({ type: 'POPULATE_COMPANIES', payload: [company] });
  store.dispatch(selectMyCompany(company));
  Object.assign(globalThis, {
    openSearch: () => void store.dispatch(toggleScheduleSearchVisible()),
  });
  return store;
}

const styles = StyleSheet.create({ page: { flex: 1 }, row: { height: 50 } });
