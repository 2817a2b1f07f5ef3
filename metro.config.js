const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
// The browser's code detector is compiled to WebAssembly.
config.resolver.assetExts.push('wasm');

module.exports = config;
