import { EnhancedNavAction, useNavEvents } from 'app/session/navigation';

/** The arrow of the screen's header, and the phone's own back button on a security screen. */
export function useBackArrow(goBack: () => void): void {
  useNavEvents({
    onNavigationButtonAction(name) {
      if (name === EnhancedNavAction.Back) goBack();
    },
  });
}
