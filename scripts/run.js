// node scripts/run <name>: installs what is missing, then runs the TypeScript script of that name.
require('./install')();
require('tsx/cjs/api').register();

const [name] = process.argv.slice(2);
const { main } = require(`./${name}.ts`);
main().catch((error) => {
  console.error(error instanceof Error ? error.message : error);
  process.exit(1);
});
