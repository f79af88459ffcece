import { countBy } from 'es-toolkit/array';
import {
  ConditionalFormatStyleType,
  MobileDisplayValueType,
  type SelfSchedulingStaffTarget,
  StaffTargetType,
} from '../state';

const TYPE_LABELS: Partial<Record<number, string>> = {
  [StaffTargetType.Credits]: 'Credits',
  [StaffTargetType.Hours]: 'Hours',
  [StaffTargetType.Shifts]: 'Shifts',
  [StaffTargetType.Weeks]: 'Weeks',
};

/** Those with the most ranges first. */
export function sortStaffTargets(
  targets: readonly SelfSchedulingStaffTarget[],
): SelfSchedulingStaffTarget[] {
  const ranges = countBy(targets, ({ key }) => key);
  const rangesOf = ({ key }: SelfSchedulingStaffTarget) => ranges[key] ?? 0;
  return [...targets].sort(
    (a, b) =>
      rangesOf(b) - rangesOf(a) ||
      compareTexts(a.name, b.name) ||
      compareTexts(a.startDate, b.startDate) ||
      compareTexts(a.endDate, b.endDate),
  );
}

const compareTexts = (a: string, b: string) => Number(a > b) - Number(a < b);

type TargetColor = 'success' | 'danger' | 'primary';

export function describeTarget(target: SelfSchedulingStaffTarget) {
  const { actualValue, mobileTarget, maxTarget, displayMobileDisplayValueType } =
    target.staffTarget;
  const isShown = displayMobileDisplayValueType !== MobileDisplayValueType.None;
  const label = TYPE_LABELS[target.type];
  return {
    value: formatValue(actualValue ?? '0'),
    goal: isShown ? ` of ${mobileTarget}` : '',
    kind: label && (mobileTarget === maxTarget ? `Max ${label}` : label),
    color: chooseColor(target),
  };
}

function formatValue(text: string): string {
  const value = Number(text);
  return text.includes('.') && !Number.isNaN(value) ? value.toFixed(2) : text;
}

/** The rules are about one kind of target each, and count only where that one is shown. */
function chooseColor({
  staffTarget: { actualValue, mobileTarget, displayMobileDisplayValueType: shown },
  ...rules
}: SelfSchedulingStaffTarget): TargetColor {
  const isRuled =
    shown === rules.aboveTargetConditionalFormatValueType ||
    shown === rules.belowTargetConditionalFormatValueType;
  const difference = Number(actualValue ?? 0) - mobileTarget;
  if (!isRuled || !difference) return 'primary';

  const style =
    difference < 0
      ? rules.belowTargetConditionalFormatStyleType
      : rules.aboveTargetConditionalFormatStyleType;
  if (style === ConditionalFormatStyleType.Green) return 'success';
  return style === ConditionalFormatStyleType.Red ? 'danger' : 'primary';
}
