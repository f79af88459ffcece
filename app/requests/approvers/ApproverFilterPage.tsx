import { skipToken } from '@reduxjs/toolkit/query';
import { QueryFailure } from 'app/answers';
import { useAppSelector } from 'app/foundation/state';
import { FilterTags, filteredApproversText, type TagRecord } from 'app/kit';
import { useCloseScreen, useHeaderAction } from 'app/session/navigation';
import { getCurrentUser } from 'app/session/users';
import { useEffect, useEffectEvent, useState } from 'react';
import type { ApproverFilter } from '../state';
import {
  listApprovers,
  useRequestGetApproversQuery,
  useRequestGetApproverTagsQuery,
  useRequestGetTaggedApproversQuery,
} from './api';
import type { ApproverQuestion } from './approverCalls';

type ApproverFilterPageProps = {
  question: ApproverQuestion;
  /** That is applied already. */
  filter?: ApproverFilter;
  /** Nothing when no tag is left. The page closes by itself. */
  onApply: (filter?: ApproverFilter) => void;
};

const NO_TAGS: readonly TagRecord[] = [];

/** Narrows down who can be chosen. */
export function ApproverFilterPage({ question, filter, onApply }: ApproverFilterPageProps) {
  const [ticked, setTicked] = useState(filter?.tags ?? NO_TAGS);
  const { currentData: tags = NO_TAGS } = useRequestGetApproverTagsQuery(question);
  const { currentData: steps } = useRequestGetApproversQuery(question);
  const tagged = useTagged(question, ticked);
  const { currentData: approverUserKeys, isError, isFetching, refetch } = tagged;
  const isAnswered = ticked.length === 0 || approverUserKeys !== undefined;

  const [isApplying, setIsApplying] = useState(false);
  useHeaderAction({
    title: 'Apply',
    isEnabled: true,
    isBusy: isApplying && !isError,
    onPress() {
      setIsApplying(true);
      if (isError) refetch();
    },
  });
  useApplied(isApplying && isAnswered, () =>
    onApply(
      ticked.length > 0 ? { tags: ticked, approverUserKeys: approverUserKeys ?? [] } : undefined,
    ),
  );

  return (
    <>
      <QueryFailure query={tagged} />
      <FilterTags
        filteredText={
          isAnswered
            ? filteredApproversText(listApprovers(steps), approverUserKeys, ticked.length)
            : 'Filtered Approvers'
        }
        instructionText="Select tags below to filter your available approvers"
        isLoading={isFetching}
        onPressSelectTags={(selection) => {
          setTicked(selection);
          setIsApplying(false);
        }}
        selectedItems={ticked}
        tags={tags}
      />
    </>
  );
}

function useTagged(question: ApproverQuestion, tags: readonly TagRecord[]) {
  const userKey = useAppSelector(getCurrentUser)?.UserKey ?? '';
  const tagKeys = tags.map(({ TagKey }) => TagKey);
  return useRequestGetTaggedApproversQuery(
    tagKeys.length > 0 ? { question, tagKeys, userKey } : skipToken,
  );
}

/** Whoever applies tags before the service has told who carries them waits for that. */
function useApplied(isReady: boolean, onApply: () => void) {
  const closeScreen = useCloseScreen();
  const apply = useEffectEvent(() => {
    onApply();
    closeScreen();
  });
  useEffect(
    function applyOnceAnswered() {
      if (isReady) apply();
    },
    [isReady],
  );
}
