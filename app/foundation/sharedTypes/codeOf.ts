interface CodedTask {
  Name?: string | null;
  Abbreviation?: string | null;
}

/** What stands for a task in little room, such as "OPRA": its whole name where it has no code. */
export const codeOf = ({ Abbreviation, Name }: CodedTask): string => Abbreviation || Name || '';
