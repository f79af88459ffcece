import { useIsOn } from 'app/foundation/featureSwitches';
import { FeatureKey } from 'app/foundation/sharedTypes';
import { useAppSelector } from 'app/foundation/state';
import { Bar, DamageGuard, FailedBanner } from 'app/kit';
import { getNavItemsInfo, isStaffTargetsEnabled } from 'app/session/navItems';
import { getSelectedUserProfile } from 'app/session/users';
import { memo } from 'react';
import { TimeClock } from './clock/TimeClock';
import { StaffTargetBar } from './targets/StaffTargetBar';

type ScheduleBarsProps = { isHome: boolean; isOwnSchedule: boolean };

/** What stands below a schedule, which draws itself for every letter of a search. */
export const ScheduleBars = memo(function ScheduleBars({
  isHome,
  isOwnSchedule,
}: ScheduleBarsProps) {
  const navItems = useAppSelector(getNavItemsInfo);
  const mayHaveTargets = useAppSelector(isStaffTargetsEnabled);
  const isProfileKnown = useAppSelector(getSelectedUserProfile) !== null;
  const areTargetsOn = useIsOn(FeatureKey.DisplayStaffTargetsOnMobile);
  const areTargetsAbove = useIsOn(FeatureKey.MobileLocationClockInAssociation);

  const clock = isHome && navItems?.IsClockInClockOutEnabled && (
    <DamageGuard instead={failedBar('The time clock')}>
      <TimeClock />
    </DamageGuard>
  );
  // Below the clock they need no right: whoever has none gets an empty answer.
  const hasTargets = areTargetsOn && (mayHaveTargets || !areTargetsAbove);
  const targets = isOwnSchedule && hasTargets && isProfileKnown && (
    <DamageGuard instead={failedBar('Your staff targets')}>
      <StaffTargetBar />
    </DamageGuard>
  );
  return (
    <Bar>
      {areTargetsAbove && targets}
      {clock}
      {!areTargetsAbove && targets}
    </Bar>
  );
});

/** The schedule above stays, whatever is wrong with what stands below it. */
const failedBar = (name: string) => (tryAgain: () => void) => (
  <FailedBanner message={`${name} can't be shown.`} onRetry={tryAgain} />
);
