/** Puts lines into the source of a generated native project, once. */
export function insertAfter(source: string, anchor: string, lines: string[]): string {
  const code = `${lines.join('\n')}\n`;
  if (source.includes(code)) return source;
  if (!source.includes(anchor)) throw new Error(`No place for native code after "${anchor}"`);
  return source.replace(anchor, () => anchor + code);
}
