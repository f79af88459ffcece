import { failureId, hideFailure, showFailure } from 'app/answers';
import { countOf } from 'app/foundation/countOf';
import { type CompanyDateConventions, withLastDay, writeDate } from 'app/foundation/dates';
import { isDefined } from 'app/foundation/records';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import {
  BarButton,
  ButtonBar,
  ColorScheme,
  DozaraText,
  DozaraToast,
  FontAwesome5ProIconNames,
  PageScroll,
} from 'app/kit';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { useNavItemsInfoOrThrow } from 'app/session/navItems';
import { navigate } from 'app/session/navigation';
import type { AutoClockOutNotice } from '../types';
import { NoticeText, sentence, words } from './NoticeText';
import { noticePage } from './noticePage';
import { usePunchedEntry } from './usePunchedEntry';

/** Somebody forgot to clock out, and the service did it for them. */
export const AutoClockOutNotification = noticePage(AutoClockOut, 'AutoClockOutNotification:Back');

function AutoClockOut({ notice }: { notice: AutoClockOutNotice }) {
  const company = useAppSelector(getSelectedCompanyOrThrow);
  return (
    <>
      <PageScroll>
        <NoticeText notice={notice}>
          {notice.CompanyName ? (
            <DozaraText {...sentence}>{`Company: ${notice.CompanyName}`}</DozaraText>
          ) : null}
          <DozaraText {...sentence}>{describeAutoClockOut(notice, company)}</DozaraText>
        </NoticeText>
      </PageScroll>
      <ButtonBar>
        <TimePunchButton notice={notice} />
      </ButtonBar>
    </>
  );
}

function describeAutoClockOut(notice: AutoClockOutNotice, company: CompanyDateConventions) {
  const {
    AutoClockOutThreshold: minutes,
    ScheduleEntryStartDate: start,
    ScheduleEntryEndTime: end,
  } = notice;
  const day = writeDate(start, (it) => it.formatAsDateForCompany(company));
  const time = writeDate(end, (it) => it.formatAsTimeForCompany(company));
  return words(
    'Your Time Punch',
    day && `on ${day}`,
    'has exceeded the',
    isDefined(minutes) && countOf(minutes, 'minute'),
    'threshold. Dozara has clocked you out',
    time && `at ${withLastDay(time, start, end)}`,
  ).concat(
    '. Please review your timecard or contact an administrator to make any necessary corrections.',
  );
}

function TimePunchButton({ notice }: { notice: AutoClockOutNotice }) {
  const dispatch = useThunkDispatch();
  const { IsTimeClockEnabled } = useNavItemsInfoOrThrow();
  const { isAsking, withEntry } = usePunchedEntry(notice);

  function openPunches() {
    hideFailure(NOT_OPENED);
    if (!IsTimeClockEnabled) {
      tell(
        'You do not have access to view or edit time punches.',
        'Please reach out to your administrator for further assistance.',
      );
      return;
    }
    withEntry((outcome) => {
      if (outcome.end !== 'done') {
        showFailure(NOT_OPENED, outcome);
      } else if (outcome.answer) {
        const fromRoute = 'NotificationCenter';
        const params = { scheduleEntry: outcome.answer, fromRoute } as const;
        dispatch(navigate('NotificationCenterManageTimePunches', { params }));
      } else {
        tell(
          'The schedule entry linked to this time punch no longer exists.',
          'Please navigate to the Time Tab to review your time punches.',
        );
      }
    });
  }

  return (
    <BarButton
      isLoading={isAsking}
      leftIconName={FontAwesome5ProIconNames.Clock}
      onPress={openPunches}
      title="View My Time Punch"
      variant="formControl"
    />
  );
}

/** Of each message, so that only what became of the last press is told. */
const NOT_OPENED = 'Time Punch Not Opened';

const tell = (title: string, description: string) =>
  DozaraToast.show({
    id: failureId(NOT_OPENED),
    title,
    description,
    colorScheme: ColorScheme.Yellow,
  });
