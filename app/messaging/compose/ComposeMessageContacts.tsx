import { Answered } from 'app/answers';
import { ASKED_ON_OPENING } from 'app/foundation/emptySplitApi';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { HeaderMenuButton, IconType, missingRows, TagFilterIcon } from 'app/kit';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import {
  detailsOptions,
  push,
  RouteKey,
  type ScreenContext,
  useDiscardQuestion,
  useHeaderAction,
} from 'app/session/navigation';
import { back } from 'app/session/place';
import { useContext, useEffect, useState } from 'react';
import {
  forgetNewMessage,
  getAppliedContactTags,
  getNewMessage,
  getSelectedTags,
  isRecipientFilteringEnabled,
  isWritten,
  type MessageRecipient,
  newMessageName,
  resetFilterContactTagsState,
  setSelectedContacts,
  useContactsQuery,
  useContactTagsQuery,
} from '../state';
import { ContactStatusBar } from './ContactStatusBar';
import type { ComposeMessageBodyParams } from './composeParams';
import { MultiSelect } from './MultiSelect';
import { RecipientField } from './RecipientField';
import { withAllToggled } from './selection';

const DISCARD = {
  title: 'Message Not Sent',
  message: 'Are you sure you wish to discard this message?',
};

/** To whom a new message goes. */
export function ComposeMessageContacts() {
  const dispatch = useThunkDispatch();
  const composeKey = useContext(RouteKey);
  const { CompanyKey: companyKey } = useAppSelector(getSelectedCompanyOrThrow);
  const name = newMessageName(companyKey);
  const draft = useAppSelector((state) => getNewMessage(state, name));
  const { recipients } = draft;
  const tagged = useAppSelector(getAppliedContactTags);
  // Nobody may carry the tags: then nobody is offered.
  const isFiltered = useAppSelector(getSelectedTags).length > 0;
  const hasFilter = useAppSelector(isRecipientFilteringEnabled);
  const contacts = useContactsQuery({ companyKey }, ASKED_ON_OPENING);
  const { currentData: tags = [] } = useContactTagsQuery({ companyKey }, { skip: !hasFilter });

  useEffect(
    function beginWithEverybody() {
      dispatch(resetFilterContactTagsState());
    },
    [dispatch],
  );

  const [isNextShown, setIsNextShown] = useState(recipients.length > 0);
  function select(selected: readonly MessageRecipient[]) {
    dispatch(setSelectedContacts(selected));
    setIsNextShown(selected.length > 0);
  }
  useHeaderAction({
    title: 'Next',
    isEnabled: recipients.length > 0,
    isShown: isNextShown,
    onPress() {
      const params: ComposeMessageBodyParams = { composeKey };
      dispatch(push('ComposeMessageBody', { params }));
    },
  });
  // A single one is soon chosen again.
  useDiscardQuestion(recipients.length > 1 || isWritten(draft), {
    ...DISCARD,
    onDiscard: () => dispatch(forgetNewMessage(name)),
  });

  return (
    <Answered query={contacts}>
      {({ items: everybody, missing }) => (
        <MultiSelect
          contacts={isFiltered ? tagged : everybody}
          gap={missingRows(missing, 'contact')}
          isColored={hasFilter}
          onSelectionChange={select}
          renderInput={(search) => (
            <RecipientField
              {...search}
              filterIcon={
                <TagFilterIcon
                  hasAppliedTags={isFiltered}
                  hasTags={tags.length > 0}
                  onPressTagFilter={() => dispatch(push('FilterContactTags'))}
                />
              }
              onPressCount={hasFilter ? () => dispatch(push('SelectedRecipients')) : undefined}
              onRemoveLast={() => select(recipients.slice(0, -1))}
              selected={recipients}
            />
          )}
          renderStatusBar={(found) => {
            // Nobody is selected who isn't in view.
            const offered = isFiltered ? found : [];
            return (
              <ContactStatusBar
                availableContacts={offered}
                onPressSelectAll={() => select(withAllToggled(recipients, offered))}
                selectedContacts={recipients}
                showCount
              />
            );
          }}
          selected={recipients}
          title="CONTACTS"
        />
      )}
    </Answered>
  );
}

ComposeMessageContacts.navigationOptions = (context: ScreenContext) => ({
  ...detailsOptions('New Message')(context),
  headerLeft: () => <CloseButton />,
});

function CloseButton() {
  const dispatch = useThunkDispatch();
  return (
    <HeaderMenuButton
      accessibilityLabel="Close"
      iconName="close"
      iconType={IconType.Material}
      onPress={() => dispatch(back())}
      testProperty="Navigation:Close"
    />
  );
}
