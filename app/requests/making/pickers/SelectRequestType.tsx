import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import {
  appTheme,
  Colors,
  choiceProps,
  DozaraIcon,
  DozaraText,
  IconColorType,
  IconType,
  lineBelow,
  PageScroll,
  Pressable,
  scheduleFormatters,
  TaskLabel,
} from 'app/kit';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { detailsOptions, useCloseScreen } from 'app/session/navigation';
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { getMakeRequestState, type RequestPreview, setMakeRequestState } from '../../state';

/** In which way the request changes the schedule. */
export function SelectRequestType() {
  const dispatch = useThunkDispatch();
  const close = useCloseScreen();
  const { requestPreviews = [], requestPreview } = useAppSelector(getMakeRequestState);
  const isChosen = useRef(false);

  function choose(preview: RequestPreview) {
    // The page takes a moment to close, and a hasty finger hits the row beside.
    if (isChosen.current) return;
    isChosen.current = true;
    dispatch(setMakeRequestState({ requestPreview: preview }));
    close();
  }

  return (
    <PageScroll style={styles.page}>
      {requestPreviews.map((preview, position) => (
        <PreviewRow
          isSelected={preview.Hash === requestPreview?.Hash}
          // Two of them may have the same hash.
          key={position}
          onPress={() => choose(preview)}
          preview={preview}
        />
      ))}
    </PageScroll>
  );
}

SelectRequestType.navigationOptions = detailsOptions('Select Type');

type PreviewRowProps = { preview: RequestPreview; isSelected: boolean; onPress: () => void };

function PreviewRow({ preview, isSelected, onPress }: PreviewRowProps) {
  const { TimeFormat } = useAppSelector(getSelectedCompanyOrThrow);
  const { Description, ScheduleEntries, HasPendingRemovals, HasPendingAdds } = preview;
  const isBlocked = Boolean(HasPendingRemovals || HasPendingAdds);
  const color = isBlocked ? Colors.Grey : Colors.Black;
  return (
    <View style={styles.row}>
      <Pressable
        {...choiceProps(isSelected)}
        disabled={isBlocked}
        onPress={onPress}
        style={({ pressed }) => [styles.choice, pressed && styles.pressed]}
      >
        <View style={styles.texts}>
          <DozaraText style={[styles.title, { color }]}>{Description}</DozaraText>
          {ScheduleEntries.map((entry) => (
            <View
              key={`${entry.Task.TaskKey} ${entry.StartDateTimeLocal} ${entry.EndDateTimeLocal}`}
              style={styles.entry}
            >
              <DozaraText style={{ color }}>
                {scheduleFormatters.formatScheduleEntryTime(entry, '', TimeFormat)}
              </DozaraText>
              <TaskLabel disabled={isBlocked} task={entry.Task} />
            </View>
          ))}
        </View>
        <DozaraIcon
          iconColor={isBlocked ? IconColorType.DISABLED : IconColorType.PRIMARY}
          iconName={isSelected ? 'check-circle' : 'circle-o'}
          iconSize={5}
          iconType={IconType.FontAwesome5}
        />
      </Pressable>
      {isBlocked && (
        <DozaraText style={styles.warning}>
          {`You have a pending request to ${HasPendingRemovals ? 'remove' : 'add'} a task that prevents you from creating a split. Please update if you would like to create a new split.`}
        </DozaraText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.White },
  row: { ...lineBelow },
  choice: { minHeight: 60, flexDirection: 'row', alignItems: 'center', gap: 12, padding: 16 },
  pressed: { backgroundColor: Colors.SmokeyWhite },
  texts: { flex: 1, alignItems: 'center', gap: 6 },
  title: { fontSize: 16, fontWeight: '600', textAlign: 'center' },
  entry: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  warning: {
    paddingHorizontal: 16,
    paddingBottom: 16,
    color: appTheme.colors.coolGray[500],
    textAlign: 'center',
  },
});
