import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import {
  appTheme,
  BarButton,
  ButtonBar,
  ColorScheme,
  Colors,
  DozaraText,
  PageScroll,
} from 'app/kit';
import { navigate, useCloseScreen, wideTitleOptions } from 'app/session/navigation';
import { StyleSheet, View } from 'react-native';
import {
  type PersonalCalendarItem,
  selfSchedulingActions,
  selfSchedulingSelectors,
} from '../../state';
import { markCalendars } from '../calendarSections';
import { changeCalendars, disconnectCalendars } from '../deviceCalendars';
import { PersonalCalendarRow } from '../PersonalCalendarRow';

/** The phone's calendars by account: which are shown, in which colour, or none of them any longer. */
export function EditPersonalCalendarsPage() {
  const dispatch = useThunkDispatch();
  const closeScreen = useCloseScreen();
  const sections = useAppSelector(selfSchedulingSelectors.getPersonalCalendars) ?? [];

  function openOptions(calendar: PersonalCalendarItem) {
    dispatch(selfSchedulingActions.setSelectedPersonalCalendar(calendar));
    dispatch(navigate('CalendarOptions', { params: { calendarTitle: calendar.title } }));
  }

  async function disconnect() {
    await dispatch(disconnectCalendars());
    closeScreen();
  }

  const rows = sections.flatMap(({ title, data }) => [
    ...(title ? [<AccountHeading key={`account ${title}`} title={title} />] : []),
    ...data.map((calendar) => (
      <PersonalCalendarRow
        calendar={calendar}
        key={calendar.id}
        onPressCalendarRow={openOptions}
        onPressCheckbox={(isChecked, id) =>
          dispatch(changeCalendars(markCalendars(sections, { isChecked }, id)))
        }
      />
    )),
  ]);
  const headings = rows.flatMap(({ type }, index) => (type === AccountHeading ? [index] : []));

  return (
    <View style={styles.page}>
      <PageScroll stickyHeaderIndices={headings} style={styles.list}>
        {rows}
      </PageScroll>
      <ButtonBar>
        <BarButton
          colorScheme={ColorScheme.Danger}
          onPress={disconnect}
          title="Disconnect Account"
          variant="outline"
        />
      </ButtonBar>
    </View>
  );
}

EditPersonalCalendarsPage.navigationOptions = wideTitleOptions('Edit Personal Calendars', {
  subtitle: 'Device Calendars',
  testProperty: 'EditPersonalCalendarsPage:Back',
});

const AccountHeading = ({ title }: { title: string }) => (
  <DozaraText accessibilityRole="header" numberOfLines={1} style={styles.heading}>
    {title.toUpperCase()}
  </DozaraText>
);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.White },
  list: { flex: 1 },
  heading: {
    paddingHorizontal: 20,
    paddingVertical: 8,
    backgroundColor: appTheme.colors.coolGray[100],
    color: appTheme.colors.coolGray[600],
    fontSize: 13,
  },
});
