import { createSelector } from '@reduxjs/toolkit';
import type { PhoneNumberType } from 'app/foundation/sharedTypes';
import type { RootState } from 'app/foundation/state';
import { getNavItemsInfo } from './navItemsInfo';

export function isScheduledUser(state: RootState): boolean {
  const info = getNavItemsInfo(state);
  if (!info) {
    throw new Error("Can't check if a user is a scheduled user before having NavItemsInfo!");
  }
  return info.IsScheduledUser ?? false;
}

/** Nothing before the company's answer. */
export const isSwapMarketEnabled = (state: RootState) =>
  getNavItemsInfo(state)?.IsSwapMarketEnabled;
export const isMessagingEnabled = (state: RootState) =>
  getNavItemsInfo(state)?.IsSecureMessagingEnabled;
export const getInAppReviewSettings = (state: RootState) =>
  getNavItemsInfo(state)?.InAppReviewSettings;
export const getCredentialingProviderExperienceUrl = (state: RootState) =>
  getNavItemsInfo(state)?.CredentialingProviderExperienceUrl;

export const getIsSwapEnabled = (state: RootState) =>
  getNavItemsInfo(state)?.IsSwapEnabled ?? false;
export const canToggleInvalidSwapOptions = (state: RootState) =>
  getNavItemsInfo(state)?.CanToggleInvalidSwapOptions ?? false;
export const isMessageAttachmentsEnabled = (state: RootState) =>
  getNavItemsInfo(state)?.IsMessageAttachmentsEnabled ?? false;
export const isSendEmailsFromMessagesEnabled = (state: RootState) =>
  getNavItemsInfo(state)?.IsSendEmailFromMessagesEnabled ?? false;
export const isScheduleViewsEnabled = (state: RootState) =>
  getNavItemsInfo(state)?.IsScheduleViewsEnabled ?? false;
export const isSelfSchedulingEnabled = (state: RootState) =>
  getNavItemsInfo(state)?.IsSelfSchedulingEnabled ?? false;
export const isStaffTargetsEnabled = (state: RootState) =>
  getNavItemsInfo(state)?.IsStaffTargetsEnabled ?? false;

export function isScheduledUserAndContactInformationEnabled(state: RootState): boolean {
  const info = getNavItemsInfo(state);
  return info?.IsScheduledUser === true && info.IsMobileContactInformationEnabled === true;
}

export const getNonTextablePhoneNumberTypes = createSelector(
  [(state: RootState) => getNavItemsInfo(state)?.HiddenPhoneNumberTextActionTypes],
  (types): ReadonlySet<PhoneNumberType> => new Set(types),
);
