import { useAppSelector } from 'app/foundation/state';
import { HeldUntilSeen, missingRows, NothingHere, PageScroll, RowGuard } from 'app/kit';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { type PlannedAssignmentsDay, selfSchedulingSelectors } from '../state';
import { AssignmentHeadings, AssignmentRow } from './AssignmentRow';
import { NEEDS_MET_HEIGHT, NeedsMetBanner } from './NeedsMetBanner';
import { PersonalCalendarDisplay, useEventsOfDay } from './PersonalCalendarDisplay';
import { type DayRow, readDay } from './readDay';

type DayAssignmentsProps = {
  answer: PlannedAssignmentsDay;
  onToggle: (row: DayRow) => void;
};

/** Asked for every few seconds, and drawn again only when something has changed. */
export const DayAssignments = memo(function DayAssignments({
  answer,
  onToggle,
}: DayAssignmentsProps) {
  const company = useAppSelector(getSelectedCompanyOrThrow);
  const calendars = useAppSelector(selfSchedulingSelectors.getPersonalCalendars) ?? [];
  const hasShownCalendar = calendars.some(({ data }) => data.some(({ isChecked }) => isChecked));
  const isDrawerOpen = useAppSelector(selfSchedulingSelectors.getEventsDrawerOpen);
  const eventCount = useEventsOfDay().length;
  const { planned, options, hasRows, missing, areAllNeedsMet, isCountShown, isStatusShown } =
    readDay(answer);
  const gap = missingRows(missing, 'assignment');

  // What stands above the rows: as it grows or shrinks, they move.
  const drawer = hasShownCalendar && (isDrawerOpen ? eventCount || 1 : 'closed');
  const places = [drawer, missing, ...planned.map(nameOf), '', ...options.map(nameOf)];

  const draw = (row: DayRow) => (
    <RowGuard key={row.key} of={row}>
      <AssignmentRow
        company={company}
        isCountShown={isCountShown}
        isStatusShown={isStatusShown}
        onToggle={onToggle}
        row={row}
      />
    </RowGuard>
  );
  return (
    <PageScroll contentContainerStyle={styles.content}>
      {hasShownCalendar && <PersonalCalendarDisplay />}
      {gap}
      {/* Else another one may lie under the finger, or the same tap give back what it was to claim. */}
      <HeldUntilSeen of={places.join()}>
        {planned.length > 0 && (
          <>
            <AssignmentHeadings isStatusShown={isStatusShown} title="Planned assignments" />
            {planned.map(draw)}
          </>
        )}
        {options.length > 0 && (
          <>
            <View style={styles.needs}>{areAllNeedsMet && <NeedsMetBanner />}</View>
            <AssignmentHeadings
              isStatusShown={isStatusShown}
              status={isCountShown ? 'Staff' : undefined}
              title="Assignment options"
            />
            {options.map(draw)}
          </>
        )}
      </HeldUntilSeen>
      {!hasRows && !gap && <NothingHere text="No Assignments" />}
    </PageScroll>
  );
});

const nameOf = ({ key, isHeld }: DayRow) => `${key} ${isHeld}`;

const styles = StyleSheet.create({
  content: { flexGrow: 1, paddingBottom: 24 },
  /** Always there: the rows don't move when the last place is taken. */
  needs: { height: NEEDS_MET_HEIGHT },
});
