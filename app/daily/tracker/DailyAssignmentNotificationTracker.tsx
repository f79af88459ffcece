import { Answered, useRecordName } from 'app/answers';
import { RESUME_COMPLETE_EVENT, useEventListener } from 'app/foundation/appEvents';
import { DozaraDate, getToday, useDayOnShow } from 'app/foundation/dates';
import { ASKED_ON_OPENING } from 'app/foundation/emptySplitApi';
import { useAppSelector } from 'app/foundation/state';
import {
  Colors,
  HeaderMenuMoreButton,
  HeaderMenuMoreButtonRefreshItem,
  NavigationOptions,
} from 'app/kit';
import { DatePickerView } from 'app/schedule';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import {
  EnhancedNavAction,
  type ScreenContext,
  useNavEvents,
  useWhenInFront,
} from 'app/session/navigation';
import { useReducer } from 'react';
import { StyleSheet, View } from 'react-native';
import { useFetchNotificationTrackerItemsQuery } from './api';
import { TrackerRows } from './TrackerRows';
import { initialView, trackerReducer } from './trackerView';
import { useResend } from './useResend';

/** For schedulers: who has confirmed the assignments of a day. */
export function DailyAssignmentNotificationTracker() {
  const company = useAppSelector(getSelectedCompanyOrThrow);
  const [date, chooseDate] = useDayOnShow();
  useRecordName(date.formatAsLongMonthDayAndYearForCompany(company));
  const [view, update] = useReducer(trackerReducer, initialView);
  const day = {
    companyKey: company.CompanyKey,
    date: date.formatAsYearMonthDay(),
  };
  const query = useFetchNotificationTrackerItemsQuery(day, ASKED_ON_OPENING);
  const { currentData, startedTimeStamp: askedAt = 0, isFetching, refetch } = query;
  const answeredAt = query.fulfilledTimeStamp;
  const { isResending, resend } = useResend(day, (keys) => update({ type: 'settled', keys }));

  function refresh() {
    // While notices are sent again, the answer could still tell how they stood before.
    if (!isResending) refetch();
  }
  useNavEvents({
    onNavigationDidFocus(at) {
      // Another day is asked for by itself.
      if (!date.isSameDayAs(getToday())) chooseDate();
      else if (askedAt < at) refresh();
      update({ type: 'opened' });
    },
    onNavigationButtonAction(name) {
      if (name === EnhancedNavAction.Refresh) refresh();
    },
  });
  const whenInFront = useWhenInFront();
  useEventListener(RESUME_COMPLETE_EVENT, () => whenInFront(refresh));
  if (currentData && view.answeredAt !== answeredAt) {
    update({ type: 'answered', answeredAt, items: currentData.items });
  }

  return (
    <View style={styles.page}>
      <DatePickerView
        isStandardStyle
        label="Daily Capacity Confirmations"
        onSelectedDateChange={(chosen) => chooseDate(new DozaraDate(chosen))}
        selectedCompany={company}
        selectedDate={date.toDate()}
      >
        <Answered query={query}>
          {({ items, missing }) => (
            <TrackerRows
              canResend={!isFetching}
              day={day}
              isResending={isResending}
              items={items}
              missing={missing}
              onResend={resend}
              update={update}
              view={view}
            />
          )}
        </Answered>
      </DatePickerView>
    </View>
  );
}

DailyAssignmentNotificationTracker.navigationOptions = (context: ScreenContext) => ({
  ...NavigationOptions('Tracker')(context),
  headerRight: () => (
    <HeaderMenuMoreButton>
      <HeaderMenuMoreButtonRefreshItem />
    </HeaderMenuMoreButton>
  ),
});

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.White } });
