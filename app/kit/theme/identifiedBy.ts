/** The test identifier is also the spoken name of the element. */
export function identifiedBy(id?: string) {
  return { testID: id, accessibilityLabel: id };
}
