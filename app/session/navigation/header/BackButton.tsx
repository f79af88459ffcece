import { useThunkDispatch } from 'app/foundation/state';
import { HeaderMenuBackButton } from 'app/kit';
import { back } from 'app/session/place';

/** For the header of a screen that has nothing of its own to do before it closes. */
export function BackButton({ testProperty = 'Navigation:Back' }: { testProperty?: string }) {
  const dispatch = useThunkDispatch();
  return <HeaderMenuBackButton onPress={() => dispatch(back())} testProperty={testProperty} />;
}
