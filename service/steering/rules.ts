import type { Answer } from '../web/answer.ts';
import type { RecordedCall } from '../web/callLog.ts';
import { isMeant, type Match } from './match.ts';

/** What happens to a call besides its normal answer. */
type Treatment = {
  /** Given in place of the normal answer; "drop" cuts the connection, "silence" never answers. */
  instead?: Answer | 'drop' | 'silence';
  /** The service does what it was asked, and nobody hears of it: the answer has this status. */
  lostAs?: number;
  /** Takes what the service was asked to do, and has it done later. */
  putOff?: (work: () => unknown) => void;
  /** The answer goes out once this has ended. */
  wait?: () => Promise<unknown>;
  /** Told when the answer has gone out. */
  sent?: () => void;
};

/** How many matching calls are treated. */
export type Times = number | 'always';

type Rule = { match: Match; left: number; treat: () => Treatment };

export function createRules() {
  let rules: Rule[] = [];
  return {
    add(match: Match, times: Times, treat: () => Treatment) {
      rules.push({ match, left: times === 'always' ? Number.POSITIVE_INFINITY : times, treat });
    },
    /** The rule made first is used up first. */
    take(call: RecordedCall): Treatment {
      const rule = rules.find((one) => isMeant(one.match, call));
      if (!rule) return {};
      rule.left -= 1;
      if (rule.left <= 0) rules = rules.filter((one) => one !== rule);
      return rule.treat();
    },
    clear() {
      rules = [];
    },
  };
}
