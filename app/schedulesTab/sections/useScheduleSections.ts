import { useKeptFresh } from 'app/answers';
import { ASKED_ON_OPENING } from 'app/foundation/emptySplitApi';
import { PromiseStateType } from 'app/foundation/sharedTypes';
import { useAppSelector } from 'app/foundation/state';
import { fetchScheduleList, type LoadFailure } from 'app/schedule';
import {
  getFetchScheduleListState,
  getScheduleLinksDataAndStatus,
  getScheduleList,
  getScheduleViewsList,
  useScheduleGetQuickLinkCollectionQuery,
  useScheduleGetScheduleViewsQuery,
} from 'app/schedule/state';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { isScheduleViewsEnabled } from 'app/session/navItems';
import { useEffect, useMemo, useState } from 'react';
import { useStoredAnswer } from '../useStoredAnswer';
import { buildSections, type ScheduleSection } from './buildSections';

type ScheduleSections =
  | { status: 'loading' }
  | {
      status: 'loaded';
      sections: ScheduleSection[];
      /** Some are still on their way. */
      isLoadingMore: boolean;
      /** Some of the schedules didn't come, or none. */
      failure?: LoadFailure;
    };

/**
 * The company's schedules, views and links. Nothing shows before all are there, for rows would move; but one
 * that takes long doesn't keep the others away.
 */
export function useScheduleSections(recentlyViewed: string[] | undefined): ScheduleSections {
  const { list, views, links } = useAnswers();

  const sections = useMemo(() => {
    const answers = { scheduleList: list.data, scheduleViews: views.data, links: links.answer };
    return buildSections(answers, recentlyViewed ?? []);
  }, [list.data, views.data, links.answer, recentlyViewed]);

  const sources = [list, views, links];
  const failed = sources.filter(({ status }) => status === PromiseStateType.Rejected);
  const answered = sources.filter(({ status }) => status === PromiseStateType.Fulfilled);
  const isLoadingMore = !recentlyViewed || failed.length + answered.length < sources.length;
  const isShown = useIsShown(!isLoadingMore);
  if (isLoadingMore && !(isShown && sections.length > 0)) return { status: 'loading' };
  const [first] = failed;
  const retry = () => {
    for (const source of failed) source.retry();
  };
  const failure = first && { error: first.error, retry };
  return { status: 'loaded', sections, isLoadingMore, failure };
}

const PATIENCE_MS = 5000;

/** Once a company's schedules are shown they stay, also while some are asked for again. */
function useIsShown(isComplete: boolean): boolean {
  const { CompanyKey } = useAppSelector(getSelectedCompanyOrThrow);
  const [shownFor, setShownFor] = useState<string>();
  useEffect(
    function show() {
      const timer = setTimeout(() => setShownFor(CompanyKey), isComplete ? 0 : PATIENCE_MS);
      return () => clearTimeout(timer);
    },
    [CompanyKey, isComplete],
  );
  return isComplete || shownFor === CompanyKey;
}

/** Phones keep the app for days, and this page with it. */
const FRESH_MS = 30 * 60_000;

/** How each of the three calls stands, what it brought, and how to send it again. */
function useAnswers() {
  const { CompanyKey: companyKey } = useAppSelector(getSelectedCompanyOrThrow);
  const hasViews = useAppSelector(isScheduleViewsEnabled);
  const listCall = useStoredAnswer(companyKey, fetchScheduleList);
  const viewsCall = useScheduleGetScheduleViewsQuery(
    { companyKey },
    { ...ASKED_ON_OPENING, skip: !hasViews },
  );
  const linksCall = useScheduleGetQuickLinkCollectionQuery({ companyKey }, ASKED_ON_OPENING);
  const answers = {
    fulfilledTimeStamp: linksCall.fulfilledTimeStamp,
    refetch() {
      listCall.retry();
      if (hasViews) viewsCall.refetch();
      linksCall.refetch();
    },
  };
  useKeptFresh(answers, FRESH_MS);

  const data = useAppSelector(getScheduleList);
  const status = useAppSelector(getFetchScheduleListState);
  const views = useAppSelector((state) => getScheduleViewsList(state, companyKey));
  const links = useAppSelector((state) => getScheduleLinksDataAndStatus(state, companyKey));
  return {
    list: { data, status, ...listCall },
    views: { ...views, error: viewsCall.error, retry: viewsCall.refetch },
    links: {
      answer: links,
      status: links.status,
      error: linksCall.error,
      retry: linksCall.refetch,
    },
  };
}
