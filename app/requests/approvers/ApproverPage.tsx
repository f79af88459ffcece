import { type Choice, ChoicePage } from 'app/answers';
import { countOf } from 'app/foundation/countOf';
import { ASKED_ON_OPENING } from 'app/foundation/emptySplitApi';
import { countGaps } from 'app/foundation/records';
import { useMemo } from 'react';
import type { RequestDraft } from '../state';
import { useRequestGetApproversQuery, useRequestGetApproverTagsQuery } from './api';
import type { ApproverQuestion } from './approverCalls';
import { type ListedApprover, listBySteps } from './listBySteps';

type ApproverPageProps = {
  question: ApproverQuestion;
  draft: RequestDraft;
  onSelect: (approver: ListedApprover) => void;
  /** The choice is confirmed on another page. */
  leadsOn?: boolean;
  onOpenFilter: () => void;
  emptyText: string;
};

/** Who can decide next: a person chooses one of them. */
export function ApproverPage({
  question,
  draft: { approver, approverFilter },
  onOpenFilter,
  ...listProps
}: ApproverPageProps) {
  const steps = useRequestGetApproversQuery(question, ASKED_ON_OPENING);
  const { currentData: tags } = useRequestGetApproverTagsQuery(question, ASKED_ON_OPENING);
  const approvers = useMemo(() => {
    const all = steps.currentData && listBySteps(steps.currentData, question);
    const keys = approverFilter && new Set(approverFilter.approverUserKeys);
    const left = keys ? all?.filter(({ approverUserKey: key }) => !key || keys.has(key)) : all;
    return left && countGaps(left, ({ approverUserKey }) => approverUserKey);
  }, [steps.currentData, question, approverFilter]);
  const filter = {
    isFiltered: approverFilter !== undefined,
    appliedTagsCount: approverFilter?.tags.length,
    onPressFilter: onOpenFilter,
  };

  return (
    <ChoicePage
      {...listProps}
      describe={describeApprover}
      filter={tags?.length || approverFilter ? filter : undefined}
      getCountText={question.isInTheMaking ? countForMaker : countForApprover}
      isAutoFocus={!question.isInTheMaking}
      query={{ ...steps, currentData: approvers }}
      selectedKey={approver?.approverUserKey}
    />
  );
}

const countForApprover = (count: number) => countOf(count, 'approver');
/** The form of a new request says "0 approver". */
const countForMaker = (count: number) => (count ? countForApprover(count) : '0 approver');

const describeApprover = ({ approverUserKey, name, section }: ListedApprover): Choice => ({
  key: approverUserKey,
  abbreviation: name,
  name,
  testId: `Select:approvers:${name}`,
  section,
});
