const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
// The browser's code detector is compiled to WebAssembly.
config.resolver.assetExts.push('wasm');

// The bench compares the app's start with that of an empty one.
if (process.env.EMPTY_APP) {
  config.resolver.resolveRequest = (context, name, platform) =>
    context.resolveRequest(context, name === './index.ts' ? './scripts/bench/emptyApp.tsx' : name, platform);
}

module.exports = config;
