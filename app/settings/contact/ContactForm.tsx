import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import {
  BarButton,
  ButtonBar,
  CommonKeyboardAwareScrollView,
  HeldWhileSending,
  InformationBar,
  NothingHere,
  useFormFocus,
} from 'app/kit';
import { navigate, useCloseScreen, useDiscardQuestion } from 'app/session/navigation';
import { useEffect } from 'react';
import { forgetContactDraft, getContactDraft, typeContactText } from '../state';
import type { ContactInformationResponse } from './api';
import { SelectConfigView, TextFieldConfigView } from './ContactRows';
import { getShownProviders, getShownTexts, hasChanges, isComplete } from './contactFields';
import { ServiceProviderType } from './phoneServiceProviders';
import { useContactUpdate } from './useContactUpdate';

interface ContactFormProps {
  companyKey: string;
  contact: ContactInformationResponse;
}

const DISCARD = {
  title: 'Changes Not Saved',
  message: 'Are you sure you wish to discard your changes?',
};

export function ContactForm({ companyKey, contact }: ContactFormProps) {
  const dispatch = useThunkDispatch();
  const close = useCloseScreen();
  const draft = useAppSelector((state) => getContactDraft(state, companyKey));
  const { isSending, update } = useContactUpdate(companyKey);
  const { inputOf, iOSKeyboardToolbarProps } = useFormFocus();

  const texts = getShownTexts(contact, draft);
  const providers = getShownProviders(contact, draft);
  const inputs = texts.filter(({ isEditable }) => isEditable);
  const isChanged = hasChanges(contact, draft);
  const isReady = isChanged && isComplete(contact, draft);
  const forget = () => dispatch(forgetContactDraft(companyKey));
  useEffect(
    function forgetWhatIsAsBefore() {
      // Somebody else may change it later: it would come back as this person's wish.
      if (!isChanged) dispatch(forgetContactDraft(companyKey));
    },
    [isChanged, companyKey, dispatch],
  );
  useDiscardQuestion(isChanged, { ...DISCARD, isSending, onDiscard: forget });

  if (texts.length + providers.length === 0) return <NothingHere text="No Contact Information" />;
  return (
    <>
      {!contact.isMobileContactInfoEditable && (
        <InformationBar text="Contact your Admin to update contact information." />
      )}
      <HeldWhileSending isSending={isSending}>
        <CommonKeyboardAwareScrollView iOSKeyboardToolbarProps={iOSKeyboardToolbarProps}>
          {texts.map((text) => (
            <TextFieldConfigView
              field={text}
              inputProps={inputOf(inputs.indexOf(text))}
              key={text.name}
              onChange={(typed) => dispatch(typeContactText(companyKey, text.name, typed))}
            />
          ))}
          {providers.map((provider) => (
            <SelectConfigView
              field={provider}
              key={provider.name}
              onPress={() => {
                const serviceProviderType =
                  provider.name === 'mobileServiceProvider'
                    ? ServiceProviderType.Mobile
                    : ServiceProviderType.Pager;
                const params = { serviceProviderType };
                dispatch(navigate('ContactInformationServiceProvider', { params }));
              }}
            />
          ))}
        </CommonKeyboardAwareScrollView>
      </HeldWhileSending>
      {contact.isMobileContactInfoEditable && (
        <ButtonBar>
          <BarButton
            colorScheme="danger"
            disabled={isSending}
            onPress={() => {
              forget();
              close();
            }}
            title="Cancel"
            variant="formControl"
          />
          <BarButton
            colorScheme={isReady ? 'success' : 'primary'}
            disabled={!isReady || isSending}
            isLoading={isSending}
            onPress={() => update(draft)}
            title="Update"
            variant="formControl"
          />
        </ButtonBar>
      )}
    </>
  );
}
