import { type ActionSheetOption, DozaraActionSheet } from 'app/kit';
import {
  getScheduleViewTypeLabel,
  type ScheduleViewType,
  ScheduleViewTypes,
} from 'app/schedule/state';

const { ByTask, ByStaff, RealTime } = ScheduleViewTypes;

type ViewByOption = ActionSheetOption & { value: ScheduleViewType };

type ScheduleViewByActionSheetProps = {
  viewType: ScheduleViewType;
  supportedScheduleViewTypes: readonly ScheduleViewType[];
  isOpen: boolean;
  toggleIsOpen: () => void;
  onPress: (option: ViewByOption) => void;
};

/** By what a schedule is ordered, among the ways that it offers. */
export function ScheduleViewByActionSheet({
  viewType,
  supportedScheduleViewTypes,
  isOpen,
  toggleIsOpen,
  onPress,
}: ScheduleViewByActionSheetProps) {
  const options = [ByTask, ByStaff, RealTime]
    .filter((value) => supportedScheduleViewTypes.includes(value))
    .map((value) => ({
      label: getScheduleViewTypeLabel(value) ?? '',
      value,
      isSelected: value === viewType,
    }));
  return (
    <DozaraActionSheet
      isOpen={isOpen}
      onClose={toggleIsOpen}
      onPressItem={onPress}
      options={options}
      title="Sort"
    />
  );
}
