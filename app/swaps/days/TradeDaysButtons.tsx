import { useIsOn } from 'app/foundation/featureSwitches';
import { FeatureKey } from 'app/foundation/sharedTypes';
import { HeaderMenuButton, IconType, MultiHeaderMenuButtonRow } from 'app/kit';
import type { ReactNode } from 'react';
import { SwapFilterButton } from '../filters/FilterHeaderIcon';
import type { FilterPages } from '../state';
import { DID_PRESS_SNAP_TO_TODAY } from './useTradeDays';

type TradeDaysButtonsProps = {
  filterPage: FilterPages;
  /** Where the list can't begin anew on today. */
  children?: ReactNode;
};

/** In the header above assignments to choose from. */
export function TradeDaysButtons({ filterPage, children }: TradeDaysButtonsProps) {
  const isTodayOffered = useIsOn(FeatureKey.MobileSnapToToday);
  return (
    <MultiHeaderMenuButtonRow>
      <SwapFilterButton filterPage={filterPage} />
      {isTodayOffered ? (
        <HeaderMenuButton
          accessibilityLabel="Today"
          iconName="calendar-day"
          iconType={IconType.FontAwesome5Pro}
          size="20px"
          testProperty="Today"
          triggerEventName={DID_PRESS_SNAP_TO_TODAY}
        />
      ) : (
        children
      )}
    </MultiHeaderMenuButtonRow>
  );
}
