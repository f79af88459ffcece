export type { CompatButton } from './alerts/alertTypes';
export { CommonDismissibleAlert } from './alerts/CommonDismissibleAlert';
export { AlertLevel } from './alerts/commonAlertLook';
export { type AlertAnswer, type AlertInstance, DismissibleAlert } from './alerts/DismissibleAlert';
export { MaterialDialog } from './alerts/MaterialDialog';
export { AnimatedButton } from './buttons/AnimatedButton';
export { BasicButton } from './buttons/BasicButton';
export { BarButton, ButtonBar } from './buttons/ButtonBar';
export { ButtonPrimary } from './buttons/ButtonPrimary';
export { BUTTON_MARGIN, buttonBarRoom } from './buttons/buttonShape';
export type { ButtonVariant } from './buttons/buttonVariants';
export { DozaraButton } from './buttons/DozaraButton';
export { DozaraFab, FabSize } from './buttons/DozaraFab';
export { HeldUntilSeen } from './buttons/HeldUntilSeen';
export { IconButton } from './buttons/IconButton';
export { StandardActionButton } from './buttons/StandardActionButton';
export { TouchButton } from './buttons/TouchButton';
export { usePressWindow } from './buttons/usePressWindow';
export {
  type CalendarDay,
  firstDayOfMonth,
  getMonthWeeks,
  monthOf,
} from './calendar/calendarDays';
export { DayButton } from './calendar/day/DayButton';
export { dayKeys } from './calendar/day/daySemantics';
export type { DayMarks } from './calendar/day/marks';
export { useDayPress } from './calendar/day/useDayPress';
export { CLOSED_CALENDAR_HEIGHT, ExpandableCalendar } from './calendar/ExpandableCalendar';
export { MonthArrows } from './calendar/months/MonthArrows';
export { MonthFrame, WeeksOfMonth } from './calendar/months/MonthFrame';
export { MonthPages } from './calendar/months/MonthPages';
export { WeekdayNames } from './calendar/months/WeekdayNames';
export {
  DatePickerWithRange,
  ScrollingCalendarPickerWithRange,
} from './calendar/range/DatePickerWithRange';
export type { DateRangeState } from './calendar/range/dateRange';
export { ScrollingCalendarPicker } from './calendar/ScrollingCalendarPicker';
export { SwipePages } from './calendar/SwipePages';
export { WeekStrip } from './calendar/WeekStrip';
export {
  DetailsListDate,
  DetailsListPhoneNumber,
  DetailsListRowLabel,
  DetailsListScheduleEntryTime,
  DetailsListStaffLabel,
  DetailsListTask,
  DetailsListText,
  NoCreditIcon,
} from './details/cells';
export {
  callNumber,
  findWholeNumber,
  openContactLink,
  openLink,
  textNumber,
} from './details/contact';
export { AVAILABLE_SHIFT, DetailsList, type DetailsListRow } from './details/DetailsList';
export { DetailsListPhiRow } from './details/DetailsListPhiRow';
export { PhoneNumberLink } from './details/PhoneNumberLink';
export { ClearableRow } from './forms/ClearableRow';
export { CommonNotes, type CommonNotesProps } from './forms/CommonNotes';
export { CheckBox } from './forms/checks/CheckBox';
export { CheckBoxMark } from './forms/checks/CheckBoxMark';
export { choiceProps, tickProps } from './forms/checks/choiceProps';
export { DozaraCheckBox } from './forms/checks/DozaraCheckBox';
export { ObjectDetailCheckboxRow } from './forms/checks/ObjectDetailCheckboxRow';
export { DialogInput } from './forms/DialogInput';
export { type ActionSheetOption, DozaraActionSheet } from './forms/DozaraActionSheet';
export { DozaraDialogPrompt } from './forms/DozaraDialogPrompt';
export { DozaraSwitch, SwitchSize } from './forms/DozaraSwitch';
export { EntryRow } from './forms/EntryRow';
export { AboveKeyboard } from './forms/keyboard/AboveKeyboard';
export { CommonKeyboardAwareScrollView } from './forms/keyboard/CommonKeyboardAwareScrollView';
export { KeyboardToolbar } from './forms/keyboard/KeyboardToolbar';
export { useFormFocus } from './forms/keyboard/useFormFocus';
export { AccessibleTitle } from './header/AccessibleTitle';
export { HeaderMenuButton } from './header/HeaderMenuButton';
export { HeaderMenuMoreButton } from './header/HeaderMenuMoreButton';
export {
  HeaderMenuMoreButtonItem,
  HeaderMenuMoreButtonRefreshItem,
  HeaderMenuMoreButtonSettingsItem,
} from './header/HeaderMenuMoreButtonItem';
export { HeaderMenuText } from './header/HeaderMenuText';
export {
  HeaderMenuBackButton,
  HeaderMenuCancelButton,
  HeaderMenuCrossButton,
  HeaderMenuRefreshButton,
  HeaderMenuSettingsButton,
  HeaderMenuSubmitButton,
} from './header/headerButtons';
export { LineBelowTitle } from './header/LineBelowTitle';
export { MultiHeaderMenuButtonRow } from './header/MultiHeaderMenuButtonRow';
export { NavigationOptions } from './header/NavigationOptions';
export { TitleWithLine } from './header/TitleWithLine';
export { IS_TITLE_CENTERED, titleStyles } from './header/titleStyles';
export { DozaraIcon } from './icons/DozaraIcon';
export { getIconComponentFromType, type IconName, MINUS_HEXAGON } from './icons/glyphSource';
export { glyphs } from './icons/glyphs';
export * from './icons/iconNames';
export { IconColorType, IconStyle, IconType } from './icons/iconTypes';
export { NamedPicture } from './icons/NamedPicture';
export { RowArrow } from './icons/RowArrow';
export { SvgCalendarSettingsIcon } from './icons/SvgCalendarSettingsIcon';
export { SvgPendingIcon } from './icons/SvgPendingIcon';
export { Column, ColumnHelper } from './lists/Column';
export { EditableFlatList, type EditableFlatListHandle } from './lists/EditableFlatList';
export { LongList } from './lists/LongList';
export { missingRows } from './lists/missingRows';
export { PageScroll } from './lists/PageScroll';
export { RowGuard } from './lists/RowGuard';
export { SearchedList } from './lists/SearchedList';
export { MAYBE_MORE, nameOrGap, UnreadableRow } from './lists/UnreadableRow';
export { useEditingProgress } from './lists/useEditingProgress';
export { useGuessedHeights } from './lists/useGuessedHeights';
export { type KeptPlace, useKeptPlace } from './lists/useKeptPlace';
export { ApiLoadSpinner } from './loading/ApiLoadSpinner';
export { CenteredSpinner } from './loading/CenteredSpinner';
export { DozaraLogo } from './loading/DozaraLogo';
export { FloatingSpinner } from './loading/FloatingSpinner';
export { HeldWhileSending } from './loading/HeldWhileSending';
export { Later } from './loading/Later';
export { OverdueNotice } from './loading/OverdueNotice';
export { ProgressBar } from './loading/ProgressBar';
export { PromiseStateView } from './loading/PromiseStateView';
export { Refreshing } from './loading/Refreshing';
export { Splash } from './loading/Splash';
export { SPLASH_LOGO_TOP, SplashLogo } from './loading/SplashLogo';
export { type Loading, useModule } from './loading/useModule';
export { DialogVisibility } from './modals/DialogVisibility';
export { DozaraModal } from './modals/DozaraModal';
export { FirstStop } from './modals/FirstStop';
export { FocusKeeper } from './modals/FocusKeeper';
export { ModalWindow } from './modals/ModalWindow';
export { PhoneWindow } from './modals/PhoneWindow';
export { Sheet } from './modals/Sheet';
export { createSpell } from './modals/spell';
export { audience } from './modals/stack/audience';
export { ModalContainer } from './modals/stack/ModalContainer';
export {
  type ModalBodyProps,
  type ModalContainerHandle,
  ModalManager,
} from './modals/stack/ModalManager';
export { isMotionReduced, startTransition } from './modals/transition';
export { useSafeInsets } from './modals/useSafeInsets';
export { CloseableBanner } from './notices/CloseableBanner';
export { DamageGuard } from './notices/DamageGuard';
export { FailedBanner } from './notices/FailedBanner';
export { FailedPage } from './notices/FailedPage';
export { InformationBar } from './notices/InformationBar';
export { NothingHere } from './notices/NothingHere';
export {
  AvailableShiftSkeleton,
  SwapMarketRepeatedSkeleton,
} from './schedule/AvailableShiftSkeleton';
export { Badge } from './schedule/Badge';
export { CalendarSkeleton, calendarSkeletonStyle } from './schedule/CalendarSkeleton';
export { NamedStaff } from './schedule/NamedStaff';
export { RealTimeScheduleEntrySkeleton } from './schedule/RealTimeScheduleEntrySkeleton';
export {
  ScheduleEntryRepeatedSkeleton,
  ScheduleEntrySkeleton,
} from './schedule/ScheduleEntrySkeleton';
export { ScheduleModePicker } from './schedule/ScheduleModePicker';
export { ScheduleModeSelector } from './schedule/ScheduleModeSelector';
export { StaffLabel, type StaffLabelProps } from './schedule/StaffLabel';
export * as scheduleFormatters from './schedule/scheduleFormatters';
export { formatTimeComponent } from './schedule/scheduleFormatters';
export { TaskLabel, type TaskLabelProps, TaskLabelType } from './schedule/TaskLabel';
export { FilterIcon, TagFilterIcon } from './search/FilterIcon';
export * from './search/filterStyleHooks';
export { SearchBar } from './search/SearchBar';
export { SearchHeader, type SearchHeaderProps } from './search/SearchHeader';
export { SLIDING_SEARCH_HEIGHT, SlidingSearch } from './search/SlidingSearch';
export { TextSearch } from './search/TextSearch';
export { SettingsHeading } from './settings/SettingsHeading';
export { SettingsRow } from './settings/SettingsRow';
export { BlockForm } from './signIn/BlockForm';
export { PasswordInput, UsernameInput } from './signIn/IconInput';
export { LIST_KEYS } from './tabs/listKeys';
export {
  NavigableTabBarTop,
  type NavigableTabBarTopProps,
  type TopTab,
} from './tabs/NavigableTabBarTop';
export { UnreadCount } from './tabs/UnreadCount';
export { FilterRow } from './tags/FilterRow';
export { FilterTags } from './tags/FilterTags';
export { filteredApproversText } from './tags/filteredApproversText';
export { filterStyles } from './tags/filterStyles';
export { SectionTitle } from './tags/SectionTitle';
export { TagLabel } from './tags/TagLabel';
export { projectTagFilterValueToTag, type TagFilterValue, type TagRecord } from './tags/tagRecord';
export { Pressable } from './taps/Pressable';
export { forgetOpener, useWayBack } from './taps/readerPlace';
export { secondTap } from './taps/secondTap';
export { countLines } from './text/countLines';
export { DozaraText } from './text/DozaraText';
export { DozaraTextInput } from './text/DozaraTextInput';
export { HeardText } from './text/HeardText';
export { HtmlText } from './text/HtmlText';
export { SCREEN_TITLE } from './text/headingLevels';
export { MessageText } from './text/MessageText';
export { NO_FOCUS_RING } from './text/noFocusRing';
export { SAID_BY_CONTROL } from './text/saidByControl';
export { OutOfSight, useHeard } from './text/useHeard';
export { Colors } from './theme/colors';
export { COVERED } from './theme/covered';
export { fadedPart } from './theme/fadedPart';
export { getFontSizeForScreenSize, isSmallWidthScreen } from './theme/fontScaling';
export { givesWay } from './theme/givesWay';
export { range } from './theme/helpers';
export { labelStyles } from './theme/labelStyles';
export { lineBelow } from './theme/lineBelow';
export { readableWidth } from './theme/readableWidth';
export { appTheme, ColorScheme, type PaletteName, themeColor } from './theme/theme';
export * from './theme/uiConstants';
export { TimePicker } from './time/TimePicker';
export { TimePickerModal } from './time/TimePickerModal';
export { AboveLasting } from './toasts/AboveLasting';
export { Bar } from './toasts/Bar';
export { DozaraToast, type DozaraToastOptions } from './toasts/DozaraToast';
export { LinkedMessage } from './toasts/LinkedMessage';
export { Toast, type ToastHandle } from './toasts/Toast';
