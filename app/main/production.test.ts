test('a production build has no developer options, whatever name or link asks for them', () => {
  const { dozaraSettings } = globalThis;
  globalThis.dozaraSettings = { ...dozaraSettings, ENVIRONMENT: 'prod' };
  jest.isolateModules(() => {
    const { MainDrawerNavigator } = require('./MainDrawerNavigator');
    const names = Object.keys(MainDrawerNavigator.routes.screens);
    expect(names).toContain('UserSettings');
    expect(names).not.toContain('DeveloperOptions');
  });
  globalThis.dozaraSettings = dozaraSettings;
});
