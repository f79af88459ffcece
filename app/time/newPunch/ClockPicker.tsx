import type { Choice } from 'app/answers';
import type { WithGaps } from 'app/foundation/records';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import type { ScreenContext } from 'app/session/navigation';
import { getNavParameters } from 'app/session/place';
import { type ReactNode, useMemo } from 'react';
import { type ClockInDataArgs, useTimeClockLocationFetchTimePunchClockInDataQuery } from '../api';
import { ClockChoicePage } from '../pages/ClockChoicePage';
import {
  getSelectedKeys,
  type PunchForm,
  type SelectedKeys,
  setSelectedKeys,
  type TimePunchClockInData,
} from '../state';

export type ClockPickerRoute = Pick<ScreenContext, 'route'>;
type Params = Omit<ClockInDataArgs, 'companyKey'> & { form?: PunchForm };

declare module 'app/session/place' {
  interface RouteParams {
    ClockInLocations: Params;
    ClockInTimeTasks: Params;
    ClockInAssignments: Params;
  }
}

type ClockPickerProps<Item> = ClockPickerRoute & {
  /** What there is to choose from, such as "Task". */
  noun: string;
  title?: string;
  field: 'selectedTaskKey' | 'selectedLocationKey' | 'selectedScheduleEntryKey';
  listItems: (offer: TimePunchClockInData) => WithGaps<Item>;
  describe: (item: Item) => Choice;
  renderContent: (item: Item) => ReactNode;
};

/** Chooses one thing for a punch. The page that opened it finds the choice in the store. */
export function ClockPicker<Item>({
  route,
  noun,
  title,
  field,
  listItems,
  describe,
  renderContent,
}: ClockPickerProps<Item>) {
  const dispatch = useThunkDispatch();
  const { CompanyKey: companyKey } = useAppSelector(getSelectedCompanyOrThrow);
  const { form = 'clockIn', ...position } = getNavParameters<Params>(route) ?? {};
  const { latitude, longitude, locationAccuracyInMeters } = position;
  const selected: SelectedKeys = useAppSelector((state) => getSelectedKeys(state, form));
  const query = useTimeClockLocationFetchTimePunchClockInDataQuery({
    companyKey,
    latitude,
    longitude,
    locationAccuracyInMeters,
  });
  const { currentData: offer } = query;
  const items = useMemo(() => offer && listItems(offer), [offer, listItems]);

  return (
    <ClockChoicePage
      describe={describe}
      emptyText={`No ${noun}s available`}
      noun={noun}
      onSelect={(item) => dispatch(setSelectedKeys(form, { [field]: describe(item).key }))}
      query={{ ...query, currentData: items }}
      renderContent={renderContent}
      selectedKey={selected[field]}
      title={title}
    />
  );
}
