const { createHash } = require('node:crypto');
const { readFileSync } = require('node:fs');
const path = require('node:path');
const { transformFromAstSync, transformSync } = require('@babel/core');
const { applyImportSupport } = require('@expo/metro-config/build/transform-worker/metro-transform-worker');
const { createTransformer } = require('babel-jest');

const caller = { name: 'metro', bundler: 'metro', platform: 'android' };
const plain = createTransformer({ caller });
const OWN_SOURCE = readFileSync(__filename);
const ROOT = path.join(__dirname, '../..');

/** Tests and stand-ins rely on what Jest's own compiler does to their `jest.mock` calls. */
const isForJest = (source, filename) =>
  /^(tests|pod)\b|jest/.test(path.relative(ROOT, filename)) || /\bjest\./.test(source);

function compile(source, filename) {
  const { ast } = transformSync(source, {
    filename,
    caller: { ...caller, supportsStaticESM: true },
    ast: true,
    code: false,
  });
  const linked = applyImportSupport(ast, {
    filename,
    options: {
      experimentalImportSupport: true,
      inlineRequires: true,
      nonInlinedRequires: ['react', 'react-native'],
    },
    importDefault: '_$$_IMPORT_DEFAULT',
    importAll: '_$$_IMPORT_ALL',
  });
  const options = { filename, babelrc: false, configFile: false, sourceMaps: true, cloneInputAst: false };
  const { code, map } = transformFromAstSync(linked.ast, source, options);
  return { code, map };
}

/** Compiles for Jest with the bundler's own steps, so that here too a module runs only when it is first used. */
module.exports = {
  getCacheKey: (...file) =>
    createHash('sha256')
      .update(plain.getCacheKey(...file))
      .update(OWN_SOURCE)
      .digest('hex'),
  process: (source, filename, options) =>
    isForJest(source, filename) ? plain.process(source, filename, options) : compile(source, filename),
};
