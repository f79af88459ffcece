/*
 * Builds the header options of a screen for selecting a date; its own title and back button follow
 * the spread, so they replace any defaults there.
 */
import { useThunkDispatch } from 'app/foundation/state';
import { HeaderMenuBackButton, NavigationOptions } from 'app/kit';
import { back, type ScreenContext, type ScreenOptions } from 'app/session/navigation';

const LABEL = 'Select Date';

export function selectDateOptions(context: ScreenContext): ScreenOptions {
  return {
    ...NavigationOptions(LABEL)(context),
    title: 'Select',
    headerLeft: () => <BackToSchedule />,
  };
}

/**
 * A component of its own, because `useThunkDispatch` is a hook.
 */
function BackToSchedule() {
  const dispatch = useThunkDispatch();
  return <HeaderMenuBackButton onPress={() => dispatch(back())} />;
}
