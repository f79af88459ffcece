import { countAll, findOnly } from 'app/foundation/records';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import {
  BasicButton,
  CenteredSpinner,
  Colors,
  DozaraText,
  missingRows,
  OverdueNotice,
  SCREEN_TITLE,
  Splash,
} from 'app/kit';
import { type Company, getIsBlockedByDevicePolicy } from 'app/session/companies';
import { getCurrentUser } from 'app/session/users';
import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { askToSignOut } from '../askToSignOut';
import { NothingToPick } from '../picker/NothingToPick';
import { PickerFailure } from '../picker/PickerFailure';
import { PickerPage } from '../picker/PickerPage';
import { CompanySearchField } from './CompanySearchField';
import { CompanySections } from './CompanySections';
import { useCompanyChoice } from './useCompanyChoice';
import { type CompanyList, useCompanyList } from './useCompanyList';

/** Who has a single company is taken into it at once; everyone else chooses one here. */
export function NewSelectCompany() {
  const [searchText, setSearchText] = useState('');
  const isAdmin = useAppSelector(getCurrentUser)?.IsDozaraAdmin ?? false;
  const list = useCompanyList(searchText);
  const { choice, choose } = useCompanyChoice();
  const onlyCompany = useOnlyCompany(list, isAdmin);
  // An older answer may name a company that has closed its doors to this device since.
  const isCertain = list.status === 'loaded' && list.isUpToDate;

  useEffect(
    function enterOnlyCompany() {
      if (onlyCompany && isCertain && choice.status === 'none') choose(onlyCompany);
    },
    [onlyCompany, isCertain, choice, choose],
  );

  const isEnteringAtOnce = onlyCompany && ['none', 'opening'].includes(choice.status);
  const isFirstLoad = list.status === 'loading' && searchText === '';
  if (isEnteringAtOnce || isFirstLoad) return <Splash />;
  if (list.status === 'loaded' && countAll(list.companies) === 0 && !isAdmin) {
    return (
      <PickerPage>
        <NothingToPick message="You do not belong to any companies." />
      </PickerPage>
    );
  }
  return (
    <PickerPage>
      <PickerHeader />
      <CompanySearchField
        onSubmit={setSearchText}
        placeholder={isAdmin ? 'Search All Companies' : 'Search My Companies'}
      />
      {choice.status === 'failed' && (
        <PickerFailure
          error={choice.error}
          onTryAgain={() => choose(choice.company)}
          title={`${choice.company.Name} could not be opened.`}
        />
      )}
      {choice.status === 'opening' && <OverdueNotice />}
      {renderList()}
    </PickerPage>
  );

  function renderList(): ReactNode {
    switch (list.status) {
      case 'loading':
        return <CenteredSpinner color={Colors.White} />;
      case 'failed':
        return (
          <PickerFailure
            error={list.error}
            onTryAgain={list.tryAgain}
            title="An Error Has Occurred"
          />
        );
      case 'loaded':
        return (
          <>
            {missingRows(list.companies.missing, 'company')}
            <CompanySections
              isSearch={searchText !== ''}
              onChoose={choose}
              openingKey={choice.status === 'opening' ? choice.company.CompanyKey : undefined}
              sections={list.sections}
            />
          </>
        );
    }
  }
}

function useOnlyCompany(list: CompanyList, isAdmin: boolean): Company | undefined {
  const isBlocked = useAppSelector(getIsBlockedByDevicePolicy);
  if (list.status !== 'loaded' || isAdmin) return undefined;
  const company = findOnly(list.companies);
  return company && !isBlocked(company) ? company : undefined;
}

function PickerHeader() {
  const dispatch = useThunkDispatch();
  return (
    <View style={styles.header} testID="CompanyPicker:Header">
      <DozaraText {...SCREEN_TITLE} style={styles.title}>
        Select a Company
      </DozaraText>
      <View testID="CompanyPicker:SignOut">
        <BasicButton
          backgroundColor={Colors.Transparent}
          onPress={() => dispatch(askToSignOut())}
          style={styles.signOut}
          textColor={Colors.White}
          title="Sign Out"
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', paddingLeft: 16, paddingRight: 8 },
  title: { flex: 1, color: Colors.White, fontSize: 20, fontWeight: '600' },
  signOut: { paddingHorizontal: 8 },
});
