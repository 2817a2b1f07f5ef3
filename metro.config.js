const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// The browser's barcode detector is compiled code that the page loads as a file.
config.resolver.assetExts.push('wasm');

module.exports = config;
