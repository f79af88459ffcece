import type { ActionSheetOption } from 'app/kit';
import {
  DISPLAY_BY_TYPES,
  DisplayPreferencesActionSheetValue,
  getOfferedViewTypes,
  hasTypesOfOrganization,
} from '../state/homeSchedule';
import { StandardViewKeys, type ViewData } from '../state/scheduleViews';

const { Default, List, Month, Staff, Task, RealTime } = DisplayPreferencesActionSheetValue;

type HomeOption = ActionSheetOption & { value: DisplayPreferencesActionSheetValue };

export function getLayoutOptions(layout: string = Default): HomeOption[] {
  return [Default, List, Month].map((value) => toOption(value, layout));
}

/** What Home can be ordered by, while it shows that view. */
export function getDisplayByOptions(view: ViewData, displayBy: string = Default): HomeOption[] {
  return [Default, ...displaysOf(view)].map((value) => toOption(value, displayBy));
}

function displaysOf(view: ViewData): DisplayPreferencesActionSheetValue[] {
  if (hasTypesOfOrganization(view)) return [Task, RealTime];
  const isTypeListed =
    view.linkKey || view.isScheduleView || view.key === StandardViewKeys.Schedule;
  if (!isTypeListed) return [Staff, Task];
  const offered = getOfferedViewTypes(view);
  return [Staff, Task, RealTime].filter((value) =>
    offered.some((type) => type === DISPLAY_BY_TYPES.get(value)),
  );
}

function toOption(value: DisplayPreferencesActionSheetValue, selected: string): HomeOption {
  return {
    label: value,
    value,
    isSelected: value === selected,
    helperText: value === RealTime ? '(View current assignments)' : undefined,
  };
}
