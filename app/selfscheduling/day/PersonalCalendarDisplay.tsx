import type { ListRenderItemInfo } from '@shopify/flash-list';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import {
  appTheme,
  Badge,
  Colors,
  DozaraIcon,
  DozaraText,
  FontAwesome5ProIconNames,
  IconColorType,
  IconType,
  LongList,
  MIN_TOUCH_SIZE,
  ProgressBar,
  scheduleFormatters,
  TouchButton,
} from 'app/kit';
import { getCompanyFormats } from 'app/session/companies';
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { type ColoredEvent, choosePersonalEvents } from '../month/dayLabels';
import { EventLabel, EventLabelType } from '../month/EventLabel';
import { selfSchedulingActions, selfSchedulingSelectors } from '../state';

const MOST_COUNTED = 999;

/** The person's own appointments of the day, which never leave the phone. */
export function PersonalCalendarDisplay() {
  const dispatch = useThunkDispatch();
  const isOpen = useAppSelector(selfSchedulingSelectors.getEventsDrawerOpen);
  const events = useEventsOfDay();
  // What is known stays while it's read again.
  const isLoading = useAppSelector(selfSchedulingSelectors.getEventsLoading) && events.length === 0;
  return (
    <View style={styles.drawer}>
      <TouchButton
        aria-expanded={isOpen}
        onPress={() => dispatch(selfSchedulingActions.setEventsDrawerOpen(!isOpen))}
        style={styles.header}
      >
        <DozaraText style={styles.title}>Personal Calendar</DozaraText>
        <View style={styles.state}>
          {isLoading && !isOpen && <Loading text="Loading..." />}
          {!isLoading && events.length > 0 && (
            <Badge
              backgroundColor={BLUE}
              text={events.length > MOST_COUNTED ? `${MOST_COUNTED}+` : events.length}
            />
          )}
        </View>
        <DozaraIcon
          iconColor={IconColorType.PRIMARY}
          iconName={FontAwesome5ProIconNames[isOpen ? 'ArrowUp' : 'ArrowDown']}
          iconSize="sm"
          iconType={IconType.FontAwesome5Pro}
        />
      </TouchButton>
      {isOpen &&
        (isLoading ? <Loading text="Loading Personal Calendars..." /> : <Events events={events} />)}
    </View>
  );
}

export function useEventsOfDay(): ColoredEvent[] {
  const day = useAppSelector(selfSchedulingSelectors.getSelectAssignmentDay).formatAsYearMonthDay();
  const events = useAppSelector(selfSchedulingSelectors.getAllEvents);
  const calendars = useAppSelector(selfSchedulingSelectors.getPersonalCalendars);
  return useMemo(
    () =>
      choosePersonalEvents(
        (events ?? []).filter(({ Date: date }) => date.startsWith(day)),
        calendars,
      ),
    [events, calendars, day],
  );
}

const Loading = ({ text }: { text: string }) => (
  <View style={styles.loading}>
    <ProgressBar />
    <DozaraText style={styles.small}>{text}</DozaraText>
  </View>
);

function Events({ events }: { events: ColoredEvent[] }) {
  const { timeFormat } = useAppSelector(getCompanyFormats);
  const areRead = useAppSelector(selfSchedulingSelectors.getAllEvents) !== undefined;
  if (events.length === 0) {
    // Nobody is free because their phone can't tell.
    return (
      <DozaraText numberOfLines={1} style={styles.none}>
        {areRead ? 'No Events' : 'Events couldn’t be read'}
      </DozaraText>
    );
  }
  return (
    <View style={{ height: Math.min(events.length * EVENT_HEIGHT, MOST_HEIGHT) }}>
      <LongList
        data={events}
        extraData={timeFormat}
        // What is repeated within a day has one id.
        keyExtractor={({ Id, StartDateTime }) => `${Id} ${StartDateTime}`}
        nestedScrollEnabled
        renderItem={renderPersonalEvent}
      />
    </View>
  );
}

function renderPersonalEvent({ item, extraData: timeFormat }: ListRenderItemInfo<ColoredEvent>) {
  const write = (time: string | null) =>
    time ? scheduleFormatters.formatTimeComponent(time, timeFormat, true) : '';
  return (
    <View style={styles.event}>
      <View style={styles.times}>
        <DozaraText style={styles.small}>{write(item.StartDateTime)}</DozaraText>
        <DozaraText style={styles.small}>{write(item.EndDateTime)}</DozaraText>
      </View>
      <View style={styles.label}>
        <EventLabel
          color={item.Color}
          eventLabelType={EventLabelType.SelectAssignment}
          fontSize={14}
          title={item.Title}
        />
      </View>
    </View>
  );
}

const BLUE = appTheme.colors.letters.primary;
const EVENT_HEIGHT = 44;
const MOST_HEIGHT = 192;

const styles = StyleSheet.create({
  drawer: {
    width: '95%',
    alignSelf: 'center',
    overflow: 'hidden',
    marginVertical: 12,
    borderColor: BLUE,
    borderRadius: 4,
    borderWidth: 1,
  },
  header: {
    minHeight: MIN_TOUCH_SIZE,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 12,
    backgroundColor: Colors.BannerBackgroundLightBlue,
  },
  title: { color: BLUE, fontSize: 15, fontWeight: '700' },
  state: { flex: 1, alignItems: 'flex-start' },
  /** As high as the first event, which may come into its place. */
  loading: {
    height: EVENT_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 8,
  },
  small: { fontSize: 13, lineHeight: 17 },
  none: {
    height: EVENT_HEIGHT,
    color: Colors.DarkGrey,
    fontSize: 14,
    lineHeight: EVENT_HEIGHT,
    textAlign: 'center',
  },
  event: {
    height: EVENT_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingLeft: 12,
  },
  times: { width: 48, alignItems: 'flex-end' },
  label: { flex: 1, alignItems: 'flex-start', paddingRight: 12 },
});
