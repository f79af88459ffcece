import {
  AvailableShiftSkeleton,
  appTheme,
  CalendarSkeleton,
  RealTimeScheduleEntrySkeleton,
  ScheduleEntrySkeleton,
} from 'app/kit';
import { detailsOptions } from 'app/session/navigation';
import { getNavParameters } from 'app/session/place';
import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';

/** What stands in for content while it loads. */
const SKELETONS: Record<string, ComponentType> = {
  RealTimeScheduleEntrySkeleton,
  CalendarSkeleton,
  ScheduleEntrySkeleton,
  AvailableShiftSkeleton,
};

type Params = { componentName?: string };

declare module 'app/session/place' {
  interface RouteParams {
    ShowCalendarSkeletonUi: Params;
  }
}

export function SkeletonScreenWrapperComponent({ route }: { route: { params?: object } }) {
  const { componentName = '' } = getNavParameters<Params>(route);
  const Skeleton = Object.hasOwn(SKELETONS, componentName) ? SKELETONS[componentName] : undefined;
  return <View style={styles.page}>{Skeleton && <Skeleton />}</View>;
}

SkeletonScreenWrapperComponent.navigationOptions = detailsOptions('Skeleton UI Screen');

const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: appTheme.colors.coolGray[100],
  },
});
