const { getDefaultConfig } = require('expo/metro-config');
const BROWSER_ONLY_MODULES = require('./scripts/browserOnlyModules');

// Chooses React Native's `fetch`: Expo's own takes an answer that breaks off for a complete one. Metro's
// cache doesn't notice this setting, so `cacheVersion` tells it below.
process.env.EXPO_PUBLIC_USE_RN_FETCH = '1';

const config = getDefaultConfig(__dirname);
config.cacheVersion = 'react-native-fetch';
// The browser's code detector is compiled to WebAssembly.
config.resolver.assetExts.push('wasm');

// A module runs when it is first used: the start doesn't wait for what later screens need.
const { getTransformOptions } = config.transformer;
config.transformer.getTransformOptions = async (...request) => {
  const { transform, ...options } = await getTransformOptions(...request);
  return { ...options, transform: { ...transform, inlineRequires: true } };
};

const STORIES = '@/stories/ComponentStoriesRoot';

/** The browser's one build serves the stories too; a handheld's holds them only when it is built for them. */
const isLeftOutOfHandheld = (name) =>
  BROWSER_ONLY_MODULES.test(name) || (name === STORIES && process.env.STORY_BROWSER_ENABLED !== 'true');

config.resolver.resolveRequest = (context, name, platform) => {
  if (platform === 'android' && isLeftOutOfHandheld(name)) return { type: 'empty' };
  // Some packages import `@sentry/core` and others require it. Without this the bundle would contain two
  // builds of it.
  if (name === '@sentry/core')
    return context.resolveRequest({ ...context, isESMImport: true }, name, platform);
  // The bench compares the app's start with that of an empty one.
  const isReplaced = process.env.EMPTY_APP && name === './index.ts';
  return context.resolveRequest(context, isReplaced ? './scripts/bench/emptyApp.tsx' : name, platform);
};

module.exports = config;
