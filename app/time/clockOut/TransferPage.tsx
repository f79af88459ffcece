import { Answered } from 'app/answers';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import {
  appTheme,
  BarButton,
  ButtonBar,
  Colors,
  DozaraText,
  FailedBanner,
  HeldWhileSending,
} from 'app/kit';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { back, RouteKey } from 'app/session/navigation';
import { describeError } from 'app/session/server';
import { isEqual } from 'es-toolkit/predicate';
import { useContext } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useTimeClockLocationFetchCurrentTimePunchQuery } from '../api';
import { NotYetComplete } from '../clockIn/ClockInPage';
import { clockPageOptions } from '../clockIn/clockPageOptions';
import { keysOf, toPunch } from '../clockIn/findChosen';
import { PunchRows } from '../clockIn/PunchRows';
import { useChosen } from '../clockIn/useChosen';
import { useNewPunch } from '../clockIn/useNewPunch';
import { useOneSubmit } from '../clockIn/useOneSubmit';
import { CurrentPunch } from './CurrentPunch';
import { offerWithCurrent, readCurrentPunch } from './offerWithCurrent';
import { submitTransfer } from './submitTransfer';

/** Goes on working elsewhere or on something else, without clocking out. */
export function TransferPage() {
  const dispatch = useThunkDispatch();
  const pageKey = useContext(RouteKey);
  const { position, offer, start } = useNewPunch();
  const { CompanyKey: companyKey } = useAppSelector(getSelectedCompanyOrThrow);
  const punchQuery = useTimeClockLocationFetchCurrentTimePunchQuery({ companyKey });
  const current = punchQuery.currentData ? readCurrentPunch(punchQuery.currentData) : undefined;
  const offered = offer.currentData && current && offerWithCurrent(offer.currentData, current);
  const chosen = useChosen(offered, current && keysOf(current));
  const { isSending, isUnsure, submit } = useOneSubmit(
    (punch, circumstances) => submitTransfer(pageKey, punch, circumstances),
    position,
  );
  const punch = offered && start.time && toPunch(chosen, start.time);
  const isChanged = current !== undefined && !isEqual(keysOf(chosen), keysOf(current));

  return (
    <View style={styles.page}>
      <DozaraText accessibilityRole="header" style={styles.title}>
        Transfer
      </DozaraText>
      {start.error !== undefined && (
        <FailedBanner message={describeError(start.error)} onRetry={start.retry} />
      )}
      <HeldWhileSending isSending={isSending}>
        <Answered query={punchQuery}>
          {(openPunch) =>
            openPunch && current ? (
              <ScrollView contentContainerStyle={styles.content}>
                <CurrentPunch current={current} startDateTime={openPunch.startDateTime} />
                <Answered query={{ ...offer, currentData: offered }}>
                  {(data) => <PunchRows chosen={chosen} offer={data} position={position} />}
                </Answered>
              </ScrollView>
            ) : (
              <DozaraText accessibilityRole="alert" style={styles.nothing}>
                You aren’t clocked in any more.
              </DozaraText>
            )
          }
        </Answered>
      </HeldWhileSending>
      <NotYetComplete lines={WARNING} />
      <ButtonBar>
        <BarButton
          disabled={isSending}
          onPress={() => dispatch(back())}
          title="Cancel"
          variant="outline"
        />
        <BarButton
          // After a lost answer it may look as if there was nothing left to do: the press finds out.
          disabled={!punch || !(isChanged || isUnsure)}
          isLoading={isSending}
          onPress={() => punch && submit(punch)}
          testProperty="TransferPage:Submit"
          title="Submit Transfer"
        />
      </ButtonBar>
    </View>
  );
}

TransferPage.navigationOptions = clockPageOptions();

const WARNING = [
  'Transfer is not yet complete.',
  'Leaving without submitting will cancel this time punch.',
];

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: appTheme.colors.muted[200] },
  title: {
    height: 40,
    color: appTheme.colors.strong.success,
    fontSize: 16,
    fontWeight: 'bold',
    lineHeight: 40,
    textAlign: 'center',
    backgroundColor: Colors.White,
  },
  content: { flexGrow: 1 },
  nothing: { margin: 'auto', padding: 24, fontSize: 16, textAlign: 'center' },
});
