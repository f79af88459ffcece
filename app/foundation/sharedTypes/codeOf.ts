interface CodedTask {
  Name?: string | null;
  Abbreviation?: string | null;
}

/** What stands for a task in little room, such as "OPRA": its whole name where it has no code. */
export const codeOf = ({ Abbreviation, Name }: CodedTask): string => Abbreviation || Name || '';

/** For whoever hears it: what looks like a code may be a shift's own name, such as "Night B" of the task "Night". */
export const nameWithCode = ({ Abbreviation, Name }: CodedTask): string =>
  [Abbreviation, Name !== Abbreviation && Name].filter(Boolean).join(' ');
