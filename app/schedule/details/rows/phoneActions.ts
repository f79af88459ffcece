import { isPhoneNumberTypeTextable, PhoneNumberType } from 'app/foundation/sharedTypes';
import { callNumber, openLink, textNumber } from 'app/kit';
import type { DetailRowItem, PhoneDatabag } from './detailRowItem';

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
  Pick<PhoneDatabag, 'phoneNumberType' | 'isBaseNumber'> & { onPressText: () => void };

/** The button beside a phone number, where it has one. */
export function getButtonProps({
  phoneNumberType: type,
  isBaseNumber,
  isPagerNumberPageable,
  nonTextablePhoneNumberTypes,
  onPressPage,
  onPressText,
}: ButtonOptions) {
  if (!isPhoneNumberTypeTextable(type, nonTextablePhoneNumberTypes)) return undefined;
  return type === PhoneNumberType.Pager && isBaseNumber && isPagerNumberPageable
    ? { title: 'Page', onPress: onPressPage }
    : { title: 'Text', onPress: onPressText };
}
