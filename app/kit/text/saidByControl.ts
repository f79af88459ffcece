/**
 * For the words beside a field, box or switch that has them as its name: phones would read them twice. In browsers they
 * stay: only phones know hints, which tell the rest.
 */
export const SAID_BY_CONTROL = {
  accessibilityElementsHidden: true,
  importantForAccessibility: 'no-hide-descendants',
} as const;
