/** Ten digits are read more easily in groups; whatever else is written stays as it is. */
export function formatPhoneNumber(text: string): string {
  return text.replace(/^(\d{3})(\d{3})(\d{4})$/, '$1-$2-$3');
}
