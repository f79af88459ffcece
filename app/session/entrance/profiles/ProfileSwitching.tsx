import { countAll } from 'app/foundation/records';
import { PromiseStateType } from 'app/foundation/sharedTypes';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import {
  CenteredSpinner,
  Colors,
  DismissibleAlert,
  DozaraText,
  missingRows,
  PageScroll,
  SCREEN_TITLE,
  useSafeInsets,
} from 'app/kit';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { fetchSelectedUserProfile, fetchUserProfiles } from 'app/session/context';
import { reset } from 'app/session/navigation';
import {
  getFetchSelectedUserProfileStatus,
  getFetchUserProfilesStatus,
  getSelectedUserProfile,
  getUserProfiles,
  type UserProfile,
} from 'app/session/users';
import { useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { NothingToPick } from '../picker/NothingToPick';
import { PickerButton } from '../picker/PickerButton';
import { PickerFailure } from '../picker/PickerFailure';
import { PickerPage } from '../picker/PickerPage';
import { switchProfile } from './switchProfile';

const END_OF_LIST = 24;

/** A person may work in several roles in one company; another role starts the app afresh. */
export function ProfileSwitching() {
  const profiles = useAppSelector(getUserProfiles);
  const selected = useAppSelector(getSelectedUserProfile);
  const { status, error, load } = useProfiles();
  const { isChoosing, choose } = useProfileChoice();
  const { bottom } = useSafeInsets();

  if (status === PromiseStateType.Rejected) {
    return (
      <PickerPage>
        <PickerFailure error={error} onTryAgain={load} title="An Error Has Occurred" />
      </PickerPage>
    );
  }
  if (status !== PromiseStateType.Fulfilled || isChoosing) {
    return (
      <PickerPage>
        <CenteredSpinner color={Colors.White} />
      </PickerPage>
    );
  }
  if (countAll(profiles) === 0) {
    return (
      <PickerPage>
        <NothingToPick message="You do not have any user profiles for this company" />
      </PickerPage>
    );
  }
  return (
    <PickerPage>
      <View style={styles.heading} testID="CompanyPicker:ProfileSelector">
        <DozaraText {...SCREEN_TITLE} style={styles.title}>
          Select a Profile
        </DozaraText>
      </View>
      <PageScroll contentContainerStyle={[styles.list, { paddingBottom: END_OF_LIST + bottom }]}>
        {missingRows(profiles.missing, 'profile')}
        {profiles.items.map((profile) => (
          <PickerButton
            isSelected={profile.UserProfileKey === selected?.UserProfileKey}
            key={profile.UserProfileKey}
            name={profile.Name}
            onPress={() => choose(profile)}
            testId="CompanyPicker:Profiles:"
          />
        ))}
      </PageScroll>
    </PickerPage>
  );
}

function useProfiles() {
  const dispatch = useThunkDispatch();
  const { CompanyKey: companyKey } = useAppSelector(getSelectedCompanyOrThrow);
  const statuses = [
    useAppSelector(getFetchUserProfilesStatus),
    useAppSelector(getFetchSelectedUserProfileStatus),
  ];
  const [error, setError] = useState<unknown>();

  const load = useCallback(
    async function load() {
      try {
        await Promise.all([
          dispatch(fetchUserProfiles(companyKey)),
          dispatch(fetchSelectedUserProfile(companyKey)),
        ]);
      } catch (failure) {
        setError(failure);
      }
    },
    [companyKey, dispatch],
  );

  useEffect(
    function loadForCompany() {
      load();
    },
    [load],
  );

  return { status: combine(statuses), error, load };
}

function combine(statuses: PromiseStateType[]): PromiseStateType {
  const { Pending, Rejected, Fulfilled } = PromiseStateType;
  if (statuses.every((status) => status === Fulfilled)) return Fulfilled;
  return statuses.includes(Rejected) && !statuses.includes(Pending) ? Rejected : Pending;
}

function useProfileChoice() {
  const dispatch = useThunkDispatch();
  const { CompanyKey: companyKey } = useAppSelector(getSelectedCompanyOrThrow);
  const selected = useAppSelector(getSelectedUserProfile);
  const [isChoosing, setIsChoosing] = useState(false);

  const openMainScreen = () => dispatch(reset('HomeMain', { key: null }));

  async function choose({ UserProfileKey }: UserProfile) {
    if (isChoosing) return;
    if (UserProfileKey === selected?.UserProfileKey) {
      await openMainScreen();
      return;
    }
    setIsChoosing(true);
    try {
      await dispatch(switchProfile(companyKey, UserProfileKey));
    } catch {
      setIsChoosing(false);
      DismissibleAlert.alertCompat(
        'Profile not available to switch. Please try again later.',
        undefined,
        [{ text: 'OK', onPress: openMainScreen }],
        { onDismiss: openMainScreen },
      );
    }
  }

  return { isChoosing, choose };
}

const styles = StyleSheet.create({
  heading: { paddingHorizontal: 16, paddingVertical: 12 },
  title: { color: Colors.White, fontSize: 20, fontWeight: '600' },
  list: { paddingHorizontal: 16 },
});
