import {
  isPhoneNumberTypeTextable,
  PhoneNumberType,
  type PhoneNumberTypeStringValueLookup,
} from 'app/foundation/sharedTypes';
import { callNumber, openLink, textNumber } from 'app/kit';
import type { DetailRowItem, PhoneDatabag } from './detailRowItem';

/** The button beside a phone number. */
export enum ActionButtonState {
  Pageable = 0,
  Textable = 1,
  Hidden = 2,
}

type TypeOrName = PhoneNumberType | keyof typeof PhoneNumberTypeStringValueLookup;

/** What the company and the entry allow. */
interface PhoneRights {
  nonTextablePhoneNumberTypes: ReadonlySet<PhoneNumberType>;
  isPagerNumberPageable?: boolean;
  onPressPage: () => void;
}

type PhoneNumberItemOptions = PhoneRights & { item: DetailRowItem };

/** Nothing for a row that holds no phone number. */
export function makePhoneNumberItemProps({ item, ...rights }: PhoneNumberItemOptions) {
  if (item.type !== 'phone') return undefined;
  const phoneNumber = item.value ?? '';
  const { phoneNumberType, isBaseNumber, ...dialled } = item.databag;
  const { onPressPhoneNumber, onPressText } = makePhoneNumberActions({ phoneNumber, ...dialled });
  return {
    phoneNumber,
    onPressPhoneNumber,
    actionButtonProps: getButtonProps({ phoneNumberType, isBaseNumber, onPressText, ...rights }),
  };
}

type Dialled = { phoneNumber: string } & Pick<
  PhoneDatabag,
  'phoneNumberOverride' | 'contactLinkOverride'
>;

export function makePhoneNumberActions({
  phoneNumber,
  phoneNumberOverride,
  contactLinkOverride: link,
}: Dialled) {
  const number = phoneNumberOverride || phoneNumber;
  return {
    onPressPhoneNumber: () => (link ? openLink(link) : callNumber(number)),
    onPressText: () => (link ? openLink(link) : textNumber(number)),
  };
}

type ButtonOptions = PhoneRights &
  Pick<PhoneDatabag, 'isBaseNumber'> & { phoneNumberType?: TypeOrName; onPressText: () => void };

export function getButtonProps(options: ButtonOptions) {
  switch (getActionButtonState(options)) {
    case ActionButtonState.Pageable:
      return { title: 'Page', onPress: options.onPressPage };
    case ActionButtonState.Textable:
      return { title: 'Text', onPress: options.onPressText };
    case ActionButtonState.Hidden:
      return undefined;
  }
}

export function getActionButtonState({
  phoneNumberType: type,
  isBaseNumber,
  isPagerNumberPageable,
  nonTextablePhoneNumberTypes,
}: Omit<ButtonOptions, 'onPressText' | 'onPressPage'>): ActionButtonState {
  if (!shouldShowTextActionButton(nonTextablePhoneNumberTypes, type)) {
    return ActionButtonState.Hidden;
  }
  const isPager = type === PhoneNumberType.Pager;
  return isPager && isBaseNumber && isPagerNumberPageable
    ? ActionButtonState.Pageable
    : ActionButtonState.Textable;
}

export function shouldShowTextActionButton(
  nonTextablePhoneNumberTypes: ReadonlySet<PhoneNumberType>,
  type?: TypeOrName | null,
): boolean {
  return isPhoneNumberTypeTextable(type, nonTextablePhoneNumberTypes);
}
