import { render, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import type { ReactElement } from 'react';
import { CheckBox } from './checks/CheckBox';
import { DozaraCheckBox } from './checks/DozaraCheckBox';
import { ObjectDetailCheckboxRow } from './checks/ObjectDetailCheckboxRow';
import { DozaraSwitch } from './DozaraSwitch';

const report = jest.fn();

beforeEach(() => report.mockClear());

test.each<[string, ReactElement, unknown[][]]>([
  ['CheckBox', <CheckBox checked key="" label="Nights" onPress={report} />, [[false]]],
  [
    'DozaraCheckBox',
    <DozaraCheckBox isChecked key="" label="Nights" onPress={report} />,
    [[false]],
  ],
  [
    'ObjectDetailCheckboxRow',
    <ObjectDetailCheckboxRow key="" label="Nights" onClickEvent={report} value />,
    [[]],
  ],
  ['DozaraSwitch', <DozaraSwitch isChecked key="" label="Nights" onToggle={report} />, [[]]],
  [
    'ObjectDetailCheckboxRow, disabled',
    <ObjectDetailCheckboxRow disabled key="" label="Nights" onClickEvent={report} value />,
    [],
  ],
  [
    'DozaraSwitch, disabled',
    <DozaraSwitch isChecked isDisabled key="" label="Nights" onToggle={report} />,
    [],
  ],
])('a touch of a %s', async (_, control, reports) => {
  render(control);
  const box = screen.getByRole(/Switch/.test(_) ? 'switch' : 'checkbox', {
    name: 'Nights',
    checked: true,
  });
  await userEvent.click(box);
  expect(report.mock.calls).toEqual(reports);
});
