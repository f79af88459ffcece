import { FailedPage } from 'app/kit';
import { useCloseScreen } from 'app/session/navigation';
import type { ReactNode } from 'react';
import { Answered } from './Answered';
import type { Query } from './QueryFailure';

type ThisRecordProps<Answer> = {
  /** Null once the record is gone. */
  query: Query<Answer | null>;
  /** What it is called in a sentence. */
  name: string;
  /** What is said once it's gone, where the usual words won't do. */
  goneText?: string;
  children: (record: Answer) => ReactNode;
};

/** The record that a screen is for, once it is there. One that was deleted says so, and leads back. */
export function ThisRecord<Answer>({
  query,
  name,
  goneText = `This ${name} is no longer available.`,
  children,
}: ThisRecordProps<Answer>) {
  const closeScreen = useCloseScreen();
  return (
    <Answered query={query}>
      {(record) =>
        record === null ? (
          <FailedPage buttonTitle="Back" message={goneText} onRetry={closeScreen} />
        ) : (
          children(record)
        )
      }
    </Answered>
  );
}
