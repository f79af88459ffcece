const { getConfig } = require('expo/config');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// The bundler keeps finished files, with the build's settings written into them: without this, an
// app built for one service would go on calling the one before.
const { exp } = getConfig(__dirname, { skipSDKVersionRequirement: true });
config.cacheVersion = JSON.stringify(exp.extra);

// A module runs when it is first used: most of the app has no part in showing the first screen.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: false, inlineRequires: true },
});

// Packages ship one build for `import` and another for `require`, and the toolkit a third for each of
// its folders: left alone, the bundler takes several of them, each a copy of the whole library.
const TOOLKIT = '@reduxjs/toolkit';
config.resolver.resolveRequest = (context, name, platform) => {
  const asked = { ...context, isESMImport: true };
  if (name.startsWith(TOOLKIT)) asked.originModulePath = require.resolve(TOOLKIT);
  return context.resolveRequest(asked, name, platform);
};

module.exports = config;
