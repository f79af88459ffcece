import { NotificationCenterItemType } from 'app/foundation/sharedTypes';
import { useThunkDispatch } from 'app/foundation/state';
import { BarButton, ButtonBar, DozaraText, FontAwesome5ProIconNames, PageScroll } from 'app/kit';
import { userHasNoAccessToTimeTab } from 'app/session/links';
import { useNavItemsInfoOrThrow } from 'app/session/navItems';
import { navigate } from 'app/session/navigation';
import type { SignOffNotice } from '../types';
import { NoticeText, sentence, words } from './NoticeText';
import { noticePage } from './noticePage';

/** Says when people, or those above them, can sign off the hours of a pay period. */
export const SignOffWindowNotification = noticePage(
  SignOffWindow,
  'SignOffWindowNotification:Back',
);

function SignOffWindow({ notice }: { notice: SignOffNotice }) {
  const dispatch = useThunkDispatch();
  const { IsTimeClockEnabled } = useNavItemsInfoOrThrow();
  return (
    <>
      <PageScroll>
        <NoticeText notice={notice}>
          <DozaraText {...sentence}>{describeSignOffWindow(notice)}</DozaraText>
        </NoticeText>
      </PageScroll>
      <ButtonBar>
        <BarButton
          leftIconName={FontAwesome5ProIconNames.Clock}
          onPress={() =>
            IsTimeClockEnabled ? dispatch(navigate('TimeClockHome')) : userHasNoAccessToTimeTab()
          }
          title="Launch Time Tab"
          variant="formControl"
        />
      </ButtonBar>
    </>
  );
}

const OPENING: readonly NotificationCenterItemType[] = [
  NotificationCenterItemType.StaffSignOffWindowOpen,
  NotificationCenterItemType.SupervisorSignOffWindowOpen,
];

function describeSignOffWindow(notice: SignOffNotice): string {
  const { PayPeriodName, DateStart, TimeStart, DateEnd, TimeEnd } = notice;
  const when = OPENING.includes(notice.NotificationCenterItemType)
    ? `be open from ${DateStart} ${TimeStart} - ${DateEnd} ${TimeEnd}`
    : `close on ${DateEnd} ${TimeEnd}`;
  return words('Your Sign-Off window for the', PayPeriodName, `Pay Period will ${when}.`);
}
