import {
  LocalStorageSections,
  retrieveDataInLocalStorage,
  storeDataInLocalStorage,
} from 'app/foundation/localStorage';
import { Log } from 'app/foundation/log';
import { ScheduleModeType } from 'app/foundation/sharedTypes';
import type { AppThunk } from 'app/foundation/state';
import { getSelectedCompanyKey } from 'app/session/companies';
import { forgetLastStart } from 'app/session/server';
import { isPlainObject } from 'es-toolkit/predicate';
import { setHomeChoices, setHomeScheduleMode } from '../state/context';
import { getHomeChoices } from '../state/contextSelectors';
import {
  DISPLAY_BY_TYPES,
  DisplayPreferencesActionSheetValue,
  type HomeChoices,
} from '../state/homeSchedule';
import { myScheduleView, type ScheduleViewType, type ViewData } from '../state/scheduleViews';
import { ScheduleService } from './ScheduleService';
import { parseRecord } from './userMaps';

const { Default, Month } = DisplayPreferencesActionSheetValue;

const SECTIONS = {
  layout: LocalStorageSections.ScheduleLayoutPreference,
  displayBy: LocalStorageSections.DisplayByPreference,
  lastDisplayBy: LocalStorageSections.LastScheduleViewType,
  views: LocalStorageSections.SelectedScheduleView,
  lastCompanyKey: LocalStorageSections.ScheduleViewSet,
};

export function loadHomeChoices(): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    if (getHomeChoices(getState())) return;
    const read = (section: LocalStorageSections) =>
      // A damaged storage must not keep the schedule away.
      retrieveDataInLocalStorage(section).catch(() => null);
    const [layout, displayBy, lastDisplayBy, views, lastCompanyKey] = await Promise.all([
      read(SECTIONS.layout),
      read(SECTIONS.displayBy),
      read(SECTIONS.lastDisplayBy),
      read(SECTIONS.views),
      read(SECTIONS.lastCompanyKey),
    ]);
    if (getHomeChoices(getState())) return;
    dispatch(
      setHomeChoices({
        layout: layout ?? undefined,
        displayBy: displayBy ?? undefined,
        lastDisplayBy: lastDisplayBy ?? undefined,
        views: parseViews(views),
        lastCompanyKey: lastCompanyKey ?? undefined,
      }),
    );
  };
}

function parseViews(text: string | null): Record<string, ViewData> {
  const views = Object.entries(parseRecord<ViewData>(text));
  return Object.fromEntries(views.filter(([, view]) => isPlainObject(view)));
}

/** Home follows at once; the phone keeps it for the next start. */
function changeHomeChoices(change: Partial<HomeChoices>): AppThunk {
  return (dispatch, getState) => {
    // It would ask for what Home showed before.
    forgetLastStart();
    dispatch(setHomeChoices({ views: {}, ...getHomeChoices(getState()), ...change }));
    for (const [name, value] of Object.entries(change)) {
      const text = typeof value === 'string' ? value : JSON.stringify(value);
      storeDataInLocalStorage(SECTIONS[name as keyof HomeChoices], text).catch((error) =>
        Log.warn(error, { logTag: 'HomeChoices' }),
      );
    }
  };
}

/** In the company that the person is in; other companies keep theirs. */
export function setHomeScheduleView(view: ViewData): AppThunk {
  return (dispatch, getState) => {
    const companyKey = getSelectedCompanyKey(getState());
    if (!companyKey) return;
    const views = { ...getHomeChoices(getState())?.views, [companyKey]: view };
    dispatch(changeHomeChoices({ views, lastCompanyKey: companyKey }));
  };
}

export function setHomeDisplayBy(displayBy: string): AppThunk {
  return changeHomeChoices(
    displayBy === Default ? { displayBy } : { displayBy, lastDisplayBy: displayBy },
  );
}

export function setSelectedHomeScheduleViewType(viewType: ScheduleViewType): AppThunk {
  const [displayBy = Default] = [...DISPLAY_BY_TYPES].find(([, type]) => type === viewType) ?? [];
  return setHomeDisplayBy(displayBy);
}

/** "Default" is what all other schedules open in. */
export function setHomeLayout(layout: string): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    dispatch(changeHomeChoices({ layout }));
    const { List, Month: MonthMode } = ScheduleModeType;
    const ownMode = layout === Month ? MonthMode : List;
    const mode = layout === Default ? await ScheduleService.getDefaultScheduleMode() : ownMode;
    // Another layout may have been chosen while the storage answered.
    if (getHomeChoices(getState())?.layout !== layout) return;
    dispatch(setHomeScheduleMode(mode));
    await ScheduleService.storeDefaultHomeScheduleMode(mode);
  };
}

export function resetHomeChoices(): AppThunk<Promise<void>> {
  return async (dispatch) => {
    dispatch(setHomeDisplayBy(Default));
    dispatch(setHomeScheduleView(myScheduleView));
    await dispatch(setHomeLayout(Default));
  };
}
