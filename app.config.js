module.exports = {
  name: 'Pod',
  slug: 'pod-app',
  version: '8.3.0',
  orientation: 'portrait',
  platforms: ['android', 'web'],
  web: { bundler: 'metro', output: 'single' },
  plugins: [],
};
