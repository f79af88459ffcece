const LINE_BREAK = /<[\s/]*br[\s/]*>/;

/** The service marks the ends of lines as in HTML. Nothing else of it counts: a note is only text. */
export function formatNote(note: string | null | undefined): string {
  const lines = (note ?? '').split(LINE_BREAK).map((line) => line.trim());
  return lines.join('\n').trim();
}
