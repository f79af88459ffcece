import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { appTheme, Colors, DozaraButton, DozaraText, NothingHere } from 'app/kit';
import { useCloseScreen } from 'app/session/navigation';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { selfSchedulingSelectors } from '../state';
import { calendarPageOptions } from './calendarPageOptions';
import { markCalendars } from './calendarSections';
import { changeCalendars } from './deviceCalendars';
import { PersonalCalendarRow } from './PersonalCalendarRow';

/** Which of the phone's calendars stand beside the shifts of a period. Nothing changes before "Apply". */
export function DisplayPersonalCalendarsPage() {
  const dispatch = useThunkDispatch();
  const closeScreen = useCloseScreen();
  const [draft, setDraft] = useState(useAppSelector(selfSchedulingSelectors.getPersonalCalendars));
  const calendars = draft?.flatMap(({ data }) => data) ?? [];

  function apply() {
    if (draft) void dispatch(changeCalendars(draft));
    closeScreen();
  }

  return (
    <View style={styles.page}>
      {calendars.length > 0 ? (
        <ScrollView style={styles.list}>
          <DozaraText accessibilityRole="header" numberOfLines={1} style={styles.heading}>
            DEVICE CALENDARS
          </DozaraText>
          {calendars.map((calendar) => (
            <PersonalCalendarRow
              calendar={calendar}
              key={calendar.id}
              onPressCheckbox={(isChecked, id) =>
                setDraft((latest) => latest && markCalendars(latest, { isChecked }, id))
              }
            />
          ))}
        </ScrollView>
      ) : (
        <NothingHere text="There are no calendars on this phone." />
      )}
      <View style={styles.buttons}>
        <DozaraButton
          onPress={() => setDraft(draft && markCalendars(draft, { isChecked: false }))}
          title="Clear All"
          variant="outline"
        />
        <DozaraButton onPress={apply} title="Apply" />
      </View>
    </View>
  );
}

DisplayPersonalCalendarsPage.navigationOptions = calendarPageOptions(
  'DisplayPersonalCalendarsPage',
  'Display Personal Calendars',
);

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
  buttons: {
    flexDirection: 'row',
    padding: 6,
    borderTopWidth: 1,
    borderTopColor: Colors.BorderColorGrey,
  },
});
