import {
  type ActionSheetOption,
  DozaraActionSheet,
  FontAwesome5ProIconNames,
  SettingsRow,
} from 'app/kit';
import { useSheetOpen } from 'app/session/auth';

type DisplayPreferencesActionSheetProps<Option extends ActionSheetOption> = {
  /** Names the row, and the sheet that it opens. */
  displayPreference: string;
  /** One that is selected is also the value of the row. */
  options: readonly Option[];
  isDisabled?: boolean;
  /** What a disabled row says in place of its selected option. */
  disabledValue?: string;
  onPress: (option: Option) => void;
};

/** One way in which schedules look, and the sheet to change it. */
export function DisplayPreferencesActionSheet<Option extends ActionSheetOption>({
  displayPreference,
  options,
  isDisabled = false,
  disabledValue,
  onPress,
}: DisplayPreferencesActionSheetProps<Option>) {
  const [isOpen, setIsOpen] = useSheetOpen();
  const selected = options.find(({ isSelected }) => isSelected);
  return (
    <>
      <SettingsRow
        iconName={FontAwesome5ProIconNames.CalendarAlt}
        isDisabled={isDisabled}
        onPress={() => setIsOpen(true)}
        opens="sheet"
        title={displayPreference}
        value={isDisabled ? disabledValue : selected?.label}
      />
      <DozaraActionSheet
        includeEndIcon
        isOpen={isOpen}
        onClose={() => setIsOpen(false)}
        onPressItem={onPress}
        options={options}
        title={displayPreference}
      />
    </>
  );
}
