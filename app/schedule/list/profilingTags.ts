import { profilingDataCollector } from 'app/foundation/profiling';

export const ScheduleEntryListProfilingTags = {
  BuildSections: 'buildSections',
  CalculateWidestTimeEntry: 'calculateWidestTimeEntry',
  OnViewableItemsChanged: 'onViewableItemsChanged',
  ListRender: 'listRender',
  ScheduleRenderCount: 'scheduleRenderCount',
  ScheduleViewCoordinatorRenderCount: 'scheduleViewCoordinatorRenderCount',
} as const;

export function profiled<Result>(tag: string, work: () => Result): Result {
  profilingDataCollector.start(tag);
  try {
    return work();
  } finally {
    profilingDataCollector.stop(tag);
  }
}
