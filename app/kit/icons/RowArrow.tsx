import { DozaraIcon } from './DozaraIcon';
import { IconColorType } from './iconTypes';

/** Ends a row that leads to another screen. */
export const RowArrow = () => (
  <DozaraIcon iconColor={IconColorType.DISABLED} iconName="chevron-right" iconSize="sm" />
);
