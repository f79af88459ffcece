import { ASKED_ON_OPENING } from 'app/foundation/emptySplitApi';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { RouteKey } from 'app/session/navigation';
import { useContext, useEffect, useRef, useState } from 'react';
import {
  clearSelectedKeys,
  closePunchEdit,
  type EditTimePunchEvent,
  getPunchEdit,
  openPunchEdit,
  type PunchEditing,
} from '../../state';
import type { EditTimePunchParams } from '../routes';
import { useManageTimePunchesTimePunchQuery } from './api';

let lastNumber = 0;

/** One editing of one punch: begins with what the service has now, and leaves nothing behind. */
export function usePunchEdit(params: EditTimePunchParams) {
  const dispatch = useThunkDispatch();
  const routeKey = useContext(RouteKey);
  const [editing] = useState((): PunchEditing => `editPunch ${routeKey} ${++lastNumber}`);
  const { CompanyKey: companyKey } = useAppSelector(getSelectedCompanyOrThrow);
  const { timePunchRequestKey, timePunchEventKey, scheduleEntryKey, isAdd } = params;
  const query = useManageTimePunchesTimePunchQuery(
    { companyKey, timePunchRequestKey, timePunchEventKey, scheduleEntryKey, isAdd },
    ASKED_ON_OPENING,
  );
  const punch = useAppSelector((state) => getPunchEdit(state, editing));
  const loaded = query.isFetching || query.isError ? undefined : query.currentData;

  const hasBegun = punch !== undefined;
  const opened = useRef<EditTimePunchEvent>(undefined);

  useEffect(
    function begin() {
      // Once: another answer would take away what was changed since.
      if (!loaded || hasBegun) return;
      opened.current = loaded;
      dispatch(openPunchEdit(editing, loaded));
    },
    [loaded, hasBegun, editing, dispatch],
  );
  useEffect(
    function endWithPage() {
      return () => {
        dispatch(closePunchEdit(editing));
        dispatch(clearSelectedKeys(editing));
      };
    },
    [editing, dispatch],
  );
  // What is shown is what was made of it since.
  return { editing, opened, loaded, query: { ...query, currentData: punch } };
}
