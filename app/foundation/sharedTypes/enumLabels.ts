type LabelledValue<Value> = { value: Value; label: string };

/** What a value is called; nothing for none. */
export function getEnumLabel<Value>(value: Value | undefined, labels: LabelledValue<Value>[]) {
  const label = getEnumLabelOrNull(value, labels);
  if (label === null) throw new Error(`Unknown enum value ${value}`);
  return label;
}

/** The same for values that this version of the app may not know. */
export function getEnumLabelOrNull<Value>(
  value: Value | undefined,
  labels: LabelledValue<Value>[],
): string | null {
  if (!value && value !== 0) return '';
  return labels.find((one) => one.value === value)?.label ?? null;
}
