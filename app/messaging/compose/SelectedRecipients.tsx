import { useNavigation } from '@react-navigation/native';
import { countOf } from 'app/foundation/countOf';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { AccessibleTitle, SearchHeader } from 'app/kit';
import { detailsOptions, useCloseScreen, useHeaderAction } from 'app/session/navigation';
import { useLayoutEffect, useState } from 'react';
import { getSelectedContacts, setSelectedContacts } from '../state';
import { ContactStatusBar } from './ContactStatusBar';
import { MultiSelect } from './MultiSelect';
import { withAllToggled } from './selection';

/** Who was chosen, to take some of them out again. Nothing counts before "Apply". */
export function SelectedRecipients() {
  const dispatch = useThunkDispatch();
  const closeScreen = useCloseScreen();
  const [listed] = useState(useAppSelector(getSelectedContacts));
  const [selected, setSelected] = useState(listed);

  useTitle(countOf(selected.length, 'Selected Recipient'));
  useHeaderAction({
    title: 'Apply',
    isEnabled: true,
    onPress() {
      dispatch(setSelectedContacts(selected));
      closeScreen();
    },
  });

  return (
    <MultiSelect
      contacts={listed}
      isColored
      onSelectionChange={setSelected}
      renderInput={({ text, onChangeText }) => (
        <SearchHeader
          getSearchCountText={() => ''}
          onSearchTextChange={onChangeText}
          searchText={text}
        />
      )}
      renderStatusBar={(found) => (
        <ContactStatusBar
          availableContacts={found}
          onPressSelectAll={() => setSelected(withAllToggled(selected, found))}
          selectedContacts={selected}
        />
      )}
      selected={selected}
    />
  );
}

SelectedRecipients.navigationOptions = detailsOptions('Selected Recipients');

function useTitle(title: string) {
  const navigation = useNavigation();
  useLayoutEffect(
    function showTitle() {
      navigation.setOptions({
        headerTitle: () => (
          <AccessibleTitle testProperty="Header:Selected Recipients" title={title} />
        ),
      });
    },
    [navigation, title],
  );
}
