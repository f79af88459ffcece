import { useThunkDispatch } from 'app/foundation/state';
import { EntypoIconNames, HeaderMenuButton, IconType, NavigationOptions } from 'app/kit';
import { back, type ScreenContext } from 'app/session/navigation';

/** The header of a screen that an entry leads to: its title, and the way back. */
export function entryScreenOptions(title: string, testProperty = 'ScheduleEntryDetails:Back') {
  return (context: ScreenContext) => ({
    ...NavigationOptions(title)(context),
    title,
    headerLeft: () => <BackButton testProperty={testProperty} />,
  });
}

function BackButton({ testProperty }: { testProperty: string }) {
  const dispatch = useThunkDispatch();
  return (
    <HeaderMenuButton
      iconLabelRight="Back"
      iconName={EntypoIconNames.ChevronLeft}
      iconType={IconType.Entypo}
      onPress={() => dispatch(back())}
      testProperty={testProperty}
    />
  );
}
