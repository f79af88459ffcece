import { skipToken } from '@reduxjs/toolkit/query';
import { ASKED_ON_OPENING } from 'app/foundation/emptySplitApi';
import { NotificationCenterItemType } from 'app/foundation/sharedTypes';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { BarButton, ButtonBar, DozaraText, FontAwesome5ProIconNames, PageScroll } from 'app/kit';
import {
  openSelfSchedulingPeriod,
  useSelfSchedulingFetchSelfSchedulingPeriodDetailQuery,
} from 'app/selfscheduling';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { StyleSheet } from 'react-native';
import type { SelfSchedulingNotice } from '../types';
import { NoticeText, sentence, words } from './NoticeText';
import { noticePage } from './noticePage';

/** People can choose their own shifts of a period now, or no longer. */
export const SelfSchedulingNotification = noticePage(
  SelfScheduling,
  'SignOffWindowNotification:Back',
);

function SelfScheduling({ notice }: { notice: SelfSchedulingNotice }) {
  const dispatch = useThunkDispatch();
  const { ScheduleViewAbbreviation: ward } = notice;
  const isOpened =
    notice.NotificationCenterItemType === NotificationCenterItemType.SelfSchedulingOpened;
  const period = useScheduleViewPeriodDetail(isOpened ? notice.SchedulePeriodKey : undefined);

  return (
    <>
      <PageScroll>
        <NoticeText notice={notice}>
          <DozaraText {...sentence}>
            {'Self Scheduling is now '}
            <DozaraText style={styles.status}>{isOpened ? 'open ' : 'closed '}</DozaraText>
            {ward && `for ${ward} `}
            {words('for the', notice.SchedulePeriodDateRangeString, 'schedule period.')}
          </DozaraText>
          {isOpened && notice.SchedulePeriodCloseDateString ? (
            <DozaraText {...sentence}>{describeClosing(notice)}</DozaraText>
          ) : null}
        </NoticeText>
      </PageScroll>
      {period?.isOpen && (
        <ButtonBar>
          <BarButton
            leftIconName={FontAwesome5ProIconNames.CalendarAlt}
            onPress={() => dispatch(openSelfSchedulingPeriod(period))}
            title="Select Assignments"
            variant="formControl"
          />
        </ButtonBar>
      )}
    </>
  );
}

function describeClosing(notice: SelfSchedulingNotice): string {
  const { SchedulePeriodCloseDateString: day, SchedulePeriodCloseTimeString: time } = notice;
  return `${words('Self Scheduling will close on', day, time && `at ${time}`)}.`;
}

/** As it is now: it may have closed since. While nobody knows, nothing is offered. */
function useScheduleViewPeriodDetail(scheduleViewPeriodKey: string | undefined) {
  const { CompanyKey: companyKey } = useAppSelector(getSelectedCompanyOrThrow);
  const { currentData } = useSelfSchedulingFetchSelfSchedulingPeriodDetailQuery(
    scheduleViewPeriodKey ? { companyKey, scheduleViewPeriodKey } : skipToken,
    ASKED_ON_OPENING,
  );
  return currentData?.item;
}

const styles = StyleSheet.create({ status: { fontWeight: 'bold' } });
