import { type ConfigPlugin, withAppDelegate, withMainApplication } from 'expo/config-plugins';
import { insertAfter } from './insertAfter.ts';

/**
 * The error-reporting client has to be started by the native app before any script can use it. All
 * that it would collect by itself stays off: console lines, addresses of calls and taps can hold
 * patient data.
 */
const withErrorReports: ConfigPlugin<{ apiKey: string }> = (config, { apiKey }) => {
  const withAndroid = withMainApplication(config, (mod) => {
    mod.modResults.contents = insertAfter(mod.modResults.contents, '    super.onCreate()\n', [
      `    val errorReports = com.bugsnag.android.Configuration("${apiKey}")`,
      '    errorReports.autoDetectErrors = false',
      '    errorReports.autoTrackSessions = false',
      '    errorReports.enabledBreadcrumbTypes = emptySet()',
      '    com.bugsnag.android.Bugsnag.start(this, errorReports)',
    ]);
    return mod;
  });

  return withAppDelegate(withAndroid, (mod) => {
    const withImport = insertAfter(mod.modResults.contents, 'import React\n', ['import Bugsnag']);
    mod.modResults.contents = insertAfter(withImport, '  ) -> Bool {\n', [
      `    let errorReports = BugsnagConfiguration("${apiKey}")`,
      '    errorReports.autoDetectErrors = false',
      '    errorReports.autoTrackSessions = false',
      '    errorReports.enabledBreadcrumbTypes = []',
      '    Bugsnag.start(with: errorReports)',
    ]);
    return mod;
  });
};

export default withErrorReports;
