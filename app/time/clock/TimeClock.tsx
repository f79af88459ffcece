import { useKeptFresh } from 'app/answers';
import { CONNECTION_NOTICE_GONE_EVENT, useEventListener } from 'app/foundation/appEvents';
import { ASKED_ON_OPENING } from 'app/foundation/emptySplitApi';
import { useIsOn } from 'app/foundation/featureSwitches';
import { FeatureKey } from 'app/foundation/sharedTypes';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { ButtonBar, FailedBanner, ProgressBar } from 'app/kit';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { getNavItemsInfo } from 'app/session/navItems';
import { describeError } from 'app/session/server';
import { useEffect, useLayoutEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTimeClockGetCurrentPunchQuery } from '../api';
import { steadyHand, useIsHandSteady } from '../punching/steadyHand';
import { type CurrentTimePunch, getClockState } from '../state';
import { ClockButton } from './ClockButton';
import { ClockChooser } from './ClockChooser';
import { ClockedInSince } from './ClockedInSince';
import { tellClock } from './runClock';
import { followWhileShown } from './whereabouts';

/** At the foot of Home: clocks in and out, and says since when one is clocked in. */
export function TimeClock() {
  const navItems = useAppSelector(getNavItemsInfo);
  return navItems?.IsTimeClockEnabled && !navItems.IsHardwareKioskOnly ? <Clock /> : null;
}

/** Somebody may have used a terminal at the door since. */
const FRESH_MS = 5000;

function Clock() {
  const { CompanyKey: companyKey } = useAppSelector(getSelectedCompanyOrThrow);
  const query = useTimeClockGetCurrentPunchQuery({ companyKey }, ASKED_ON_OPENING);
  const { currentData: punch, error, isError, refetch } = query;
  useKeptFresh(query, FRESH_MS);
  useEventListener(CONNECTION_NOTICE_GONE_EVENT, refetch);
  useEffect(followWhileShown, []);
  useTruthAfterLostAnswer(query);

  return (
    <>
      {punch && !punch.HasError && <ClockedInSince punch={punch} />}
      {isError ? (
        // What is known is old now: nobody may clock in twice because of it.
        <FailedBanner message={describeError(error)} onRetry={refetch} />
      ) : (
        <Buttons punch={punch} />
      )}
      <ClockChooser />
    </>
  );
}

/** The first answer after a punch that nobody knows of says whether it was made. */
function useTruthAfterLostAnswer({ currentData, isSuccess, isFetching }: PunchQuery) {
  const dispatch = useThunkDispatch();
  const isUnsure = useAppSelector(getClockState).at === 'unsure';
  const isKnown = isSuccess && !isFetching;
  useEffect(
    function tellClockOnceKnown() {
      if (!isUnsure || !isKnown || currentData === undefined) return;
      dispatch(tellClock({ type: 'looked', openPunch: currentData }));
    },
    [isUnsure, isKnown, currentData, dispatch],
  );
}

type PunchQuery = ReturnType<typeof useTimeClockGetCurrentPunchQuery>;

function Buttons({ punch }: { punch: CurrentTimePunch | null | undefined }) {
  const company = useAppSelector(getSelectedCompanyOrThrow);
  const isAssociating = useIsOn(FeatureKey.MobileLocationClockInAssociation);
  const isTransferable = isAssociating && company.IsTimeClockTaskTransferEnabled;
  const isHandSteady = useIsHandSteady();
  const isClockedIn = punch === undefined ? undefined : punch !== null && !punch.HasError;
  usePauseBeforeOtherButton(isClockedIn);

  if (punch === undefined) return <ProgressBar style={styles.loading} />;
  return (
    <View>
      <ButtonBar>
        {isClockedIn ? (
          <>
            {isTransferable && <ClockButton act="transfer" />}
            <ClockButton act="clockOut" />
          </>
        ) : (
          <ClockButton act="clockIn" />
        )}
      </ButtonBar>
      {!isHandSteady && (
        <View onStartShouldSetResponder={steadyHand.observeTouch} style={StyleSheet.absoluteFill} />
      )}
    </View>
  );
}

/** By the bar, which is gone while a page covers it. */
let lastShown: boolean | undefined;

/** The last taps may have met a page that was closing, where nobody noticed that they went on. */
function usePauseBeforeOtherButton(isClockedIn: boolean | undefined) {
  useLayoutEffect(
    function awaitSteadyHand() {
      if (isClockedIn === undefined) return;
      if (lastShown !== undefined && lastShown !== isClockedIn) steadyHand.await();
      lastShown = isClockedIn;
    },
    [isClockedIn],
  );
}

const styles = StyleSheet.create({ loading: { height: 52 } });
