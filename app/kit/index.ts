export { AnimatedButton } from './buttons/AnimatedButton';
export { BasicButton } from './buttons/BasicButton';
export { ButtonPrimary } from './buttons/ButtonPrimary';
export { buttonAndInputStyles } from './buttons/buttonAndInputStyles';
export { DozaraButton } from './buttons/DozaraButton';
export { DozaraFab, FabSize } from './buttons/DozaraFab';
export { StandardActionButton } from './buttons/StandardActionButton';
export { TouchButton } from './buttons/TouchButton';
export { usePressWindow } from './buttons/usePressWindow';
export { DozaraIcon } from './icons/DozaraIcon';
export { DOZARA_WARNING_TRIANGLE_COLOR, iconColorForType } from './icons/iconColors';
export * from './icons/iconNames';
export { IconColorType, type IconSize, IconStyle, IconType } from './icons/iconTypes';
export { ApiLoadSpinner } from './loading/ApiLoadSpinner';
export { CenteredSpinner } from './loading/CenteredSpinner';
export { FloatingSpinner } from './loading/FloatingSpinner';
export { InformationBar } from './loading/InformationBar';
export { ProgressBar } from './loading/ProgressBar';
export { PromiseStateView } from './loading/PromiseStateView';
export { Splash } from './loading/Splash';
export { NavigationOptions } from './NavigationOptions';
export { AccessibleTitle } from './text/AccessibleTitle';
export { DozaraText } from './text/DozaraText';
export { DozaraTextInput } from './text/DozaraTextInput';
export { HeaderMenuText } from './text/HeaderMenuText';
export { Colors } from './theme/colors';
export { getFontSizeForScreenSize, isSmallWidthScreen } from './theme/fontScaling';
export { isDataLoading, range } from './theme/helpers';
export { labelStyles } from './theme/labelStyles';
export { ThemeColors } from './theme/palettes';
export { testProperties } from './theme/testProperties';
export {
  appTheme,
  ColorScheme,
  type ColorToken,
  type PaletteName,
  themeColor,
} from './theme/theme';
export * from './theme/uiConstants';
