export const telemetrySpans = {
  appStart: 'App.Start',
  appResume: {
    primary: 'App.Resume',
    onLoginComplete: 'Resume.OnLoginComplete',
  },
  fetch: 'Fetch',
  navigation: 'Navigation',
  scheduleViewCoordinator: {
    syncScrollLocation: 'ScheduleViewCoordinator.syncScrollLocation',
  },
} as const;
