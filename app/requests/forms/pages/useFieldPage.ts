import { useThunkDispatch } from 'app/foundation/state';
import { type ScreenContext, useCloseScreen } from 'app/session/navigation';
import { getNavParameters } from 'app/session/place';
import { useRef } from 'react';
import { editRequestForm, type FieldEntry } from '../../state';
import type { FieldPageParams } from '../formPlace';

/** What the page is to fill in, and how it ends. */
export function useFieldPage(route: ScreenContext['route']) {
  const { fieldData, requestFormKey, requestBundleKey } = getNavParameters<FieldPageParams>(
    route,
  ) as FieldPageParams;
  const dispatch = useThunkDispatch();
  const closeScreen = useCloseScreen();
  const isDone = useRef(false);

  function finish(entry: FieldEntry) {
    // The page takes a moment to close, and a hasty finger hits something else.
    if (isDone.current) return;
    isDone.current = true;
    dispatch(editRequestForm(requestBundleKey, { fieldKey: fieldData.key, entry }));
    closeScreen();
  }

  return { field: fieldData, requestFormKey, finish };
}
