import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { Colors, InformationBar, PageScroll } from 'app/kit';
import { type ScreenContext, useCloseScreen, wideTitleOptions } from 'app/session/navigation';
import { getNavParameters } from 'app/session/place';
import { StyleSheet } from 'react-native';
import { selfSchedulingSelectors } from '../../state';
import { markCalendars } from '../calendarSections';
import { CHECK_BOX_COLORS } from '../checkBoxColors';
import { changeCalendars } from '../deviceCalendars';
import { EventColorRow } from './EventColorRow';

type Params = { calendarTitle?: string };

declare module 'app/session/place' {
  interface RouteParams {
    CalendarOptions: Params;
  }
}

/** The colour in which the events of a calendar are drawn. */
export function CalendarOptionsPage() {
  const dispatch = useThunkDispatch();
  const closeScreen = useCloseScreen();
  const sections = useAppSelector(selfSchedulingSelectors.getPersonalCalendars);
  const calendar = useAppSelector(selfSchedulingSelectors.getSelectedPersonalCalendar);

  function choose(color: string) {
    if (sections && calendar) {
      void dispatch(changeCalendars(markCalendars(sections, { color }, calendar.id)));
    }
    closeScreen();
  }

  return (
    <PageScroll role="radiogroup" style={styles.page}>
      <InformationBar text="Select a color for your calendar" />
      {CHECK_BOX_COLORS.map((color) => (
        <EventColorRow
          color={color}
          isSelected={color === calendar?.color}
          key={color}
          onPress={() => choose(color)}
        />
      ))}
    </PageScroll>
  );
}

CalendarOptionsPage.navigationOptions = (context: ScreenContext) => {
  const { calendarTitle } = getNavParameters<Params>(context.route) ?? {};
  return wideTitleOptions('Calendar Options', {
    subtitle: calendarTitle,
    testProperty: 'CalendarOptionsPage:Back',
  })(context);
};

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.White } });
