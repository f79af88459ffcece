import { legacy_createStore as createStore } from '@reduxjs/toolkit';
import { render, screen } from '@testing-library/react';
import { FeatureKey, SwapMarketSwapType } from 'app/foundation/sharedTypes';
import { Dimensions, Platform } from 'react-native';
import { Provider } from 'react-redux';
import {
  CalendarSkeleton,
  NamedStaff,
  ScheduleEntryRepeatedSkeleton,
  StaffLabel,
  type StaffLabelProps,
  TaskLabel,
  type TaskLabelProps,
  TaskLabelType,
} from '..';

const { NurseScheduling } = TaskLabelType;
const task = {
  Name: 'Anesthesia, late',
  Abbreviation: 'ANESTHESIA',
  Style: { ColorForegroundHex: 'ffffff', ColorBackgroundHex: '1f7bb6' },
};

const uncoded = { ...task, Abbreviation: '' };

test.each<[string, Partial<TaskLabelProps>, string]>([
  ['its abbreviation', {}, 'ANESTHESIA'],
  ['a cut name and the whole time', { maxLength: 7, time: '7a' }, 'ANESTHE 7a'],
  ['its name', { isUseTaskName: true, time: '7a' }, 'Anesthesia, late 7a'],
  ['its surgeon', { surgeon: 'Kim' }, 'ANESTHESIA [Kim]'],
  ['no less while it is pending', { isPending: true, maxLength: 7 }, 'ANESTHE'],
  [
    'five letters while it is pending, bordered',
    { isPending: true, maxLength: 7, taskLabelType: NurseScheduling },
    'ANEST',
  ],
  ['its time, bordered', { time: '7a', taskLabelType: NurseScheduling }, 'ANESTHESIA7a'],
  ['its name where it has no abbreviation', { task: uncoded, time: '7a' }, 'Anesthesia, late 7a'],
])('a task shows %s', (_what, props, text) => {
  const { container } = render(<TaskLabel task={task} {...props} />);
  expect(container).toHaveProperty('textContent', text);
});

test('a disabled task is grey, and its marks stay readable on it', () => {
  const { container } = render(
    <TaskLabel
      disabled
      iconSize={9}
      showClockIcon
      showNoteIcon
      showSwapMarketIcon
      swapMarketSwapType={SwapMarketSwapType.TwoWay}
      task={task}
    />,
  );
  const chip = container.firstElementChild as Element;
  expect(getComputedStyle(chip).backgroundColor).toBe('rgb(153, 153, 153)');
  expect(getComputedStyle(screen.getByText('ANESTHESIA')).color).toBe('rgb(255, 255, 255)');
  expect(container.querySelectorAll('[aria-hidden]')).toHaveLength(4);
});

const staff = { FirstName: 'Ann', LastName: 'Featherstonehaugh-Chen', Abbreviation: 'AC' };
const open = { FirstName: 'Open', LastName: 'Shift', Abbreviation: 'O1', IsOpenShift: true };
const openTag = { staff: open, usePriorityOpenShiftsTags: true };

test('whoever hears a task on a phone misses nothing that its chip shows', () => {
  jest.replaceProperty(Platform, 'OS', 'ios');
  render(<TaskLabel task={{ ...task, Abbreviation: 'Late B' }} time="7a" />);
  render(<TaskLabel task={{ Abbreviation: 'OPRA' }} time="7p" />);
  screen.getByLabelText('Late B Anesthesia, late 7a');
  screen.getByLabelText('OPRA 7p');
  jest.restoreAllMocks();
});

test('whoever hears a name beside its chip hears it once', () => {
  jest.replaceProperty(Platform, 'OS', 'ios');
  render(<NamedStaff staff={staff} />);
  screen.getByText('Ann Featherstonehaugh-Chen');
  expect(screen.queryByLabelText(/Featherstonehaugh/)).toBeNull();
  jest.restoreAllMocks();
});

test.each<[string, StaffLabelProps, string]>([
  ['nobody', {}, ''],
  ['the abbreviation', { staff }, 'AC'],
  ['a cut abbreviation', { staff, maxLength: 1 }, 'A'],
  [
    'the names of somebody without an abbreviation',
    { staff: { ...staff, Abbreviation: '' } },
    'Featherstonehaugh-Chen, Ann',
  ],
  ['the whole last name', { staff, includeLastName: true }, 'Featherstonehaugh-Chen,\u00a0(AC)'],
  [
    'a last name that is the abbreviation once',
    { staff: { ...staff, LastName: 'AC' }, includeLastName: true },
    'AC',
  ],
  [
    'the last name alone where there is no abbreviation',
    { staff: { ...staff, Abbreviation: null }, includeLastName: true },
    'Featherstonehaugh-Chen',
  ],
  [
    'the abbreviation alone where there is no last name',
    { staff: { ...staff, LastName: null }, includeLastName: true },
    'AC',
  ],
  ['an open shift', openTag, 'OPEN'],
  [
    'an open shift with a name of its own',
    { ...openTag, staff: { ...open, FirstName: 'Nights', Abbreviation: '' } },
    'OPEN - Shift',
  ],
  ['an open shift as anybody else', { staff: open }, 'O1'],
  ['an open shift without an abbreviation', { staff: { ...open, Abbreviation: '' } }, 'Open Shift'],
])('a staff label shows %s', (_what, props, text) => {
  expect(renderStaff(props, true)).toHaveProperty('textContent', text);
});

test.each([
  ['a code keeps all its room, and its letters have that of the dots', 'ICU OC', '0', 'clip'],
  ['a name gives way, and says so', 'OR 1 [Featherstonehaugh]', '1', 'ellipsis'],
])('beside another chip, %s', (_what, Abbreviation, flexShrink, textOverflow) => {
  render(<TaskLabel task={{ Abbreviation }} />);
  render(<StaffLabel staff={{ Abbreviation }} />);
  for (const chip of screen.getAllByText(Abbreviation)) {
    expect(getComputedStyle(chip)).toMatchObject({ flexShrink, textOverflow });
  }
});

test.each([
  ['in a list, a name has one line', {}, 'nowrap'],
  ['on a page about one record it can be read to its end', { isWhole: true }, 'pre-wrap'],
])('%s', (_what, look, whiteSpace) => {
  render(<StaffLabel {...look} includeLastName staff={staff} />);
  render(<StaffLabel {...look} staff={{ Abbreviation: 'Ann Featherstonehaugh-Chen' }} />);
  for (const name of screen.getAllByText(/Featherstonehaugh/)) {
    expect(getComputedStyle(name)).toMatchObject({ whiteSpace });
  }
});

test('open shifts have no tag of their own until the company wants it', () => {
  expect(renderStaff(openTag, false)).toHaveProperty('textContent', 'O1');
});

function renderStaff(props: StaffLabelProps, IsEnabled: boolean) {
  const features = [{ FeatureKey: FeatureKey.MobilePriorityOpenShiftsTag, IsEnabled }];
  const store = createStore(() => ({ auth: { features } }));
  return render(
    <Provider store={store}>
      <StaffLabel {...props} />
    </Provider>,
  ).container;
}

test('seven outlines of a day fill a week, and nine outlines of entries a list', () => {
  jest
    .spyOn(Dimensions, 'get')
    .mockReturnValue({ width: 375, height: 640, scale: 2, fontScale: 1 });
  const day = render(<CalendarSkeleton />).container.firstElementChild as Element;
  expect(Number.parseFloat(getComputedStyle(day).width) * 7).toBeCloseTo(375);

  const list = render(<ScheduleEntryRepeatedSkeleton />).container.firstElementChild as Element;
  expect(list.childElementCount).toBe(9);
});
