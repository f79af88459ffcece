import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import {
  appTheme,
  BarButton,
  ButtonBar,
  CenteredSpinner,
  Colors,
  DozaraText,
  FailedPage,
  NothingHere,
  PageScroll,
} from 'app/kit';
import { useCloseScreen, wideTitleOptions } from 'app/session/navigation';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { type PersonalCalendarSection, selfSchedulingSelectors } from '../state';
import { markCalendars } from './calendarSections';
import { changeCalendars, checkForCalendarPermission } from './deviceCalendars';
import { PersonalCalendarRow } from './PersonalCalendarRow';

/** Which of the phone's calendars stand beside the shifts of a period. Nothing changes before "Apply". */
export function DisplayPersonalCalendarsPage() {
  const dispatch = useThunkDispatch();
  const closeScreen = useCloseScreen();
  const loaded = useAppSelector(selfSchedulingSelectors.getPersonalCalendars);
  const [changed, setChanged] = useState<PersonalCalendarSection[]>();
  if (!loaded) return <MissingCalendars />;

  const draft = changed ?? loaded;
  const calendars = draft.flatMap(({ data }) => data);

  function apply() {
    void dispatch(changeCalendars(draft));
    closeScreen();
  }

  return (
    <View style={styles.page}>
      {calendars.length > 0 ? (
        <PageScroll style={styles.list}>
          <DozaraText accessibilityRole="header" numberOfLines={1} style={styles.heading}>
            DEVICE CALENDARS
          </DozaraText>
          {calendars.map((calendar) => (
            <PersonalCalendarRow
              calendar={calendar}
              key={calendar.id}
              onPressCheckbox={(isChecked, id) =>
                setChanged((latest = loaded) => markCalendars(latest, { isChecked }, id))
              }
            />
          ))}
        </PageScroll>
      ) : (
        <NothingHere text="There are no calendars on this phone." />
      )}
      <ButtonBar>
        <BarButton
          onPress={() => setChanged(markCalendars(draft, { isChecked: false }))}
          title="Clear All"
          variant="outline"
        />
        <BarButton onPress={apply} title="Apply" />
      </ButtonBar>
    </View>
  );
}

DisplayPersonalCalendarsPage.navigationOptions = wideTitleOptions('Display Personal Calendars', {
  testProperty: 'DisplayPersonalCalendarsPage:Back',
});

/** They are still being read, or the phone has failed to. */
function MissingCalendars() {
  const dispatch = useThunkDispatch();
  const [isReading, setReading] = useState(true);

  useEffect(
    function readCalendars() {
      if (isReading) dispatch(checkForCalendarPermission()).finally(() => setReading(false));
    },
    [dispatch, isReading],
  );
  return isReading ? (
    <CenteredSpinner backgroundColor={Colors.White} color={Colors.Blue} />
  ) : (
    <FailedPage
      message="The calendars of this phone couldn’t be read."
      onRetry={() => setReading(true)}
    />
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.White },
  list: { flex: 1 },
  heading: {
    paddingHorizontal: 20,
    paddingTop: 20,
    paddingBottom: 8,
    borderBottomWidth: 1,
    borderBottomColor: Colors.BorderColorGrey,
    color: appTheme.colors.coolGray[600],
    fontSize: 13,
  },
});
