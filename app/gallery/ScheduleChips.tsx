import { SwapMarketSwapType } from 'app/foundation/sharedTypes';
import {
  AvailableShiftSkeleton,
  Badge,
  BriefSwapRow,
  CalendarSkeleton,
  ColumnHelper,
  RealTimeScheduleEntrySkeleton,
  ScheduleEntrySkeleton,
  StaffLabel,
  TaskLabel,
  TaskLabelType,
} from 'app/kit';
import { GalleryItem, GallerySection } from './GallerySection';

const task = {
  Name: 'Night shift',
  Abbreviation: 'NIGHT',
  Style: { ColorForegroundHex: 'FFFFFF', ColorBackgroundHex: '1F7BB6' },
};
const staff = {
  FirstName: 'Ann',
  LastName: 'Chen',
  Abbreviation: 'AC',
  Style: { ColorForegroundHex: '1F7BB6', ColorBackgroundHex: 'F2F3F6' },
};

const columns = {
  dateColumnHelper: new ColumnHelper({ initialWidth: 75 }),
  labelColumnHelper: new ColumnHelper(),
};
const swap = { ...columns, task, oldStaff: staff, newStaff: { ...staff, Abbreviation: 'BO' } };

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
        <StaffLabel staff={staff} struck />
        <Badge text={12} />
      </GalleryItem>
      <GalleryItem name="BriefSwapRow">
        <BriefSwapRow {...swap} date="Today" rightView={<Badge text="new" />} time="7p-7a" />
        <BriefSwapRow {...swap} date="Wed, Sep 30" errorText="Works at the same time." />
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
