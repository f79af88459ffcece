import { createSelector } from '@reduxjs/toolkit';
import { type DozaraDate, getStartDayOfWeekIndex } from 'app/foundation/dates';
import { WeekDisplayType } from 'app/foundation/sharedTypes';
import type { RootState } from 'app/foundation/state';
import { getSelectedCompanyOrThrow, type SelectedCompany } from 'app/session/companies';
import { getScheduleContextDate } from './contextSelectors';

type CompanyWeek = Partial<Pick<SelectedCompany, 'EffectiveWeekDisplayType'>>;

export function getStartOfWeekFromDay(
  company: CompanyWeek | undefined,
  date: DozaraDate,
): DozaraDate {
  return date.startOfWeek(weekOf(company));
}

/** The first weekday as the calendar pickers take it; 0 is Sunday. */
export function getStartDayOfWeekIndexForCompany(company?: CompanyWeek): number {
  return getStartDayOfWeekIndex(weekOf(company));
}

function getHorizontalWeekViewMarkers(selectedDate: DozaraDate, company: CompanyWeek) {
  return {
    startOfWeek: getStartOfWeekFromDay(company, selectedDate),
    selectedDate,
    endOfWeek: selectedDate.endOfWeek(weekOf(company)),
  };
}

export const getHorizontalViewDateMarkers = createSelector(
  [getScheduleContextDate, (state: RootState) => getSelectedCompanyOrThrow(state)],
  getHorizontalWeekViewMarkers,
);

function weekOf(company: CompanyWeek | undefined): WeekDisplayType {
  return company?.EffectiveWeekDisplayType ?? WeekDisplayType.MonSun;
}
