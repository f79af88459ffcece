import { skipToken } from '@reduxjs/toolkit/query';
import { TagFilterPage } from 'app/answers';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { filteredApproversText, type TagRecord } from 'app/kit';
import { getCurrentUser } from 'app/session/users';
import { useState } from 'react';
import type { ApproverFilter } from '../state';
import {
  listApprovers,
  requestGetTaggedApprovers,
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
  const dispatch = useThunkDispatch();
  const userKey = useAppSelector(getCurrentUser)?.UserKey ?? '';
  const [ticked, setTicked] = useState(filter?.tags ?? NO_TAGS);
  const isFiltered = ticked.length > 0;
  const ofTicked = { question, tagKeys: ticked.map(({ TagKey }) => TagKey), userKey };
  const tagged = useRequestGetTaggedApproversQuery(isFiltered ? ofTicked : skipToken);
  const { currentData: steps } = useRequestGetApproversQuery(question);
  return (
    <TagFilterPage
      filteredText={
        isFiltered && !tagged.currentData
          ? 'Filtered Approvers'
          : filteredApproversText(listApprovers(steps), tagged.currentData, ticked.length)
      }
      findTagged={async () =>
        isFiltered
          ? dispatch(requestGetTaggedApprovers.initiate(ofTicked, { subscribe: false })).unwrap()
          : []
      }
      onApply={(approverUserKeys) =>
        onApply(isFiltered ? { tags: ticked, approverUserKeys } : undefined)
      }
      onTick={setTicked}
      people="approvers"
      tagged={tagged}
      tags={useRequestGetApproverTagsQuery(question)}
      ticked={ticked}
    />
  );
}
