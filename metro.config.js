const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
// The browser's code detector is compiled to WebAssembly.
config.resolver.assetExts.push('wasm');

// A module runs when it is first used: the start doesn't wait for what later screens need.
const { getTransformOptions } = config.transformer;
config.transformer.getTransformOptions = async (...request) => {
  const { transform, ...options } = await getTransformOptions(...request);
  return { ...options, transform: { ...transform, inlineRequires: true } };
};

// The bench compares the app's start with that of an empty one.
if (process.env.EMPTY_APP) {
  config.resolver.resolveRequest = (context, name, platform) =>
    context.resolveRequest(context, name === './index.ts' ? './scripts/bench/emptyApp.tsx' : name, platform);
}

module.exports = config;
