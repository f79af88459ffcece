import { Platform } from 'react-native';
import { IconType } from '../icons/iconTypes';
import { HeaderMenuButton, type HeaderMenuButtonProps } from './HeaderMenuButton';

export function HeaderMenuRefreshButton(props: HeaderMenuButtonProps) {
  return (
    <HeaderMenuButton
      accessibilityLabel="Refresh"
      iconName="refresh"
      iconType={IconType.Material}
      testProperty="Header:Refresh"
      triggerEventName="REFRESH"
      {...props}
    />
  );
}

export function HeaderMenuSubmitButton(props: HeaderMenuButtonProps) {
  return (
    <HeaderMenuButton
      iconLabelLeft="Submit"
      triggerEventName="SUBMIT"
      {...props}
      testProperty="Navigation:Submit"
    />
  );
}

export function HeaderMenuCancelButton(props: HeaderMenuButtonProps) {
  if (Platform.OS === 'ios') {
    return (
      <HeaderMenuButton
        iconLabelLeft="Cancel"
        testProperty="Navigation:Cancel"
        triggerEventName="CANCEL"
        {...props}
      />
    );
  }
  return (
    <HeaderMenuButton
      accessibilityLabel="Cancel"
      iconName="close"
      iconType={IconType.Material}
      triggerEventName="CANCEL"
      {...props}
      testProperty="Navigation:Cancel"
    />
  );
}

export function HeaderMenuCrossButton(props: HeaderMenuButtonProps) {
  return (
    <HeaderMenuButton
      accessibilityLabel="Close"
      iconName="cross"
      iconType={IconType.Entypo}
      testProperty="Navigation:Close"
      triggerEventName="CLOSE"
      {...props}
    />
  );
}

export function HeaderMenuBackButton(props: HeaderMenuButtonProps) {
  return (
    <HeaderMenuButton
      iconLabelRight="Back"
      iconName="chevron-left"
      iconType={IconType.Entypo}
      testProperty="Navigation:Back"
      triggerEventName="BACK"
      {...props}
    />
  );
}

export function HeaderMenuSettingsButton(props: HeaderMenuButtonProps) {
  return (
    <HeaderMenuButton
      accessibilityLabel="Settings"
      iconName="settings-sharp"
      iconType={IconType.Ionicon}
      size="26px"
      triggerEventName="SETTINGS"
      {...props}
    />
  );
}
