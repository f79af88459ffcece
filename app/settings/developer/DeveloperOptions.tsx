import { makeDateWithUTCString } from 'app/foundation/dates';
import { isFeatureEnabled, useIsOn } from 'app/foundation/featureSwitches';
import { LocalStorageSections } from 'app/foundation/localStorage';
import { FeatureKey } from 'app/foundation/sharedTypes';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { DozaraText, NavigationOptions, PageScroll } from 'app/kit';
import { getSecurityInfo, getUserAuthInfo } from 'app/session/auth';
import { getDisableAppUpdatePrompts, getProfilerData } from 'app/session/updates';
import { getCurrentUser } from 'app/session/users';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { DeveloperButton } from './DeveloperButton';
import {
  AFTER_ERRORS,
  BEFORE_ERRORS,
  type DeveloperAction,
  REVIEW_SWITCHES,
} from './developerActions';
import {
  PushNotificationCenterMessageTest,
  PushNotificationStatusSummary,
} from './PushNotificationStatusSummary';
import { SignalRStatusSummary } from './SignalRStatusSummary';
import { StorageSectionManipulator } from './StorageSectionManipulator';
import { dayOrUndefined, useStoredDates } from './useStoredDates';

/** For the app's developers, outside production: it forces what else takes a long wait or a failure. */
export function DeveloperOptions() {
  const [isBroken, setIsBroken] = useState(false);
  const { dates, readFromStorage } = useStoredDates();
  const isReviewOn = useAreOn(REVIEW_SWITCHES);
  const isPushConsolidated = useIsOn(FeatureKey.MobilePushNotificationLibraryConsolidation);
  if (isBroken) throw new Error('This is a test crash of a page');

  return (
    <PageScroll contentContainerStyle={styles.page}>
      <SignalRStatusSummary />
      <PushNotificationStatusSummary />
      {isPushConsolidated && <PushNotificationCenterMessageTest />}
      <Actions actions={BEFORE_ERRORS} />
      <DeveloperButton onPress={() => setIsBroken(true)} title="Throw an Error (boundary)" />
      <Actions actions={AFTER_ERRORS} />
      {isReviewOn && <StorageSectionManipulator onReadFromStorage={readFromStorage} />}
      <Line text={`Last Crash: ${dayOrUndefined(dates[LocalStorageSections.LastCrash])}`} />
      {isReviewOn && <ReviewDates dates={dates} onReadFromStorage={readFromStorage} />}
      <SessionFacts />
    </PageScroll>
  );
}

DeveloperOptions.navigationOptions = NavigationOptions('Developer Options', 'code');

function useAreOn(switches: FeatureKey[]) {
  return useAppSelector((state) => switches.every((key) => isFeatureEnabled(state, key)));
}

function Actions({ actions }: { actions: DeveloperAction[] }) {
  return actions.map((action) => <ActionButton action={action} key={action.title} />);
}

function ActionButton({ action: { title, run, switches = [] } }: { action: DeveloperAction }) {
  const dispatch = useThunkDispatch();
  if (!useAreOn(switches)) return null;
  return <DeveloperButton onPress={() => void dispatch(run)} title={title} />;
}

function Line({ text }: { text: string }) {
  return <DozaraText style={styles.line}>{text}</DozaraText>;
}

type ReviewDatesProps = Pick<ReturnType<typeof useStoredDates>, 'dates'> & {
  onReadFromStorage: () => void;
};

function ReviewDates({ dates, onReadFromStorage }: ReviewDatesProps) {
  const created = useAppSelector(getCurrentUser)?.CreationDateUtc;
  const creationDay = created ? makeDateWithUTCString(created).formatAsMonthDayYear() : 'UNDEFINED';
  const { LastReviewPromptAttempt, SeededAppReviewElgibilityDate } = LocalStorageSections;
  return (
    <>
      <Line text={`Mobile Creation Date:${creationDay}`} />
      <Line text={`Last Review:${dayOrUndefined(dates[LastReviewPromptAttempt])}`} />
      <Line text={`Seeded Eligibility:${dayOrUndefined(dates[SeededAppReviewElgibilityDate])}`} />
      <DeveloperButton onPress={onReadFromStorage} title="Read from Storage" />
    </>
  );
}

/** Never the tokens: a picture of this page may go anywhere. */
function SessionFacts() {
  const authPreference = useAppSelector(getUserAuthInfo)?.preferredAuthType;
  const security = useAppSelector(getSecurityInfo);
  const arePromptsDisabled = useAppSelector(getDisableAppUpdatePrompts);
  const profilerData = useAppSelector(getProfilerData);
  return (
    <>
      <Line text={`Current Auth Pref: ${authPreference ?? ''}`} />
      <Line text={`Security info: ${JSON.stringify(security)}`} />
      <Line text={`Update prompts: ${arePromptsDisabled ? 'DISABLED' : 'ENABLED'}`} />
      <Line text={`Profiler data length: ${profilerData?.length ?? 0}`} />
    </>
  );
}

const styles = StyleSheet.create({
  page: { width: '100%', maxWidth: 480, alignSelf: 'center', padding: 16, gap: 10 },
  line: { fontSize: 15, textAlign: 'center' },
});
