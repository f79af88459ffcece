/*
 * Shows and closes one toast that leads to the accounts of the phone's calendars. Both functions
 * go by the same id, so whoever closes the hint needs no reference to the toast that was shown.
 */
import type { AppThunk } from 'app/foundation/state';
import { ColorScheme, DozaraToast, LinkedMessage } from 'app/kit';
import { navigate } from 'app/session/navigation';
import { Platform } from 'react-native';

const HINT = 'phone-calendars';

/** Stays until it's closed, and leads to where the phone's calendars are connected. */
export const showSettingsHint =
  (text: string): AppThunk =>
  (dispatch) => {
    function openSettings() {
      DozaraToast.closeRead();
      dispatch(navigate('PersonalCalendarAccounts'));
    }
    // On platforms other than Android the spread gets false, which adds no style.
    DozaraToast.show({
      id: HINT,
      colorScheme: ColorScheme.Info,
      duration: null,
      ...(Platform.OS === 'android' && { style: { marginTop: 20 } }),
      title: (
        <LinkedMessage
          link="Set up now in Calendar Settings."
          onPressLink={openSettings}
          text={text}
        />
      ),
      variant: 'subtle',
    });
  };

export const closeSettingsHint = () => DozaraToast.close(HINT);
