import { PhoneNumberType } from 'app/foundation/sharedTypes';
import { formatPhoneNumber } from './formatPhoneNumber';
import { getButtonProps, makePhoneNumberActions } from './phoneActions';

const { Cell, Pager, PrimaryPager } = PhoneNumberType;
const base = { isBaseNumber: true, isPagerNumberPageable: true };

test.each([
  ['the pager that the service pages', { phoneNumberType: Pager, ...base }, [], 'Page'],
  [
    'the same, of an entry without pages',
    { phoneNumberType: Pager, isBaseNumber: true },
    [],
    'Text',
  ],
  ['another pager', { phoneNumberType: Pager, isPagerNumberPageable: true }, [], 'Text'],
  ['a primary pager', { phoneNumberType: PrimaryPager, ...base }, [], 'Text'],
  ['a pager in a company without them', { phoneNumberType: Pager, ...base }, [Pager], undefined],
  ['a cell phone', { phoneNumberType: Cell }, [Pager], 'Text'],
  ['a cell phone that gets no texts', { phoneNumberType: Cell }, [Cell], undefined],
  ['a number of an unknown kind', {}, [Cell], 'Text'],
])('the button beside %s', (_, number, hidden: PhoneNumberType[], title) => {
  const options = { onPressPage: jest.fn(), onPressText: jest.fn(), ...number };
  const button = getButtonProps({ nonTextablePhoneNumberTypes: new Set(hidden), ...options });
  expect(button?.title).toBe(title);
  button?.onPress();
  expect(
    [options.onPressPage, options.onPressText].map((press) => press.mock.calls.length),
  ).toEqual([title === 'Page' ? 1 : 0, title === 'Text' ? 1 : 0]);
});

test.each([
  ['opens its link', true, ['sip:4131@north', 'sip:4131@north']],
  [
    'is dialled where nothing opens that',
    false,
    ['sip:4131@north', 'tel:5550131', 'sip:4131@north', 'sms:5550131'],
  ],
])('a number with a link of its own %s', async (_, hasApp, expected) => {
  globalThis.dozaraTwins = { answers: { outside: hasApp } };
  const number = {
    phoneNumber: '4131',
    phoneNumberOverride: '5550131',
    contactLinkOverride: 'sip:4131@north',
  };
  const { onPressPhoneNumber, onPressText } = makePhoneNumberActions(number);
  await onPressPhoneNumber();
  await onPressText();
  expect(globalThis.dozaraTwins?.calls?.map(({ detail }) => detail)).toEqual(expected);
  globalThis.dozaraTwins = undefined;
});

test.each([
  ['2125550142', '212-555-0142'],
  ['+123456789', '+123456789'],
  ['212555014', '212555014'],
  ['555-010-42', '555-010-42'],
])('%s reads %s', (number, text) => {
  expect(formatPhoneNumber(number)).toBe(text);
});
