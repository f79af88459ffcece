/** The test identifier is also the spoken name of the element. */
export function testProperties(id?: string) {
  return { testID: id, accessibilityLabel: id };
}
