import { Answered } from 'app/answers';
import { PageScroll } from 'app/kit';
import { clockPageOptions } from '../pages/clockPageOptions';
import { describeMissing, toPunch } from './findChosen';
import { NewPunchFrame, NothingToChoose } from './NewPunchFrame';
import { PunchRows } from './PunchRows';
import { submitClockIn } from './submitClockIn';
import { ThisVisit } from './ThisVisit';
import { useChosen } from './useChosen';
import { useNewPunch } from './useNewPunch';
import { useOneSubmit } from './useOneSubmit';

/** Where somebody says what they clock in for, when there is a choice. */
export const ClockInPage = () => (
  <ThisVisit>
    <ClockIn />
  </ThisVisit>
);

ClockInPage.navigationOptions = clockPageOptions();

function ClockIn() {
  const { position, offer, start } = useNewPunch();
  const chosen = useChosen(offer.currentData);
  const { isSending, submit } = useOneSubmit(submitClockIn, position);
  const punch = start.time && toPunch(chosen, start.time);

  return (
    <NewPunchFrame
      isSending={isSending}
      missing={offer.currentData && describeMissing(offer.currentData, chosen)}
      onSubmit={punch && (() => submit(punch))}
      start={start}
      subject="Time Punch"
      submitTestId="ClockInPage:Submit"
      submitTitle="Submit"
      title="Clock In"
    >
      <Answered query={offer}>
        {(data) => (
          <PageScroll>
            <PunchRows chosen={chosen} offer={data} position={position} />
            {data.timeTasks.items.length === 0 && (
              <NothingToChoose reason="There is nothing here that you can clock in to. Please contact your administrator." />
            )}
          </PageScroll>
        )}
      </Answered>
    </NewPunchFrame>
  );
}
