import { useAppSelector } from 'app/foundation/state';
import { useState } from 'react';
import { getIsShowingBlockScreen } from './selectors';

/** Whether a sheet is open. Who comes back to the app finds it closed. */
export function useSheetOpen() {
  const [isOpen, setIsOpen] = useState(false);
  const isAppCovered = useAppSelector(getIsShowingBlockScreen);
  if (isOpen && isAppCovered) setIsOpen(false);
  return [isOpen, setIsOpen] as const;
}
