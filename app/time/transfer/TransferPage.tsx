import { Answered } from 'app/answers';
import { useAppSelector } from 'app/foundation/state';
import { PageScroll } from 'app/kit';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { isEqual } from 'es-toolkit/predicate';
import { useTimeClockLocationFetchCurrentTimePunchQuery } from '../api';
import { describeMissing, isAnythingElseOffered, keysOf, toPunch } from '../newPunch/findChosen';
import { NewPunchFrame, NothingToChoose } from '../newPunch/NewPunchFrame';
import { PunchRows } from '../newPunch/PunchRows';
import { ThisVisit } from '../newPunch/ThisVisit';
import { useChosen } from '../newPunch/useChosen';
import { useNewPunch } from '../newPunch/useNewPunch';
import { useOneSubmit } from '../newPunch/useOneSubmit';
import { clockPageOptions } from '../pages/clockPageOptions';
import { CurrentPunch } from './CurrentPunch';
import { offerWithCurrent, readCurrentPunch } from './offerWithCurrent';
import { submitTransfer } from './submitTransfer';

/** Goes on working elsewhere or on something else, without clocking out. */
export const TransferPage = () => (
  <ThisVisit>
    <Transfer />
  </ThisVisit>
);

TransferPage.navigationOptions = clockPageOptions();

function Transfer() {
  const { CompanyKey: companyKey } = useAppSelector(getSelectedCompanyOrThrow);
  const { position, offer, start } = useNewPunch();
  const punchQuery = useTimeClockLocationFetchCurrentTimePunchQuery({ companyKey });
  const current = punchQuery.currentData ? readCurrentPunch(punchQuery.currentData) : undefined;
  const offered = offer.currentData && current && offerWithCurrent(offer.currentData, current);
  const chosen = useChosen(offered, current && keysOf(current));
  const { isSending, isUnsure, submit } = useOneSubmit(submitTransfer, position);
  const punch = offered && start.time && toPunch(chosen, start.time);
  const isChanged = current !== undefined && !isEqual(keysOf(chosen), keysOf(current));
  // After a lost answer it may look as if there was nothing left to do: the press finds out.
  const maySubmit = isChanged || isUnsure;

  function describeNext() {
    if (!offered) return undefined;
    const missing = describeMissing(offered, chosen);
    if (missing || maySubmit || isSending) return missing;
    return isAnythingElseOffered(offered, chosen)
      ? 'Choose what you transfer to'
      : 'There is nothing else to transfer to';
  }

  return (
    <NewPunchFrame
      isSending={isSending}
      missing={describeNext()}
      onSubmit={punch && maySubmit ? () => submit(punch) : undefined}
      start={start}
      subject="Transfer"
      submitTestId="TransferPage:Submit"
      submitTitle="Submit Transfer"
      title="Transfer"
    >
      <Answered query={punchQuery}>
        {(openPunch) =>
          openPunch && current ? (
            <PageScroll>
              <CurrentPunch current={current} startDateTime={openPunch.startDateTime} />
              <Answered query={{ ...offer, currentData: offered }}>
                {(data) => <PunchRows chosen={chosen} offer={data} position={position} />}
              </Answered>
            </PageScroll>
          ) : (
            <NothingToChoose reason="You aren’t clocked in any more." />
          )
        }
      </Answered>
    </NewPunchFrame>
  );
}
