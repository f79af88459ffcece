import { skipToken } from '@reduxjs/toolkit/query';
import { type Query, TagFilterPage } from 'app/answers';
import { countOf } from 'app/foundation/countOf';
import { AFRESH } from 'app/foundation/emptySplitApi';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { detailsOptions } from 'app/session/navigation';
import { useEffect, useState } from 'react';
import {
  applyContactTags,
  type ContactTag,
  contactApi,
  getSelectedTags,
  type MessageRecipient,
  useContactsForSelectedTagsQuery,
  useContactsQuery,
  useContactTagsQuery,
} from '../state';
import { isPerson, ofKeys } from './selection';

const NOBODY: readonly MessageRecipient[] = [];
const QUIET_MS = 300;

/** Narrows down to whom one can write. */
export function FilterContactTags() {
  const dispatch = useThunkDispatch();
  const { CompanyKey: companyKey } = useAppSelector(getSelectedCompanyOrThrow);
  const contacts = useContactsQuery({ companyKey }).currentData?.items ?? NOBODY;
  const [ticked, setTicked] = useState(useAppSelector(getSelectedTags));
  const tagged = useTagged(companyKey, ticked);
  const { initiate } = contactApi.endpoints.contactsForSelectedTags;
  return (
    <TagFilterPage
      filteredText={describeCount(contacts, ticked, tagged)}
      findTagged={() =>
        dispatch(initiate({ companyKey, tagKeys: keysOf(ticked) }, AFRESH)).unwrap()
      }
      onApply={(keys) => dispatch(applyContactTags(ticked, ofKeys(contacts, keys)))}
      onTick={setTicked}
      people="contacts"
      tagged={tagged}
      tags={useContactTagsQuery({ companyKey })}
      ticked={ticked}
    />
  );
}

FilterContactTags.navigationOptions = detailsOptions('Filter Contacts');

/** Who carries the tags, asked for once no more are ticked. */
function useTagged(companyKey: string, ticked: readonly ContactTag[]): Query<string[]> {
  const [asked, setAsked] = useState(ticked);
  useEffect(
    function askOnceQuiet() {
      const timer = setTimeout(() => setAsked(ticked), QUIET_MS);
      return () => clearTimeout(timer);
    },
    [ticked],
  );
  const query = useContactsForSelectedTagsQuery(
    asked.length > 0 ? { companyKey, tagKeys: keysOf(asked) } : skipToken,
  );
  if (asked === ticked) return query;
  return { ...query, currentData: undefined, isError: false, isFetching: ticked.length > 0 };
}

const keysOf = (tags: readonly ContactTag[]) => tags.map(({ TagKey }) => TagKey);

function describeCount(
  contacts: readonly MessageRecipient[],
  ticked: readonly ContactTag[],
  { currentData: keys, isError }: Query<string[]>,
): string {
  if (ticked.length === 0 || isError) {
    return countOf(contacts.filter(isPerson).length, 'Unfiltered Contact');
  }
  return keys ? countOf(ofKeys(contacts, keys).length, 'Filtered Contact') : 'Filtered Contacts';
}
