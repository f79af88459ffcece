import '@shopify/flash-list/jestSetup';
import { fireEvent, render, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { FilterTags } from './FilterTags';
import { filteredApproversText } from './filteredApproversText';
import { projectTagFilterValueToTag } from './tagRecord';

const makeTag = (TagKey: number, Category: string, Label: string) => ({ TagKey, Category, Label });
const days = makeTag(1, 'Shifts', 'Days');
const icu = makeTag(2, 'Unit', 'ICU');
const nights = makeTag(3, 'Shifts', 'Nights');
const remote = { TagKey: 4, Label: 'Remote' };
const onSelect = jest.fn();

test('tags stand together by category, and each press gives the whole new selection', async () => {
  const draw = (selectedItems: (typeof days)[]) => (
    <FilterTags
      filteredText=""
      instructionText=""
      isLoading
      onPressSelectTags={onSelect}
      selectedItems={selectedItems}
      tags={[days, icu, nights, remote]}
    />
  );
  const { rerender } = render(draw([]));
  const boxes = screen.getAllByRole('checkbox');
  expect(boxes.map((box) => box.ariaLabel)).toEqual([
    'Remote',
    'Shifts: Days',
    'Shifts: Nights',
    'Unit: ICU',
  ]);
  expect(screen.queryByRole('button')).toBeNull();

  rerender(draw([days, icu, { ...days }]));
  screen.getByRole('checkbox', { name: 'Shifts: Nights' }).focus();
  await userEvent.keyboard(' ');
  fireEvent.click(screen.getByRole('checkbox', { name: 'Shifts: Days', checked: true }));
  fireEvent.click(screen.getByRole('button', { name: 'Remove all tags' }));
  expect(onSelect.mock.calls).toEqual([[[days, icu, days, nights]], [[icu]], [[]]]);
});

test.each([
  ['3 Unfiltered Approvers', ['A', 'A', 'B'], [], 0],
  ['1 Unfiltered Approver', ['A'], ['A'], 0],
  ['1 Filtered Approver', ['A', 'A', 'B'], ['A', 'C'], 1],
  ['0 Filtered Approvers', ['A', 'B'], undefined, 2],
])('%s', (text, userKeys, filteredUserKeys, appliedCount) => {
  const approvers = userKeys.map((approverUserKey) => ({ approverUserKey }));
  expect(filteredApproversText(approvers, filteredUserKeys, appliedCount)).toBe(text);
});

test('a tag of the filter options without colours has empty ones', () => {
  const value = { key: 5, label: 'ICU', category: 'Unit', categoryKey: 7 };
  expect(projectTagFilterValueToTag(value)).toEqual({
    TagKey: 5,
    Label: 'ICU',
    Category: 'Unit',
    CategoryKey: 7,
    Style: { ColorForegroundHex: '', ColorBackgroundHex: '' },
  });
});
