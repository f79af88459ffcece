import { skipToken } from '@reduxjs/toolkit/query';
import { Answered, type Query } from 'app/answers';
import { countOf } from 'app/foundation/countOf';
import { AFRESH } from 'app/foundation/emptySplitApi';
import { ContactType } from 'app/foundation/sharedTypes';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { FailedBanner, FilterTags, HeldWhileSending } from 'app/kit';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import {
  detailsOptions,
  useCloseScreen,
  useHeaderAction,
  useWhenInFront,
} from 'app/session/navigation';
import { describeError } from 'app/session/server';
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

const NOBODY: readonly MessageRecipient[] = [];
const QUIET_MS = 300;

/** Narrows down to whom one can write. */
export function FilterContactTags() {
  const { CompanyKey: companyKey } = useAppSelector(getSelectedCompanyOrThrow);
  const tags = useContactTagsQuery({ companyKey });
  const { currentData: contacts = NOBODY } = useContactsQuery({ companyKey });
  const [ticked, setTicked] = useState(useAppSelector(getSelectedTags));
  const tagged = useTagged(companyKey, ticked);
  const { apply, isApplying, error } = useApply(companyKey, ticked, contacts);
  const failure = error ?? (tagged.isError ? tagged.error : undefined);

  useHeaderAction({ title: 'Apply', isEnabled: true, isBusy: isApplying, onPress: apply });

  return (
    <Answered query={tags}>
      {(allTags) => (
        <HeldWhileSending isSending={isApplying}>
          {failure !== undefined && (
            <FailedBanner
              message={describeError(failure)}
              onRetry={error === undefined ? tagged.refetch : apply}
            />
          )}
          <FilterTags
            filteredText={describeCount(contacts, ticked, tagged)}
            instructionText="Select tags below to filter your available contacts"
            isLoading={tagged.isFetching}
            onPressSelectTags={setTicked}
            selectedItems={ticked}
            tags={allTags}
          />
        </HeldWhileSending>
      )}
    </Answered>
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

/** Asks once more, and keeps the tags only with those who carry them. */
function useApply(
  companyKey: string,
  ticked: readonly ContactTag[],
  contacts: readonly MessageRecipient[],
) {
  const dispatch = useThunkDispatch();
  const closeScreen = useCloseScreen();
  const whenInFront = useWhenInFront();
  const [isApplying, setIsApplying] = useState(false);
  const [failed, setFailed] = useState<{ ticked: readonly ContactTag[]; error: unknown }>();

  async function findTagged(): Promise<readonly MessageRecipient[]> {
    const { initiate } = contactApi.endpoints.contactsForSelectedTags;
    const question = { companyKey, tagKeys: keysOf(ticked) };
    return ofKeys(contacts, await dispatch(initiate(question, AFRESH)).unwrap());
  }

  async function apply() {
    setIsApplying(true);
    setFailed(undefined);
    try {
      const tagged = await findTagged();
      whenInFront(() => {
        dispatch(applyContactTags(ticked, tagged));
        closeScreen();
      });
    } catch (error) {
      setFailed({ ticked, error });
    }
    setIsApplying(false);
  }

  return { apply, isApplying, error: failed?.ticked === ticked ? failed.error : undefined };
}

const keysOf = (tags: readonly ContactTag[]) => tags.map(({ TagKey }) => TagKey);

function ofKeys(contacts: readonly MessageRecipient[], keys: string[]) {
  const wanted = new Set(keys);
  return contacts.filter(({ key }) => wanted.has(key));
}

function describeCount(
  contacts: readonly MessageRecipient[],
  ticked: readonly ContactTag[],
  { currentData: keys, isError }: Query<string[]>,
): string {
  if (ticked.length === 0 || isError) {
    const people = contacts.filter(({ contactType }) => contactType === ContactType.User);
    return countOf(people.length, 'Unfiltered Contact');
  }
  return keys ? countOf(ofKeys(contacts, keys).length, 'Filtered Contact') : 'Filtered Contacts';
}
