/** What no phone allows in a name, or would take for a folder, a hidden file or the end of a header. */
const REFUSED = /^\.|[\\/:*?"<>|\p{Cc}]/gu;

/** A name from elsewhere as one that a file here can have. */
export function toFileName(name: string): string {
  return name.slice(name.lastIndexOf('/') + 1).replace(REFUSED, '_') || 'file';
}

/** "report.pdf", or "report (1).pdf" where that is taken. */
export async function findFreeName(
  name: string,
  isTaken: (name: string) => Promise<boolean>,
): Promise<string> {
  const dot = name.lastIndexOf('.');
  const stem = dot === -1 ? name : name.slice(0, dot);
  let free = name;
  for (let copy = 1; await isTaken(free); copy += 1) {
    free = `${stem} (${copy})${name.slice(stem.length)}`;
  }
  return free;
}
