import { skipToken } from '@reduxjs/toolkit/query';
import { Answered } from 'app/answers';
import { ASKED_ON_OPENING } from 'app/foundation/emptySplitApi';
import { useAppSelector } from 'app/foundation/state';
import type { StaffMember } from 'app/schedule/state';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { type ComponentProps, useMemo } from 'react';
import { useSwapAllowedStaffQuery } from '../api';
import { SelectStaff } from '../selection/SelectStaff';
import { SwapHeader } from '../selection/SwapHeader';
import { SplitChoices } from './SplitChoices';
import { SwapSplitShiftBar } from './SwapSplitShiftBar';
import type { Half } from './splitWizard';

type SwapSplitShiftSelectActionProps = ComponentProps<typeof SplitChoices> & {
  half: Half;
  isShowStaffList: boolean;
  /** Takes the other half, and so can't have this one. */
  otherTaker?: StaffMember;
  onSelectStaff: (staff: StaffMember) => void;
};

/** What becomes of one half, and who takes it. */
export function SwapSplitShiftSelectAction({
  half,
  isShowStaffList,
  otherTaker,
  onSelectStaff,
  ...choices
}: SwapSplitShiftSelectActionProps) {
  const { scheduleEntry } = choices;
  const query = useAllowedStaff(
    scheduleEntry,
    half === 'second' ? scheduleEntry.StartDateTimeLocal : undefined,
  );
  const { currentData: staff } = query;
  const others = useMemo(
    () => staff?.items.filter((one) => one.StaffMemberKey !== otherTaker?.StaffMemberKey) ?? [],
    [staff, otherTaker],
  );

  return (
    <>
      <SwapHeader
        scheduleEntry={scheduleEntry}
        titleText={isShowStaffList ? 'You are moving:' : 'What would you like to do with:'}
      />
      <SwapSplitShiftBar half={half} scheduleEntry={scheduleEntry} />
      {isShowStaffList ? (
        <Answered query={query}>
          {({ missing }) => (
            <SelectStaff
              allowedStaffEntries={others}
              hideHeader
              missing={missing}
              onSelectStaff={onSelectStaff}
              scheduleEntry={scheduleEntry}
            />
          )}
        </Answered>
      ) : (
        <SplitChoices {...choices} />
      )}
    </>
  );
}

/** Asked for as soon as the person can choose somebody, so that the list is there when they do. */
function useAllowedStaff(
  { ScheduleKey, CurrentUserIsAllowedToSwap }: ComponentProps<typeof SplitChoices>['scheduleEntry'],
  splitDateTime: string | undefined,
) {
  const { CompanyKey: companyKey } = useAppSelector(getSelectedCompanyOrThrow);
  return useSwapAllowedStaffQuery(
    ScheduleKey && CurrentUserIsAllowedToSwap
      ? { companyKey, scheduleKey: ScheduleKey, splitDateTime }
      : skipToken,
    ASKED_ON_OPENING,
  );
}
