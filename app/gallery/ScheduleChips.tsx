/*
 * Lines up the labels, badge and loading skeletons of the schedule in their various states. The
 * labels draw on one sample task and one sample staff member, so any difference between two
 * neighbours comes from their props alone. Nothing here holds state or responds to a press.
 */
import { SwapMarketSwapType } from 'app/foundation/sharedTypes';
import {
  AvailableShiftSkeleton,
  Badge,
  CalendarSkeleton,
  NamedStaff,
  RealTimeScheduleEntrySkeleton,
  ScheduleEntrySkeleton,
  StaffLabel,
  TaskLabel,
  TaskLabelType,
} from 'app/kit';
import { GalleryItem, GallerySection } from './GallerySection';

/**
 * Colours are hex digits without a leading "#", in the same form as the unit tags of the picking
 * example.
 */
const task = {
  Name: 'Night shift',
  Abbreviation: 'NIGHT',
  Style: { ColorForegroundHex: 'FFFFFF', ColorBackgroundHex: '1F7BB6' },
};
/**
 * Uses the task's blue as its text colour on a pale background, so staff and task labels are easy
 * to tell apart.
 */
const staff = {
  FirstName: 'Ann',
  LastName: 'Chen',
  Abbreviation: 'AC',
  Style: { ColorForegroundHex: '1F7BB6', ColorBackgroundHex: 'F2F3F6' },
};

/**
 * The icon flags are spread over two task labels, both with icon size 14, and the second also
 * names a swap type. The NurseScheduling pair differs only in `isPending` and `renderTimeBelow`.
 */
export function ScheduleChips() {
  return (
    <GallerySection title="Schedule">
      <GalleryItem inRow name="TaskLabel">
        <TaskLabel task={task} time="7p-7:30a" />
        <TaskLabel struck surgeon="Kim" task={task} />
        <TaskLabel disabled iconSize={14} showNoteIcon showSwapMarketIcon task={task} />
        <TaskLabel
          iconSize={14}
          showClockIcon
          showRoomIcon
          swapMarketSwapType={SwapMarketSwapType.TwoWay}
          task={task}
        />
      </GalleryItem>
      <GalleryItem inRow name="TaskLabel, NurseScheduling">
        <TaskLabel task={task} taskLabelType={TaskLabelType.NurseScheduling} time="7p" />
        <TaskLabel
          isPending
          renderTimeBelow
          task={task}
          taskLabelType={TaskLabelType.NurseScheduling}
          time="7p"
        />
      </GalleryItem>
      <GalleryItem inRow name="StaffLabel and Badge">
        <StaffLabel staff={staff} />
        <StaffLabel includeLastName staff={staff} />
        <NamedStaff staff={staff} />
        <StaffLabel staff={staff} struck />
        <Badge text={12} />
      </GalleryItem>
      <GalleryItem inRow name="CalendarSkeleton">
        <CalendarSkeleton />
        <CalendarSkeleton />
      </GalleryItem>
      <GalleryItem name="AvailableShiftSkeleton">
        <AvailableShiftSkeleton />
      </GalleryItem>
      <GalleryItem name="ScheduleEntrySkeleton">
        <ScheduleEntrySkeleton />
      </GalleryItem>
      <GalleryItem name="RealTimeScheduleEntrySkeleton">
        <RealTimeScheduleEntrySkeleton />
      </GalleryItem>
    </GallerySection>
  );
}
