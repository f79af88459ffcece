import {
  type ActionSheetOption,
  DozaraActionSheet,
  DozaraIcon,
  FontAwesome5ProIconNames,
  HeaderMenuButton,
  IconColorType,
  IconStyle,
  IconType,
} from 'app/kit';
import { useSheetOpen } from 'app/session/auth';

export enum HomeActionSheetValue {
  Refresh = 0,
  Settings = 1,
}

type HomeOption = ActionSheetOption & { value: HomeActionSheetValue };

const OPTIONS: HomeOption[] = [
  {
    label: 'Refresh',
    value: HomeActionSheetValue.Refresh,
    icon: (
      <DozaraIcon
        iconColor={IconColorType.BLACK}
        iconName="refresh"
        iconSize="sm"
        iconType={IconType.Material}
      />
    ),
  },
  {
    label: 'Schedule Settings',
    value: HomeActionSheetValue.Settings,
    icon: (
      <DozaraIcon
        fa5Style={IconStyle.Light}
        iconColor={IconColorType.BLACK}
        iconName={FontAwesome5ProIconNames.CalendarAlt}
        iconSize="sm"
        iconType={IconType.FontAwesome5Pro}
      />
    ),
  },
];

type HomeScheduleSettingsActionSheetProps = { onPress: (option: HomeOption) => void };

export function HomeScheduleSettingsActionSheet({ onPress }: HomeScheduleSettingsActionSheetProps) {
  const [isOpen, setIsOpen] = useSheetOpen();

  return (
    <>
      <HeaderMenuButton
        accessibilityLabel="More"
        iconName="dots-vertical"
        iconType={IconType.MaterialCommunity}
        onPress={() => setIsOpen(true)}
        testProperty="Header:More"
      />
      <DozaraActionSheet
        isOpen={isOpen}
        onClose={() => setIsOpen(false)}
        onPressItem={onPress}
        options={OPTIONS}
        reduceMargin
      />
    </>
  );
}
