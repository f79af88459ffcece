import { isPhoneNumberTypeTextable, PhoneNumberType } from 'app/foundation/sharedTypes';
import { callNumber, openContactLink, textNumber } from 'app/kit';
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
  // Whoever lacks the app that the link is for still reaches the number.
  const unlessLinked = (act: (number: string) => Promise<void>) => async () => {
    if (!(link && (await openContactLink(link)))) await act(number);
  };
  return { onPressPhoneNumber: unlessLinked(callNumber), onPressText: unlessLinked(textNumber) };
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
