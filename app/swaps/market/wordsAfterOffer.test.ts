import { SwapMarketType } from 'app/foundation/sharedTypes';
import type { SwappedEntry } from '../state';
import { wordsAfterOffer } from './wordsAfterOffer';

const { FirstComeFirstServe, StaffSelectMultiStaffQueue } = SwapMarketType;
const inReturn = {} as SwappedEntry;
const ASKED = 'Application Submitted';

test.each([
  ['who comes first has the shift', { type: FirstComeFirstServe }, 'Shift Picked Up'],
  ['an administrator has to agree', { type: FirstComeFirstServe, needsAdmin: true }, ASKED],
  [
    'another shift is offered for it',
    { type: FirstComeFirstServe, inReturn },
    'Swap Offer Submitted',
  ],
  ['somebody chooses who gets it', { type: StaffSelectMultiStaffQueue }, ASKED],
])('%s', (_, { type, needsAdmin, inReturn: twoWayScheduleEntry }: Offer, words) => {
  const scheduleEntry = {
    SwapMarketType: type,
    IsApplyForShiftRequireAdminApproval: needsAdmin,
  } as SwappedEntry;
  const told = wordsAfterOffer({ scheduleEntry, twoWayScheduleEntry });
  expect(told).toBe(words);
});

type Offer = { type: SwapMarketType; needsAdmin?: boolean; inReturn?: SwappedEntry };
