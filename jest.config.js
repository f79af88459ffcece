module.exports = {
  preset: 'jest-expo/web',
  testEnvironment: '<rootDir>/scripts/jest.environment.js',
  moduleNameMapper: {
    '^app/(.*)$': '<rootDir>/app/$1',
    // The bundler does the same for the browser; react-native-svg asks for it.
    '^@react-native/assets-registry/registry$': 'react-native-web/dist/modules/AssetRegistry',
  },
  setupFilesAfterEnv: ['<rootDir>/scripts/jest.setup.ts'],
  // A busy machine is slow, not wrong: this ends only what hangs, as each wait has a limit of its own.
  testTimeout: 120_000,
  testMatch: ['<rootDir>/app/**/*.test.{ts,tsx}'],
  transformIgnorePatterns: [
    '/node_modules/(?!((jest-)?react-native|@react-native(-community)?|expo(nent)?|@expo(nent)?|@expo-google-fonts|@react-navigation|@react-native-vector-icons|@shopify|react-redux|@reduxjs|immer|es-toolkit|@bugsnag|@microsoft|htmlparser2|dom(elementtype|handler|utils|-serializer)|entities)/?)',
  ],
};
