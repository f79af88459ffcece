import { Answered } from 'app/answers';
import { useAppSelector } from 'app/foundation/state';
import { Colors, FilterRow, missingRows, SearchedList, SearchHeader } from 'app/kit';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { type ScreenContext, useHeaderAction } from 'app/session/navigation';
import { useId, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { NotifyStaffMember } from '../../state';
import { useRequestFormsFetchRequestFormNotifyStaffMembersQuery } from '../api';
import { RequestFormStaffMember } from '../fields/RequestFormStaffMember';
import { SectionDivider } from '../fields/SectionDivider';
import { formScreenOptions } from '../formScreenOptions';
import { useFieldPage } from './useFieldPage';

/** Everybody whom the request is to be told to. */
export function RequestFormNotifyStaffSelect({ route }: Pick<ScreenContext, 'route'>) {
  const { field, finish } = useFieldPage(route);
  const { CompanyKey: companyKey } = useAppSelector(getSelectedCompanyOrThrow);
  const query = useRequestFormsFetchRequestFormNotifyStaffMembersQuery({ companyKey });
  const [searchText, setSearchText] = useState('');
  const [chosen, setChosen] = useState(field.staffMembers ?? []);
  const inputAccessoryViewID = useId();

  useHeaderAction({
    title: 'Apply',
    isEnabled: !field.isRequired || chosen.length > 0,
    onPress: () => finish(enterStaff(chosen)),
  });

  return (
    <View style={styles.page}>
      <SearchHeader
        getSearchCountText={() => `${chosen.length} selected`}
        inputAccessoryViewID={inputAccessoryViewID}
        isAutoFocus={false}
        onSearchTextChange={setSearchText}
      />
      <SectionDivider name="STAFF" />
      <Answered query={query}>
        {({ items: staff, missing }) => (
          <>
            {missingRows(missing, 'staff member')}
            <SearchedList
              data={findStaff(staff, searchText)}
              extraData={chosen}
              keyExtractor={({ staffKey }) => staffKey}
              renderItem={({ item }) => (
                <FilterRow
                  isChecked={isAmong(chosen, item)}
                  label={item.abbreviation ?? ''}
                  onPress={() => setChosen((known) => withToggled(known, item))}
                >
                  <RequestFormStaffMember staff={item} />
                </FilterRow>
              )}
              searchedFor={searchText}
            />
          </>
        )}
      </Answered>
    </View>
  );
}

RequestFormNotifyStaffSelect.navigationOptions = formScreenOptions('RequestFormNotifyStaffSelect');

type Staff = readonly NotifyStaffMember[];

export function findStaff(staff: Staff, text: string): Staff {
  const wanted = text.trim() && text.toLowerCase();
  return staff.filter(({ abbreviation }) => (abbreviation ?? '').toLowerCase().includes(wanted));
}

const isAmong = (staff: Staff, { staffKey }: NotifyStaffMember) =>
  staff.some((one) => one.staffKey === staffKey);

function withToggled(staff: Staff, member: NotifyStaffMember): Staff {
  return isAmong(staff, member)
    ? staff.filter(({ staffKey }) => staffKey !== member.staffKey)
    : [...staff, member];
}

/** In the company's order, whichever was chosen first. */
function enterStaff(chosen: Staff) {
  const staffMembers = [...chosen].sort((one, other) => one.order - other.order);
  return { staffMembers, value: staffMembers.map(({ staffKey }) => staffKey).join(',') };
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.White } });
