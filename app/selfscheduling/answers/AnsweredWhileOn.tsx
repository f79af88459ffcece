import { Answered } from 'app/answers';
import { useAppSelector } from 'app/foundation/state';
import { NothingHere } from 'app/kit';
import { isSelfSchedulingEnabled } from 'app/session/navItems';
import type { ComponentProps } from 'react';

type AnsweredWhileOnProps<Answer> = ComponentProps<typeof Answered<Answer>> & { offText?: string };

/** A company may take self-scheduling away at any time. Nothing is asked then, so nothing would come. */
export function AnsweredWhileOn<Answer>({
  offText = 'Self Scheduling Unavailable',
  ...answered
}: AnsweredWhileOnProps<Answer>) {
  const isOn = useAppSelector(isSelfSchedulingEnabled);
  return isOn ? <Answered {...answered} /> : <NothingHere text={offText} />;
}
