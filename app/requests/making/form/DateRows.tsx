import { DozaraDate } from 'app/foundation/dates';
import { RequestConfigurationTaskDateSelectionType } from 'app/foundation/sharedTypes';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { Colors, DozaraActionSheet, DozaraText } from 'app/kit';
import { useSheetOpen } from 'app/session/auth';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { navigate } from 'app/session/navigation';
import { StyleSheet, View } from 'react-native';
import { type MakeRequestState, setMakeRequestState } from '../../state';
import { MakeGuidedRequestRow, rowStyles } from './MakeGuidedRequestRow';

const { Both, RangeOfDates, SpecificDatesAndGuidedRequesting } =
  RequestConfigurationTaskDateSelectionType;

/** The days. All of them lead to the calendar, which shows whether this person can have them. */
export function DateRows({ draft }: { draft: MakeRequestState }) {
  const dispatch = useThunkDispatch();
  const company = useAppSelector(getSelectedCompanyOrThrow);
  const { requestingType, calendarState } = draft;
  const write = (day: string) => new DozaraDate(day).formatAsDateForCompany(company);
  const row = {
    onPress: () => void dispatch(navigate('RequestConflictsSchedule')),
    placeholder: 'Required',
  };

  switch (requestingType) {
    case Both:
      return null;
    case RangeOfDates: {
      const { startDate, endDate } = calendarState;
      return (
        <>
          <MakeGuidedRequestRow {...row} label="Start Date">
            {startDate && write(startDate)}
          </MakeGuidedRequestRow>
          <MakeGuidedRequestRow {...row} label="End Date">
            {endDate && write(endDate)}
          </MakeGuidedRequestRow>
        </>
      );
    }
    case SpecificDatesAndGuidedRequesting: {
      const { selectedDays, selectedWaitlistDays: fullDays } = calendarState;
      const freeDays = selectedDays.filter((day) => !fullDays.includes(day));
      return (
        <MakeGuidedRequestRow {...row} label="Dates">
          {selectedDays.length > 0 && (
            <View style={styles.days}>
              {freeDays.map((day) => (
                <DozaraText key={day} style={rowStyles.text}>
                  {write(day)}
                </DozaraText>
              ))}
              {fullDays.length > 0 && (
                <View style={styles.waitlist}>
                  <DozaraText style={[rowStyles.text, styles.waitlistLabel]}>
                    Waitlist on:
                  </DozaraText>
                  {fullDays.map((day) => (
                    <DozaraText key={day} style={rowStyles.text}>
                      {write(day)}
                    </DozaraText>
                  ))}
                </View>
              )}
            </View>
          )}
        </MakeGuidedRequestRow>
      );
    }
  }
}

const WAYS = [
  { label: 'Range of Days', type: RangeOfDates },
  { label: 'Specific Days', type: SpecificDatesAndGuidedRequesting },
];

/** For tasks that can be asked for in either way. */
export function RequestingActionSheet({ draft }: { draft: MakeRequestState }) {
  const dispatch = useThunkDispatch();
  const [isOpen, setIsOpen] = useSheetOpen();
  const { requestTask, requestingType } = draft;
  if (requestTask?.RequestConfigurationTaskDateSelectionType !== Both) return null;
  return (
    <>
      <MakeGuidedRequestRow label="Requesting" onPress={() => setIsOpen(true)}>
        {requestingType === SpecificDatesAndGuidedRequesting ? 'Specific Days' : 'Range Of Days'}
      </MakeGuidedRequestRow>
      <DozaraActionSheet
        isOpen={isOpen}
        onClose={() => setIsOpen(false)}
        onPressItem={({ type }) => dispatch(setMakeRequestState({ requestingType: type }))}
        options={WAYS.map((way) => ({ ...way, isSelected: way.type === requestingType }))}
        showBackground
        title="Requesting"
      />
    </>
  );
}

const styles = StyleSheet.create({
  days: { alignItems: 'flex-end', gap: 4 },
  waitlist: {
    gap: 4,
    paddingHorizontal: 8,
    paddingVertical: 4,
    borderRadius: 3,
    backgroundColor: Colors.RequestWarnConflict,
  },
  waitlistLabel: { fontWeight: 'bold' },
});
